namespace Marrowvale.Game.Creatures.ColorDragon.Anatomy;

/// <summary>The seat on a colour dragon's back; with a rider in it, the dragon flies.</summary>
public class ColorDragonCharacterSH : HorseSHA
{
    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_Horse.Decide<SnapedFlyDecisionType>(true);
        m_Horse.ResolvePosture();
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
        m_Horse.ResolvePosture();
    }
}
