/*
 * Measures how much of a thing can be seen on a floor, by comparing pictures pixel by pixel. The
 * constructor takes three captures of one area, and PixelsOf walks the pixels of a thing and marks
 * those that change when the things are left out. ShareSeen and MiddleSeen sum these up, while
 * CoverOf needs no captures and goes by the depth of sprites. The captures are taken once but
 * bounds are read at each question, so a thing must stay where it was when the Sight was made.
 */
namespace Marrowvale.Playing;

/// <summary>A floor drawn with some things, without them, and the things alone: what differs is in sight.</summary>
internal sealed class Sight
{
    private const int PixelsPerUnit = 24;
    /// <summary>
    /// Held against the sum of the differences in red, green and blue. A thing with the very colour
    /// of what is behind it therefore counts as unseen.
    /// </summary>
    private const float LeastDifference = 0.02f;

    /// <summary>Half of what a small finger covers, in pixels.</summary>
    private const int Fingertip = 8;

    // Layers that nothing in the game uses.
    private const int Apart = 29;
    private const int BesideScreen = 28;

    private readonly Rect _area;
    private readonly PixelTexture _with;
    private readonly PixelTexture _without;
    private readonly PixelTexture _alone;

    public Sight(Rect area, Node[] things)
    {
        _area = area;
        var camera = new Node("Onlooker") { Position = area.Center.WithZ(Depths.Camera - 100) }.Add(() =>
            new Camera { Size = area.Height / 2, Aspect = area.Width / area.Height }
        );
        // Remembers the layer each node came with, since the nodes are moved to other layers only
        // for the captures.
        var layers = new Dictionary<Node, int>();
        PutOn(Apart, things);
        // A building station's pictures wait right beside the screen, wherever that is.
        PutOn(BesideScreen, Playtest.View.m_MomentalAutoRefreshTransforms);
        // The first two captures differ only in the layer of the things and share a black
        // background, so a covered pixel comes out equal in both. The third has a clear
        // background, so that its alpha tells where the things are.
        _with = Draw(~(1 << BesideScreen), Rgba.Black);
        _without = Draw(~(1 << BesideScreen | 1 << Apart), Rgba.Black);
        _alone = Draw(1 << Apart, Rgba.Clear);
        foreach (var (node, layer) in layers)
        {
            node.Layer = layer;
        }
        camera.Node.DestroyNow();

        void PutOn(int layer, IEnumerable<Node> roots)
        {
            foreach (var node in roots.SelectMany(root => root.Subtree()))
            {
                // A node may be reached twice, and by then its layer is already a borrowed one.
                // TryAdd keeps the first, which is the one to give back.
                layers.TryAdd(node, node.Layer);
                node.Layer = layer;
            }
        }

        PixelTexture Draw(int layerMask, Rgba background)
        {
            camera.LayerMask = layerMask;
            camera.Background = background;
            return FrameDrawer.Capture(
                Maths.RoundToInt(area.Width * PixelsPerUnit),
                Maths.RoundToInt(area.Height * PixelsPerUnit),
                camera
            );
        }
    }

    /// <summary>What hides the middle of a thing: the nearest picture in front of it.</summary>
    public static string CoverOf(Node thing)
    {
        var middle = thing.Middle;
        var depth = thing.Position.Z;
        // A smaller Z is nearer to the viewer, so of all that lies in front the largest Z is the
        // closest to the thing.
        var cover = Stage
            .FindAll<SpriteView>()
            .Where(view => view.Node.Position.Z < depth && !view.Node.IsWithin(thing))
            .Where(view => view.Sprite?.IsSolidAt(view.Node.ToLocal(middle).XY) == true)
            .MaxBy(view => view.Node.Position.Z);
        return cover is null ? "nothing"
            : InteractableObject.StaticGetParentObject(cover.Node) is { } prop ? prop.Name
            : cover.Node.Path[(cover.Node.Path.IndexOf("Scenery", StringComparison.Ordinal) + 1)..];
    }

    /// <summary>
    /// The point in sight that is nearest to the middle of all that is; not on a string or the like, unless all is thin.
    /// </summary>
    public Vec2? MiddleSeen(Node thing)
    {
        var seen = PixelsOf(thing).Where(pixel => pixel.IsSeen).Select(pixel => (pixel.X, pixel.Y)).ToHashSet();
        if (seen.Count == 0)
        {
            return null;
        }
        var middle = new Vec2((float)seen.Average(pixel => pixel.X), (float)seen.Average(pixel => pixel.Y));
        // False sorts before true, so a pixel with room around it beats a thin one however far off
        // it is, and distance decides among equals. The average itself won't do, since it may fall
        // in a gap, as with a ring.
        var (x, y) = seen.MinBy(pixel => (IsThinAt(pixel), Vec2.Distance(new(pixel.X, pixel.Y), middle)));
        // Half a pixel is added to hit the pixel's centre, and rows count downwards from the top.
        // Column 11 lies 11.5 / 24, about 0.48 units, right of the left edge.
        return new Vec2(_area.Left + (x + 0.5f) / PixelsPerUnit, _area.Top - (y + 0.5f) / PixelsPerUnit);

        // All four pixels a fingertip away must be in sight too, so a strip less than 17 pixels
        // wide is thin throughout.
        bool IsThinAt((int X, int Y) pixel) =>
            !seen.Contains((pixel.X - Fingertip, pixel.Y))
            || !seen.Contains((pixel.X + Fingertip, pixel.Y))
            || !seen.Contains((pixel.X, pixel.Y - Fingertip))
            || !seen.Contains((pixel.X, pixel.Y + Fingertip));
    }

    /// <summary>
    /// A thing without any pixels gives 0, where Average alone would throw.
    /// </summary>
    public float ShareSeen(Node thing) =>
        PixelsOf(thing).Select(pixel => pixel.IsSeen ? 1f : 0).DefaultIfEmpty().Average();

    private IEnumerable<(int X, int Y, bool IsSeen)> PixelsOf(Node thing)
    {
        // The box around all parts of the thing. The captures hold every thing given to the
        // constructor, so a neighbour that reaches into this box is counted as well; things should
        // be kept apart.
        var area = thing
            .GetAllBelow<Drawable>()
            .Select(view => view.Bounds.XY)
            .Where(box => !box.IsEmpty)
            .DefaultIfEmpty()
            .Aggregate((a, b) => a.Union(b));
        for (var x = Column(area.Left); x <= Column(area.Right); x++)
        {
            for (var y = Row(area.Top); y <= Row(area.Bottom); y++)
            {
                if (_alone.PixelAt(x, y).A > 0.5f)
                {
                    yield return (x, y, Differ(_with.PixelAt(x, y), _without.PixelAt(x, y)));
                }
            }
        }
    }

    private int Column(float x) => (int)((x - _area.Left) * PixelsPerUnit);

    private int Row(float y) => (int)((_area.Top - y) * PixelsPerUnit);

    private static bool Differ(Rgba a, Rgba b) =>
        MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) > LeastDifference;
}
