using System.Runtime.InteropServices;

namespace Marrowvale.Content.Building;

/// <summary>What props hide of whoever stands behind them, to a seventh of a unit.</summary>
internal sealed class Screens
{
    private const float Cell = 0.15f;

    private readonly Rect _area;

    /// <summary>How near the nearest picture is at each spot.</summary>
    private readonly float[,] _nearest;

    /// <param name="area">Where somebody may come to stand.</param>
    /// <param name="furthest">Props behind that hide nobody.</param>
    public Screens(IEnumerable<Node> props, Rect area, float furthest)
    {
        _area = area;
        _nearest = new float[Column(area.Right) + 1, Row(area.Top) + 1];
        MemoryMarshal.CreateSpan(ref _nearest[0, 0], _nearest.Length).Fill(float.PositiveInfinity);
        foreach (var picture in props.SelectMany(prop => prop.GetAllBelow<SpriteView>()))
        {
            var depth = Crowd.DepthOf(picture.Node);
            if (
                depth < furthest
                && picture.Sprite is not null
                && picture.Bounds.XY.Overlaps(area)
                && InteractableObject.StaticGetParentObject(picture.Node) is StaticObject
            )
            {
                Add(new(picture), depth);
            }
        }
    }

    /// <summary>A hull or a mount's head also hides what its rider holds.</summary>
    public void AddBefore(float depth, Node ridden)
    {
        foreach (var picture in Faces.PicturesOf(ridden).OfType<SpriteView>())
        {
            if (picture.Node.Position.Z < depth && picture.Sprite is not null && picture.Bounds.XY.Overlaps(_area))
            {
                Add(new(picture), float.MinValue);
            }
        }
    }

    public float ShareHidden(Rect part, float depth)
    {
        var (all, hidden) = (0, 0);
        foreach (var (x, y) in CellsIn(part))
        {
            all++;
            hidden += _nearest[x, y] < depth ? 1 : 0;
        }
        return all == 0 ? 0 : (float)hidden / all;
    }

    private void Add(Silhouette.PictureCover cover, float depth)
    {
        foreach (var (x, y) in CellsIn(cover.Area))
        {
            if (depth < _nearest[x, y] && cover.Hides(_area.Min + new Vec2(x + 0.5f, y + 0.5f) * Cell))
            {
                _nearest[x, y] = depth;
            }
        }
    }

    /// <summary>Only those in the area, beyond which a part that ends with it may be rounded.</summary>
    private IEnumerable<(int X, int Y)> CellsIn(Rect part)
    {
        var (right, top) = (
            Math.Min(Column(part.Right), _nearest.GetLength(0) - 1),
            Math.Min(Row(part.Top), _nearest.GetLength(1) - 1)
        );
        for (var x = Math.Max(0, Column(part.Left)); x <= right; x++)
        {
            for (var y = Math.Max(0, Row(part.Bottom)); y <= top; y++)
            {
                yield return (x, y);
            }
        }
    }

    private int Column(float x) => Maths.FloorToInt((x - _area.Left) / Cell);

    private int Row(float y) => Maths.FloorToInt((y - _area.Bottom) / Cell);
}
