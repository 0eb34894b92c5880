using Marrowvale.Engine.Art.Svg;
using SkiaSharp;

namespace Marrowvale.Engine.Art;

/// <summary>
/// A named group or shape of a drawing: a picture, a tree of nodes, or just a place or an outline.
/// Its measures are in world units from its pivot, with y up.
/// </summary>
public sealed partial class ArtPart : IShared
{
    private readonly InkGroup _group;
    private readonly string _sheet;

    // The groups around it, itself first, whose clips and opacities also hold for whatever is taken out of it.
    private readonly InkGroup[] _covers;

    // In painting order: child parts, and between them runs of unnamed art, which are parts without a name.
    private readonly List<ArtPart> _layers = [];
    private Mesh? _mesh;

    internal ArtPart(InkGroup group, string sheet, ArtPart? parent = null, InkGroup[]? covers = null)
    {
        _group = group;
        _sheet = sheet;
        Parent = parent;
        _covers = [group, .. covers ?? []];
        if (group.Name is not null)
        {
            SplitIntoLayers();
        }
        Children = [.. _layers.Where(layer => layer._group.Name is not null)];
    }

    public string Name => _group.Name ?? Parent!.Name;
    public ArtPart? Parent { get; }

    /// <summary>The named parts directly in it, from back to front.</summary>
    public IReadOnlyList<ArtPart> Children { get; }

    /// <summary>Its pivot, from the origin of the drawing.</summary>
    public Vec2 SheetPosition => new Vec2(_group.Pivot.X, -_group.Pivot.Y) / Sprite.ArtPixelsPerUnit;

    /// <summary>Its pivot, from its parent's.</summary>
    public Vec2 Position => SheetPosition - (Parent?.SheetPosition ?? Vec2.Zero);

    /// <summary>How far it is turned in the drawing, counter-clockwise. Its picture and outline are already turned.</summary>
    public float Angle => _group.Angle;

    /// <summary>Whether it draws nothing, and only stands for a place or an outline.</summary>
    public bool IsMarker => _group.Bounds.IsEmpty && Children.All(child => child.IsMarker);

    /// <summary>Whether it has display="none": its node starts inactive, and its parent's picture leaves it out.</summary>
    public bool StartsHidden => _group.IsHidden;

    /// <summary>All that it shows as one picture, child parts included.</summary>
    public Sprite Sprite => field ??= MakeSprite();

    /// <summary>The points along a marker's shape; for drawn art, the corners of a band stretched around it.</summary>
    public Vec2[] Outline => [.. OutlineInSheet.Select(ToUnits)];

    public Rect Bounds => _group.Bounds.IsEmpty ? Rect.Around(Outline) : Sprite.Bounds;

    private SKPoint[] OutlineInSheet => field ??= Contours.Of(Covered());

    private ArtPart? OwnLayer =>
        _layers.Find(layer => layer._group.Name is null) is not { } own ? null
        : _layers.All(layer => layer == own || layer.IsMarker) ? this
        : own;

    /// <summary>The part of a name or an "a/b" path; see <see cref="Find"/>.</summary>
    public ArtPart this[string path] =>
        Find(path) ?? throw new KeyNotFoundException($"{_sheet}.svg has no \"{path}\" in \"{Name}\". {ListChildren()}");

    /// <summary>The shallowest part of a name below this one; a path goes on from there.</summary>
    public ArtPart? Find(string path) =>
        path.Split('/', 2) is [var first, var rest]
            ? Find(first)?.Find(rest)
            : Descendants().FirstOrDefault(part => part.Name == path);

    /// <summary>Every part below this one, level by level.</summary>
    public IEnumerable<ArtPart> Descendants()
    {
        for (var level = Children; level.Count > 0; level = [.. level.SelectMany(part => part.Children)])
        {
            foreach (var part in level)
            {
                yield return part;
            }
        }
    }

    /// <summary>Where the pivot of a part below lies, from this one's.</summary>
    public Vec2 PositionOf(string path) => this[path].SheetPosition - SheetPosition;

