namespace Marrowvale.Game.Islands.Castle.Battlements.Tower;

/// <summary>The fairy's place in the clock, whose doors close behind her.</summary>
public class FejaSH : SnapperHolder
{
    public ClockClick m_Clock = null!;

    public override void Snap(Snapper snapper)
    {
        m_Clock.BeforeSnap();
        base.Snap(snapper);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Clock.PostRelease();
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Clock.AfterSnap();
    }
}
