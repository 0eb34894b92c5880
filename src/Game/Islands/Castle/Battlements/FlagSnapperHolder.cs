namespace Marrowvale.Game.Islands.Castle;

/// <summary>A socket in which a flag is planted, and flies.</summary>
public class FlagSnapperHolder : SnapperHolder
{
    public override void SnapSilent(Snapper snapper) =>
        snapper.Run<Flag>(flag => flag.SetMountStateOnSnap(MountStates.On));
}
