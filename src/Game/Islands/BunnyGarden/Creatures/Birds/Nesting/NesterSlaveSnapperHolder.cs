namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The seat of a nest box, where a bird settles down to lay.</summary>
public class NesterSlaveSnapperHolder : SnapperHolder
{
    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(false));
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<BeeAnimator>(animator => animator.Play(FlierSteps.LayClip));
    }
}
