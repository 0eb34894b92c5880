/*
 * Supplies four corners centred on the origin, which the base class shifts by its offset and
 * places in the world.
 */
namespace Marrowvale.Engine.Colliders;

/// <summary>A rectangular collider that turns with its node.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>
    /// Refilled on every read, so a caller must not keep it.
    /// </summary>
    private readonly Vec2[] _corners = new Vec2[4];

    public Vec2 Size
    {
        get;
        set => Reshape(ref field, value);
    } = Vec2.One;

    private protected override Vec2[] Corners
    {
        get
        {
            var (x, y) = Size / 2;
            _corners[0] = new(-x, -y);
            _corners[1] = new(x, -y);
            _corners[2] = new(x, y);
            _corners[3] = new(-x, y);
            return _corners;
        }
    }
}
