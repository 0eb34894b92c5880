namespace Marrowvale.Game.Islands.Castle;

/// <summary>A holder in which an animated thing keeps still.</summary>
public class ScrollingSH_WithAnim : SnapperHolder
{
    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        SetPlaying(snapper, false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        SetPlaying(snapper, true);
    }

    private static void SetPlaying(Snapper snapper, bool playing) =>
        snapper.Get<StateAnimator>()?.SetBool("Play", playing);
}
