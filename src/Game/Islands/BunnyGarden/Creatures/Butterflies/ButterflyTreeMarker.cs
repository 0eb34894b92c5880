namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The part of a tree on which butterflies may perch.</summary>
public class ButterflyTreeMarker : Component
{
    private PhysicsBody? m_Body;

    /// <summary>Found when first asked for, since a tree on another floor may not have been created yet.</summary>
    private PhysicsBody Body => m_Body ??= Get<PhysicsBody>()!;

    public float GetDistanceToBound(Vec2 point) =>
        Vec2.Distance(point, Body.GetBoundingPosition()) - Body.GetBoundingRadius();

    public float GetDistance(Vec2 point) => Body.GetDistance(point);

    public Vec2 GetRandomPoint() => Body.GetRandomPoint();

    public bool Collides(Vec2 point) => Body.Collides(point);
}
