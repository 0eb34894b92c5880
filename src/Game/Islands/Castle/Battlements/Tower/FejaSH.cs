namespace Marrowvale.Game.Islands.Castle;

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

        // Rewinding the clip moves the spot, and must not pull her back in with it.
        if (snapper.Node.IsWithin(Node))
        {
            snapper.Node.SetParent(null);
        }
        m_Clock.PostRelease();
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Clock.AfterSnap();
    }
}
