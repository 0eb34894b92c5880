/*
 * Tweens the egg's local pose to its parent's origin, then moves on to IdleAfterSnap;
 * InstantFinalization gets there without the wait.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg glides to its place in a scene of the poster.</summary>
public class SuperEggSlightMoveInPlacementModel : PlacementModelBase
{
    private const float Seconds = 0.7f;

    public override void Construct() =>
        TweenAdaptive
            .Begin(GetTransform())
            .Stop()
            .LocalPosition(Vec3.Zero, Seconds)
            .LocalRotation(Vec3.Zero, Seconds)
            .LocalScale(Vec3.One, Seconds, fastFlips: true)
            .FinishMethod(() => m_Parent.CreatePlacementModel(PlacementStates.IdleAfterSnap))
            .Go();

    public override void InstantFinalization()
    {
        // Left running, the tween would go on moving the egg and create IdleAfterSnap a second
        // time when it finished.
        m_Parent.Get<TweenAdaptive>()?.Stop();
        GetTransform().LocalPosition = Vec3.Zero;
        m_Parent.CreatePlacementModel(PlacementStates.IdleAfterSnap)?.InstantFinalization();
    }
}
