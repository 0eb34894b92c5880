namespace Marrowvale.Game.Creatures;

/// <summary>The saddle of a creature that takes off with its rider, and comes down without.</summary>
public class DragonCharacterSH : HorseSHA
{
    protected override bool TakesOff => true;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        Drop(new DragonPostDragPlacementModelParams());
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Drop(null);
    }

    private void Drop(PlacementModelBaseParams? parameters) =>
        m_Horse.Run<DragonBehaviourModel>(dragon =>
            dragon.CreatePlacementModel(PlacementStates.PostDrag, "", parameters)
        );
}
