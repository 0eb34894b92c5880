/*
 * Stills a ship's animators after a silent snap and sets them going again after a release.
 */
namespace Marrowvale.Game.Kits;

/// <summary>A mooring at which a built ship rests with its engine off.</summary>
public class ConstructableShipPassiveSnapperHolder : SnapperHolder
{
    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, false);
    }

    public override void Snap(Snapper snapper)
    {
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(true));
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        // The clips cross-fade to Idle over 1.5 seconds, while emitters without the skip mark stop
        // emitting.
        ShipCompositorAnimatorBase.SetShipStatic(snapper, true);
    }
}
