/*
 * Gathers, once in the constructor, the shown pictures and the click bodies of a standing thing as
 * covers in world coordinates, and later answers from them which parts of a ground would bury a
 * small toy. Hide lays a grid of cells over the stretch that ground and covers share, has Sum
 * count the covered cells, and slides a toy-sized window over the counts to find notches. Each
 * cover keeps the place it had when it was built, so a thing that moves afterwards needs a new
 * instance.
 */
using System.Numerics;

namespace Marrowvale.Content.Building;

/// <summary>
/// The area that a standing thing hides from eyes and fingers on the first visit, and from eyes once a tap has opened it.
/// It is measured in tenths of a unit.
/// </summary>
internal sealed class Silhouette
{
    private const float Cell = 0.1f;

    // A small toy is five cells wide and high.
    private const int Toy = 5;
    /// <summary>
    /// Of the 25 cells that a toy fills, 15 may be covered; from 16 on it counts as lost.
    /// </summary>
    private const int MostHiddenCells = 15;

    /// <summary>A moment before a clip's end, where a looping one would show its start.</summary>
    private const float Opened = 0.999f;

    private readonly List<Cover> _covers = [];
    /// <summary>
    /// The limits start inside out, so the first cover replaces them. Without covers, left stays
    /// greater than right and Hide returns no notches.
    /// </summary>
    private readonly float _left = float.MaxValue;
    private readonly float _right = float.MinValue;
    private readonly float _top = float.MinValue;

    public Silhouette(Node standing)
    {
        Foot = standing.Position.Y;
        AddPictures(standing);
        foreach (var toggle in standing.GetAllBelow<ClickAnd2StateAnimation>(includeInactive: true))
        {
            AddOpened(toggle, standing);
        }
        // Bodies are read after the toggles are back at their clips' start, so fingers are blocked
        // only where the closed thing stands.
        foreach (var body in standing.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            if (body.m_BodyType == PhysicsBodyType.Click && IsShown(body.Node, standing))
            {
                _covers.Add(new BodyCover(body));
            }
        }
        foreach (var cover in _covers)
        {
            _left = MathF.Min(_left, cover.Area.Left);
            _right = MathF.Max(_right, cover.Area.Right);
            _top = MathF.Max(_top, cover.Area.Top);
        }

        // The largest come first, since a picture on top of a larger one covers nothing more.
        _covers.Sort((a, b) => (b.Area.Width * b.Area.Height).CompareTo(a.Area.Width * a.Area.Height));
    }

    /// <summary>
    /// World height of the thing's pivot. The grid starts here, so what covers reach below it is
    /// not counted.
    /// </summary>
    public float Foot { get; }

    /// <summary>The notches that a ground needs so that a small toy is not lost behind this.</summary>
    public List<Notch> Hide(Rect ground, float bottom)
    {
        var notches = new List<Notch>();
        var left = MathF.Max(ground.Left, _left);
        var right = MathF.Min(ground.Right, _right);
        if (left >= right || _top <= Foot)
        {
            return notches;
        }
        var columns = Maths.CeilToInt((right - left) / Cell);
        var rows = Maths.CeilToInt((MathF.Min(ground.Top, _top) - Foot) / Cell);
        // Toy / 2 is the whole number 2, so the grid begins 0.2 left of the first column, and that
        // column's window runs from left - 0.2 to left + 0.3, centred on its cell. The five extra
        // cells each way keep the last windows inside the array.
        var sums = Sum(new(left - Toy / 2 * Cell, Foot), columns + Toy, rows + Toy);
        for (var column = 0; column < columns; column++)
        {
            // The search goes down from the top and stops at the highest place where a toy would
            // be lost, so a visible gap further down stays within the notch. Row 0, a toy level
            // with the foot, makes no notch.
            var row = rows;
            while (row > 0 && HiddenCells(column, row) <= MostHiddenCells)
            {
                row--;
            }
            if (row == 0)
            {
                continue;
            }
            var x = left + column * Cell;
            var top = Foot + row * Cell;
            // A notch that comes within a hundredth of a unit of the ground's top is left open
            // upwards, so rounding leaves no sliver of ground above it.
            top = top >= ground.Top - Cell / 10 ? float.PositiveInfinity : top;
            // Neighbouring columns join into one notch as high as the higher of them: tops of 0.3
            // and 0.5 above the foot give 0.5. Open and closed notches stay apart, or one open
            // column would open the whole run.
            if (
                notches is [.., var last]
                && last.Right > x - Cell / 2
                && float.IsInfinity(last.Top) == float.IsInfinity(top)
            )
            {
                notches[^1] = last with { Right = x + Cell, Top = MathF.Max(last.Top, top) };
            }
            else
            {
                notches.Add(new(x, x + Cell, bottom, top));
            }
        }
        return notches;

        int HiddenCells(int x, int y) => sums[x + Toy, y + Toy] - sums[x, y + Toy] - sums[x + Toy, y] + sums[x, y];
    }

