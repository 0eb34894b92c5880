namespace Marrowvale.Game.Islands.Castle;

/// <summary>One place in the wide bed, whose sleepers move up whenever somebody comes or goes.</summary>
public class BedSHA : SnapperHolderAnimation
{
    public BedContainer? m_Container;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Container?.Redistribute(silent: false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Container?.Redistribute(silent: false);
    }
}
