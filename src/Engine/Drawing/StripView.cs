using System.Numerics;
using System.Runtime.InteropServices;

namespace Marrowvale.Engine.Drawing;

/// <summary>A ribbon through points, whose width (in world units, whatever the scale) and colour vary along it.</summary>
public abstract class StripView : Drawable
{
    private const float LongestMitre = 2;

    // Each point gets a row of four vertices. The outer two are clear and a pixel out, which smooths the edges.
    private const int RowLength = 4;

    private static readonly List<Vec3> Spine = [];
    private static readonly List<Vec3> Vertices = [];
    private static readonly List<Vec2> Uvs = [];
    private static readonly List<Rgba> Shades = [];
    private static readonly List<int> Triangles = [];

    public float StartWidth { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;

    /// <summary>The width at the start; setting it sets both ends.</summary>
    public float Width
    {
        get => StartWidth;
        set => StartWidth = EndWidth = value;
    }

    /// <summary>A factor on the width, from 0 at the start to 1 at the end.</summary>
    public Curve? WidthCurve { get; set; }

    public Rgba StartColour { get; set; } = Rgba.White;
    public Rgba EndColour { get; set; } = Rgba.White;

    /// <summary>The colour at the start; setting it sets both ends.</summary>
    public Rgba Colour
    {
        get => StartColour;
        set => StartColour = EndColour = value;
    }

    /// <summary>A factor on the colour, from 0 at the start to 1 at the end.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>The length after which the material's texture repeats, or 0 to stretch it once over the strip.</summary>
    public float TextureLength { get; set; }

    public override Box3 LocalBounds
    {
        get
        {
            var box = Mesh.BoundsOf(Path);
            var width = MathF.Max(StartWidth, EndWidth);
            return Path.Length < 2 ? box : box with { Size = box.Size + new Vec3(width, width) };
        }
    }

    protected abstract ReadOnlySpan<Vec3> Path { get; }

    public override void Draw(Painter painter)
    {
        var length = TraceSpine();
        if (Spine.Count < 2)
        {
            return;
        }
        Vertices.Clear();
        Uvs.Clear();
        Shades.Clear();
        Triangles.Clear();
        var pixel = painter.PixelSizeAt(Spine[0]);
        var travelled = 0f;
        for (var i = 0; i < Spine.Count; i++)
        {
            travelled += i == 0 ? 0 : Vec2.Distance(Spine[i].XY, Spine[i - 1].XY);
            AddRow(i, travelled / length, travelled / (TextureLength > 0 ? TextureLength : length), pixel);
        }
        painter.DrawTriangles(
            Material?.Texture,
            CollectionsMarshal.AsSpan(Vertices),
            CollectionsMarshal.AsSpan(Uvs),
            CollectionsMarshal.AsSpan(Shades),
            CollectionsMarshal.AsSpan(Triangles),
            Matrix4x4.Identity,
            Rgba.White,
            Material
        );
    }

    /// <summary>Collects the points in the world, without those that lie on the one before, and gives their length.</summary>
    private float TraceSpine()
    {
        Spine.Clear();
        var toWorld = ToWorld;
        var length = 0f;
        foreach (var local in Path)
        {
            var point = (Vec3)Vector3.Transform(local, toWorld);
            if (Spine.Count == 0 || point.XY != Spine[^1].XY)
            {
                length += Spine.Count == 0 ? 0 : Vec2.Distance(point.XY, Spine[^1].XY);
                Spine.Add(point);
            }
        }
        return length;
    }

    private void AddRow(int index, float progress, float u, float pixel)
    {
        var half = Maths.Lerp(StartWidth, EndWidth, progress) * (WidthCurve?.Evaluate(progress) ?? 1) / 2;
        var colour = Rgba.Lerp(StartColour, EndColour, progress) * (Gradient?.Evaluate(progress) ?? Rgba.White);
        var feather = MathF.Min(pixel / 2, MathF.Abs(half));
        var point = Spine[index];
        var side = (Vec3)SideAt(index);
        var inner = side * (half - feather);
        var outer = side * (half + feather);
        var first = Vertices.Count;
        Vertices.AddRange(point - outer, point - inner, point + inner, point + outer);
        Uvs.AddRange(new Vec2(u, 0.01f), new Vec2(u, 0.01f), new Vec2(u, 0.99f), new Vec2(u, 0.99f));
        Shades.AddRange(colour.WithAlpha(0), colour, colour, colour.WithAlpha(0));
        for (var here = first; index > 0 && here < first + RowLength - 1; here++)
        {
            var before = here - RowLength;
            Triangles.AddRange(before, before + 1, here, before + 1, here + 1, here);
        }
    }

    /// <summary>The way to the left edge at a point, lengthened in a bend so that the strip keeps its width.</summary>
    private static Vec2 SideAt(int index)
    {
        var last = Spine.Count - 1;
        var isClosed = last > 2 && Spine[0].XY == Spine[last].XY;
        var before = NormalOf(
            index > 0 ? index - 1
            : isClosed ? last - 1
            : 0
        );
        var after = NormalOf(
            index < last ? index
            : isClosed ? 0
            : last - 1
        );
        var side = (before + after).Normalized;
        return side == Vec2.Zero ? after : side / MathF.Max(Vec2.Dot(side, after), 1 / LongestMitre);
    }

    private static Vec2 NormalOf(int segment) => (Spine[segment + 1].XY - Spine[segment].XY).Normalized.Perpendicular;
}
