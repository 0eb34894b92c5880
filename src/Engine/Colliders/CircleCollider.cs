namespace Marrowvale.Engine.Colliders;

/// <summary>A round collider. It stays round however its node is scaled.</summary>
public sealed class CircleCollider : Collider
{
    private static readonly Vec2[] Centre = [Vec2.Zero];

    public float Radius
    {
        get;
        set => Reshape(ref field, value);
    } = 0.5f;

    public override float WorldRadius => Radius * MathF.Max(MathF.Abs(Node.WorldScale.X), MathF.Abs(Node.WorldScale.Y));

    private protected override Vec2[] Corners => Centre;
}