    private void AddPictures(Node standing)
    {
        foreach (var picture in standing.GetAllBelow<SpriteView>(includeInactive: true))
        {
            if (picture.Sprite is not null && IsShown(picture.Node, standing))
            {
                _covers.Add(new PictureCover(picture));
            }
        }
    }

    /// <summary>A toy beside a closed bush must not be buried when a tap parts the bush.</summary>
    private void AddOpened(ClickAnd2StateAnimation toggle, Node standing)
    {
        // A toggle without a player or a default clip adds nothing.
        if (toggle.m_Animation?.m_Animation is not { DefaultClip.Name: var clip } player)
        {
            return;
        }
        // The order matters: a cover takes its picture's place when it is built, so the pictures
        // are added between the two samples. Pictures that show in both states are added twice,
        // which does no harm, as a cell counts once.
        player.Sample(clip, Opened);
        AddPictures(standing);
        player.Sample(clip, 0);
    }

    /// <summary>
    /// Looks from the node up to and including the standing thing; whether anything above that is
    /// active makes no difference. The node must lie within it.
    /// </summary>
    private static bool IsShown(Node node, Node within) =>
        node.IsActiveSelf && (node == within || IsShown(node.Parent!, within));

    /// <summary>How many covered cells lie to the left of and below each corner.</summary>
    private int[,] Sum(Vec2 origin, int columns, int rows)
    {
        var covered = new bool[columns, rows];
        foreach (var cover in _covers)
        {
            // Edges are rounded outwards: an area from 0.27 to 0.51 past the origin gives cells 2
            // to 5, and the test at each cell's centre then decides.
            var left = Maths.Clamp((int)((cover.Area.Left - origin.X) / Cell), 0, columns);
            var right = Maths.Clamp(Maths.CeilToInt((cover.Area.Right - origin.X) / Cell), 0, columns);
            var bottom = Maths.Clamp((int)((cover.Area.Bottom - origin.Y) / Cell), 0, rows);
            var top = Maths.Clamp(Maths.CeilToInt((cover.Area.Top - origin.Y) / Cell), 0, rows);
            for (var x = left; x < right; x++)
            {
                for (var y = bottom; y < top; y++)
                {
                    covered[x, y] = covered[x, y] || cover.Hides(origin + new Vec2(x + 0.5f, y + 0.5f) * Cell);
                }
            }
        }
        var sums = new int[columns + 1, rows + 1];
        for (var x = 0; x < columns; x++)
        {
            for (var y = 0; y < rows; y++)
            {
                // The left and the lower block both contain the block they share, so it is taken
                // off once. Row and column 0 stay zero, which spares the edges a special case.
                sums[x + 1, y + 1] = sums[x, y + 1] + sums[x + 1, y] - sums[x, y] + (covered[x, y] ? 1 : 0);
            }
        }
        return sums;
    }

    private abstract class Cover
    {
        public Rect Area { get; protected init; }

        public abstract bool Hides(Vec2 point);
    }

    private sealed class PictureCover : Cover
    {
        private readonly Sprite _sprite;
        private readonly Matrix4x4 _toPicture;

        public PictureCover(SpriteView picture)
        {
            _sprite = picture.Sprite!;
            Area = picture.Bounds.XY;
            Matrix4x4.Invert(picture.Node.WorldMatrix, out _toPicture);
        }

        public override bool Hides(Vec2 point)
        {
            // The point is brought into the picture's own space, so a turned or scaled picture is
            // tested by its drawn shape and not by its bounds.
            var local = Vector2.Transform(new(point.X, point.Y), _toPicture);
            return _sprite.IsSolidAt(new(local.X, local.Y));
        }
    }

    private sealed class BodyCover : Cover
    {
        /// <summary>
        /// Null for a capsule or a circle, which are tested by their distance from the line between
        /// the two ends; a circle's ends coincide.
        /// </summary>
        private readonly Collider? _shape;
        private readonly Vec2 _from;
        private readonly Vec2 _to;
        private readonly float _radius;

        public BodyCover(PhysicsBody body)
        {
            switch (body)
            {
                case PhysicsPolygon polygon:
                    _shape = polygon.m_Collider;
                    break;
                case PhysicsCapsule capsule:
                    _from = capsule.m_AObject.Position.XY;
                    _to = capsule.m_BObject.Position.XY;
                    _radius = capsule.m_Radius;
                    break;
                case PhysicsSingleCircle circle:
                    _from = circle.Node.Position.XY;
                    _to = circle.Node.Position.XY;
                    _radius = circle.m_Radius;
                    break;
            }
            Area = _shape?.Bounds.XY ?? Rect.Around(_from, _to).Grown(_radius);
        }

        public override bool Hides(Vec2 point) =>
            _shape?.Contains(point) ?? Vec2.Distance(Outlines.NearestOnEdge([_from, _to], point), point) < _radius;
    }
}
