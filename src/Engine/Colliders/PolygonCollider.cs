namespace Marrowvale.Engine.Colliders;

/// <summary>A collider with any simple outline, hollows included.</summary>
public sealed class PolygonCollider : Collider
{
    /// <summary>The corners in order. To change one, set the whole array again.</summary>
    public Vec2[] Points
    {
        get;
        set => Reshape(ref field, value);
    } = [];

    private protected override Vec2[] Corners => Points;
}
