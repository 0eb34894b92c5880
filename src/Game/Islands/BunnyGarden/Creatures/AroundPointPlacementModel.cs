namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A flight about the point where the child let go: brisk on the way there, and lazy once near.</summary>
public abstract class AroundPointPlacementModel : BeeAroundHomePlacementModel
{
    private const float LazyWithin = 2.2f;
    private const float KeepsFacingWithin = 1.5f;

    protected abstract Vec2 Home { get; }

    protected abstract float Radius { get; }

    protected abstract ZigZagMotion Lazy { get; }

    protected abstract ZigZagMotion Brisk { get; }

    public override Vec3 GetRandomPoint() => (Vec3)Home + Scatter(Radius);

    public override ZigZagMotion GetMoveParams() => DistanceTo(GetRandomPoint().XY) < LazyWithin ? Lazy : Brisk;

    public override void SetFlip(bool flip)
    {
        if (DistanceTo(Home) > KeepsFacingWithin)
        {
            base.SetFlip(flip);
        }
    }

    private float DistanceTo(Vec2 point) => Vec2.Distance(point, GetTransform().Position.XY);
}