    /// <summary>The outline of a part below, from this one's pivot.</summary>
    public Vec2[] OutlineOf(string path) => [.. this[path].OutlineInSheet.Select(ToUnits)];

    /// <summary>An attribute as it is written, for builders with conventions of their own, such as "data-kind".</summary>
    public string? Attribute(string name) => _group.Attributes?.Invoke(name);

    public bool HasClass(string name) => Attribute("class")?.Split(' ').Contains(name) == true;

    /// <summary>All that it shows as a new mesh of vertex-coloured triangles with smooth edges.</summary>
    public Mesh ToMesh() => SharedMesh.Copy();

    /// <summary>All that it shows as pixels, for use outside the game's own pictures.</summary>
    public SKImage ToImage(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var ink = Covered();
        var box = _group.Frame ?? _group.Bounds;
        surface.Canvas.Scale(width / box.Width, height / box.Height);
        surface.Canvas.Translate(-box.Left, -box.Top);
        ink.Paint(surface.Canvas);
        return surface.Snapshot();
    }

    internal string ListChildren() => $"It has: {string.Join(", ", Children.Select(child => child.Name))}.";

    private Mesh SharedMesh => _mesh ??= Tessellator.ToMesh(Covered(), ToUnits, Name);

    private Vec2 ToUnits(SKPoint point) =>
        new Vec2(point.X - _group.Pivot.X, _group.Pivot.Y - point.Y) / Sprite.ArtPixelsPerUnit;

    private InkGroup Covered() => new([Under(_covers, new InkGroup(_group.Items))]);

    private static Ink Under(InkGroup[] covers, Ink ink) =>
        covers.Aggregate(ink, (inner, cover) => cover.Around(inner));

    private Sprite MakeSprite()
    {
        var ink = Covered();
        // Measuring is done here once and for all, since any thread may paint it.
        var bounds = ink.Bounds;
        var box = _group.Frame ?? WholePixelsAround(bounds.IsEmpty ? SKRect.Create(_group.Pivot, new(1, 1)) : bounds);
        var width = Math.Max(1, Maths.RoundToInt(box.Width));
        var height = Math.Max(1, Maths.RoundToInt(box.Height));
        var texture = new VectorTexture(width, height, Paint, _group.Frame is not null || _group.Border != Vec4.Zero)
        {
            Name = Name,
            SheetId = TextHash.Of(_sheet),
        };
        var pivot = new Vec2((_group.Pivot.X - box.Left) / width, (box.Top + height - _group.Pivot.Y) / height);
        return new Sprite(texture, new(0, 0, width, height), pivot) { Name = Name, Border = _group.Border };

        void Paint(SKCanvas canvas)
        {
            canvas.Translate(-box.Left, -box.Top);
            ink.Paint(canvas);
        }
    }

    private static SKRect WholePixelsAround(SKRect bounds)
    {
        const float RoundingError = 0.02f;
        var size = new SKSize(
            MathF.Ceiling(bounds.Width - RoundingError),
            MathF.Ceiling(bounds.Height - RoundingError)
        );
        return SKRect.Create(new(bounds.MidX - size.Width / 2, bounds.MidY - size.Height / 2), size);
    }

    private void SplitIntoLayers()
    {
        var run = new List<Ink>();
        Walk(_group, []);
        EndRun();

        // Unnamed groups may stand between a part and its children.
        void Walk(InkGroup group, InkGroup[] between)
        {
            foreach (var item in group.Items)
            {
                if (item is InkGroup { Name: not null } named)
                {
                    EndRun();
                    _layers.Add(new ArtPart(named, _sheet, this, [.. between, .. _covers]));
                }
                else if (item is InkGroup { HoldsNames: true } inner)
                {
                    Walk(inner, [inner, .. between]);
                }
                else if (!item.Bounds.IsEmpty)
                {
                    run.Add(Under(between, item));
                }
            }
        }

        void EndRun()
        {
            if (run.Count > 0)
            {
                _layers.Add(new ArtPart(new InkGroup([.. run]) { Pivot = _group.Pivot }, _sheet, this, _covers));
                run.Clear();
            }
        }
    }
}
