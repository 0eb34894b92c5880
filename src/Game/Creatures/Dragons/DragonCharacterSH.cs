namespace Marrowvale.Game.Creatures.Dragons;

/// <summary>The saddle of a creature that takes off with its rider, and comes down without.</summary>
public class DragonCharacterSH : HorseSHA
{
    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_Horse.Decide<SnapedFlyDecisionType>(true);
        Drop(new DragonPostDragPlacementModelParams());
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Horse.Decide<SnapedFlyDecisionType>(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Horse.Decide<SnapedFlyDecisionType>(false);
        Drop(null);
    }

    private void Drop(PlacementModelBaseParams? parameters) =>
        m_Horse.Run<DragonBehaviourModel>(dragon =>
            dragon.CreatePlacementModel(PlacementStates.PostDrag, "", parameters)
        );
}
