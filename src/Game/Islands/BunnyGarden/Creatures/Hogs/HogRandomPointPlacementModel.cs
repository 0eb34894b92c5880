/*
 * Builds a path as soon as the state starts, and offers a landing spot near the animal as its
 * final position. Reaching the end and instant finalization both lead to RandomPointIdle.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog that is near its home trots a little way in any direction.</summary>
public class HogRandomPointPlacementModel : HogMovePlacementModel
{
    private const int Tries = 101;
    private const float Furthest = 3;
    private const float Nearest = 1;

    public override void Construct()
    {
        base.Construct();
        BuildPath();
    }

    public override void EndPointReached() => Finalizing();

    public override void InstantFinalization() => Finalizing()?.InstantFinalization();

    public PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.RandomPointIdle);

    public override Vec3 GetFinalPosition()
    {
        var start = OwnGamePosition;
        // Without a home the comparison yields null, which is not true either, so the animal keeps
        // its own position.
        if (((HogBehaviourModel)m_Parent).GetHome()?.IsInHomeRange(start.XY) != true || !this.IsOnCurrentFloor())
        {
            return start;
        }
        for (var i = 0; i < Tries; i++)
        {
            OwnGamePosition = start + Vectors.RandomNormal(true) * Furthest;
            var landing = GravityManager.Instance.GetGravityFallPosition(this, OwnGroundMask);
            OwnGamePosition = start;
            // A landing needs a collider and must lie more than 1 away in XY: 0.8 is refused, 1.2
            // is taken.
            if (landing.Collider != null && Vec2.Distance(landing.Position.XY, start.XY) > Nearest)
            {
                return landing.Position;
            }
        }
        return start;
    }
}
