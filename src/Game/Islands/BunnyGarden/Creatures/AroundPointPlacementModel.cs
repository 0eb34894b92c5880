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

/// <summary>A bee buzzes round its hive for a while; other fliers circle points of their own in the same way.</summary>
public class BeeAroundHomePlacementModel : BeeZigZagPointPlacementModel
{
    private const float Radius = 2;

    /// <summary>Seconds until the flier decides anew.</summary>
    protected float m_Time;

    public override void Construct()
    {
        if (this.Hive() == null)
        {
            Interupt(null);
            return;
        }
        ZigZagConstruct();
        m_Time = Rng.Range(3f, 15f);
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            Interupt(null);
        }
    }

    public override Vec3 GetRandomPoint() => this.Hive()!.Node.Position + Scatter(Radius);
}
