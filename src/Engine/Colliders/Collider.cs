namespace Marrowvale.Engine.Colliders;

/// <summary>A flat shape that can be asked about (see <see cref="ColliderQuery"/>). It pushes nothing.</summary>
public abstract class Collider : Component
{
    private Vec2[] _outline = [];
    private Rect _bounds;
    private int _outlineVersion = -1;

    public Vec2 Offset
    {
        get;
        set => Reshape(ref field, value);
    }

    /// <summary>The shape's box in the world, at the node's depth.</summary>
    public Box3 Bounds => new(Area.Center.WithZ(Node.Position.Z), Area.Size);

    /// <summary>The corners in the world, as seen along z. A circle has one: its centre.</summary>
    public ReadOnlySpan<Vec2> Outline => Fresh()._outline;

    /// <summary>How far the shape reaches beyond its <see cref="Outline"/>.</summary>
    public virtual float WorldRadius => 0;

    internal Rect Area => Fresh()._bounds;

    /// <summary>The corners around <see cref="Offset"/>, in the node's space.</summary>
    private protected abstract Vec2[] Corners { get; }

    public override void OnActivate() => ColliderQuery.InPlay.Add(this);

    public override void OnDeactivate() => ColliderQuery.InPlay.Remove(this);

    /// <summary>Whether a point of the world lies in the shape or on its edge.</summary>
    public bool Contains(Vec2 point) =>
        Area.Grown(Outlines.EdgeWidth).Contains(point) && Outlines.Contains(Outline, WorldRadius, point);

    /// <summary>The point of the shape that is nearest to a point of the world; inside, that point itself.</summary>
    public Vec2 NearestPoint(Vec2 point) =>
        Contains(point) ? point : Vec2.MoveTowards(Outlines.NearestOnEdge(Outline, point), point, WorldRadius);

    /// <summary>How far along a ray in space the shape is met, in the plane of its node.</summary>
    public float? Meet(Ray ray)
    {
        if (!ray.HitsPlane(Node.Position, Node.Forward, out var distance))
        {
            return null;
        }
        var local = Node.ToLocal(ray.PointAt(distance)).XY - Offset;
        return Outlines.Contains(Corners, (this as CircleCollider)?.Radius ?? 0, local) ? distance : null;
    }

    private protected void Reshape<T>(ref T property, T value)
    {
        property = value;
        _outlineVersion = -1;
    }

    internal Collider Fresh()
    {
        if (_outlineVersion != Node.PoseVersion)
        {
            _outlineVersion = Node.PoseVersion;
            var corners = Corners;
            Array.Resize(ref _outline, corners.Length);
            for (var i = 0; i < corners.Length; i++)
            {
                _outline[i] = Node.ToWorld(corners[i] + Offset).XY;
            }
            _bounds = Rect.Around(_outline).Grown(WorldRadius);
        }
        return this;
    }
}
