/*
 * Gathers triangles in fixed arrays and sends them to Skia as one mesh for as long as page,
 * sampling, shader, filter and glow stay the same. Set Canvas first, then call Use or UseShader,
 * then AddTriangles followed by the vertices it announced, and Flush at the end. A change of state
 * or a lack of room flushes by itself, which keeps the drawing order. Flush sets up the one shared
 * paint and draws either everything together or, on the processor, one run of equal colour after
 * another. DrawAtOnce goes past the arrays for a rectangular part of a page.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Collects triangles for as long as they share a page and a brush, and draws them in one call.</summary>
internal sealed partial class TriangleBatch
{
    /// <summary>
    /// Indices are stored as ushort, so this must not exceed 65536.
    /// </summary>
    private const int MostVertices = 16384;
    private const int MostIndices = 3 * MostVertices;

    private readonly SKPoint[] _points = new SKPoint[MostVertices];
    private readonly SKPoint[] _texels = new SKPoint[MostVertices];
    private readonly SKColor[] _colours = new SKColor[MostVertices];
    private readonly ushort[] _indices = new ushort[MostIndices];
    private readonly SKPaint _paint = new() { Color = SKColors.White };
    private int _vertexCount;
    private int _indexCount;
    private (Page? Page, Sampling Sampling, SKShader? Shader, SKColorFilter? Filter, bool Glows) _state;

    /// <summary>
    /// Waiting triangles go to whichever canvas is set when they are flushed, so flush before
    /// changing it.
    /// </summary>
    public SKCanvas Canvas { get; set; } = null!;

    /// <summary>
    /// Tells whether a mesh fits into an empty batch. One that does not must be split by the
    /// caller, since AddTriangles makes room only by flushing.
    /// </summary>
    public static bool CanHold(int vertices, int indices) => vertices <= MostVertices && indices <= MostIndices;

    public void Use(Page? page, in Brush brush)
    {
        page?.LastUse = PageCache.Frame;
        Use((page, brush.Sampling, null, brush.Filter?.Skia, brush.Glows));
    }

    public void UseShader(SKShader shader, in Brush brush) =>
        Use((null, default, shader, brush.Filter?.Skia, brush.Glows));

    /// <summary>Adds indices into the vertices that are added next.</summary>
    public void AddTriangles(ReadOnlySpan<int> indices, int vertexCount)
    {
        // With 16000 vertices waiting, 500 more would pass 16384, so the batch is drawn and the
        // new ones start at 0. The state stays in force.
        if (!CanHold(_vertexCount + vertexCount, _indexCount + indices.Length))
        {
            Flush();
        }
        foreach (var index in indices)
        {
            _indices[_indexCount++] = (ushort)(_vertexCount + index);
        }
    }

    /// <summary>
    /// Divides by w here, so w must not be zero. The caller adds exactly as many vertices as it
    /// announced to AddTriangles, or later indices point at the wrong ones.
    /// </summary>
    public void AddVertex(Vector4 point, SKPoint texel, SKColor colour)
    {
        _points[_vertexCount] = new(point.X / point.W, point.Y / point.W);
        _texels[_vertexCount] = texel;
        _colours[_vertexCount++] = colour;
    }

    public void Flush()
    {
        if (_indexCount == 0)
        {
            return;
        }
        _paint.Shader = _state.Shader ?? _state.Page?.Shader(_state.Sampling);
        // Any colour but opaque white counts as a tint; without one, Draw leaves the colours out.
        var isTinted = MemoryMarshal.Cast<SKColor, uint>(_colours.AsSpan(0, _vertexCount)).ContainsAnyExcept(~0u);
        PreparePaint(isTinted);
        // TintPaint may put a tint in the place of the brush's filter. Runs are therefore drawn
        // apart only if there is no such filter, or no shader, in which case the colour goes
        // straight into the paint.
        if (isTinted && Gpu.Context is null && (_state.Filter is null || _paint.Shader is null))
        {
            DrawEachColour();
        }
        else
        {
            Draw(0, _indexCount, isTinted);
        }
        // The paint must not keep an atlas's snapshot alive.
        _paint.Shader = null;
        _paint.Color = SKColors.White;
        _vertexCount = 0;
        _indexCount = 0;
    }

    /// <summary>
    /// Draws a part of the page between two of its opposite corners, of which the first comes first on the canvas. The
    /// processor is twice as fast at that as at triangles.
    /// </summary>
    public void DrawAtOnce(SKPoint first, SKPoint opposite, ReadOnlySpan<Vector4> corners, SKColor colour)
    {
        // What was added earlier must lie beneath this part.
        Flush();
        // The corners go around the part, so 1 and 3 are the neighbours of 0. All must share one
        // w, as only the first corner's is used.
        var origin = corners[0] / corners[0].W;
        var w = corners[0].W;
        // Canvas pixels per texel. If texels 10 to 30 span x from 100 to 140, across.X is 2 and
        // start.X is 100 - 2 * 10 = 80. Mirrored parts give negative steps, which is why the
        // rectangle is put in order below.
        var across = (corners[1] / w - origin) / (opposite.X - first.X);
        var along = (corners[3] / w - origin) / (opposite.Y - first.Y);
        var start = origin - across * first.X - along * first.Y;
        PreparePaint(isTinted: colour != SKColors.White);
        TintPaint(colour);
        Canvas.SetMatrix(new SKMatrix(across.X, along.X, start.X, across.Y, along.Y, start.Y, 0, 0, 1));
        var part = new SKRect(first.X, first.Y, opposite.X, opposite.Y).Standardized;
        _state.Page!.DrawOn(Canvas, part, _state.Sampling, _paint);
        // Vertices are already in canvas pixels, so later batches need the identity matrix.
        Canvas.ResetMatrix();
        _paint.Color = SKColors.White;
    }

    /// <summary>Has the paint carry a tint that all vertices share, which is quicker for the processor.</summary>
    private void TintPaint(SKColor colour)
    {
        // Half-transparent red on a page becomes white at half alpha plus a filter for opaque red;
        // half-transparent white needs no filter.
        _paint.Color = _paint.Shader is null && _state.Page is null ? colour : SKColors.White.WithAlpha(colour.Alpha);
        if (_paint.Color != colour && colour.WithAlpha(byte.MaxValue) is var tint)
        {
            _paint.ColorFilter = ColourFilters.ForTint(tint);
        }
    }

    /// <summary>Between vertices of different colours, the processor would mix them anew for every pixel.</summary>
    private void DrawEachColour()
    {
        for (var (start, end) = (0, 0); start < _indexCount; start = end)
        {
            var colour = ColourOf(start);
            // Triangles with mixed corners have a null colour and so form runs too. Red, red,
            // mixed, blue makes three draws, in that order.
            while (end < _indexCount && ColourOf(end) == colour)
            {
                end += 3;
            }
            if (colour is { } shared)
            {
                TintPaint(shared);
            }
            Draw(start, end, isTinted: colour is null);
            // Takes the tint's filter off again before the next run.
            PreparePaint(isTinted: true);
            _paint.Color = SKColors.White;
        }

        SKColor? ColourOf(int triangle)
        {
            var colour = _colours[_indices[triangle]];
            return colour == _colours[_indices[triangle + 1]] && colour == _colours[_indices[triangle + 2]]
                ? colour
                : null;
        }
    }

    private void Draw(int start, int end, bool isTinted)
    {
        var indices = _indices.AsSpan(start..end);
        var first = 0;
        var last = _vertexCount - 1;
        // A run passes only the vertices it spans: indices 8 to 11 become 0 to 3, with 4 vertices.
        // They are changed in place, so a run can be drawn only once.
        if (indices.Length < _indexCount)
        {
            first = ushort.MaxValue;
            last = 0;
            foreach (var index in indices)
            {
                first = Math.Min(first, index);
                last = Math.Max(last, index);
            }
            foreach (ref var index in indices)
            {
                index -= (ushort)first;
            }
        }
        var vertices = MakeVertices(
            SKVertexMode.Triangles,
            last - first + 1,
            MemoryMarshal.Cast<SKPoint, float>(_points.AsSpan(first)),
            _paint.Shader is null ? default : MemoryMarshal.Cast<SKPoint, float>(_texels.AsSpan(first)),
            isTinted ? MemoryMarshal.Cast<SKColor, uint>(_colours.AsSpan(first)) : default,
            indices.Length,
            indices
        );
        // Modulate multiplies the vertex colours with what the paint gives.
        DrawVertices(Canvas.Handle, vertices, SKBlendMode.Modulate, _paint.Handle);
        ReleaseVertices(vertices);
    }

    /// <summary>
    /// Must run before TintPaint, whose filter it would overwrite. A tint rules out replacing, as
    /// it may be partly clear.
    /// </summary>
    private void PreparePaint(bool isTinted)
    {
        // Not to blend saves the card work, but the processor is quick at nothing else.
        var replaces = Gpu.Context is not null && _state.Page is { IsOpaque: true } && !isTinted;
        _paint.ColorFilter = _state.Filter;
        _paint.BlendMode =
            _state.Glows ? SKBlendMode.Plus
            : replaces ? SKBlendMode.Src
            : SKBlendMode.SrcOver;
    }

    private void Use(in (Page?, Sampling, SKShader?, SKColorFilter?, bool) state)
    {
        if (state != _state)
        {
            Flush();
            _state = state;
        }
    }

    // SkiaSharp's own wrapper takes only whole arrays and makes an object for each call.
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_make_copy")]
    private static partial nint MakeVertices(
        SKVertexMode mode,
        int vertexCount,
        ReadOnlySpan<float> points,
        ReadOnlySpan<float> texels,
        ReadOnlySpan<uint> colours,
        int indexCount,
        ReadOnlySpan<ushort> indices
    );

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_canvas_draw_vertices")]
    private static partial void DrawVertices(nint canvas, nint vertices, SKBlendMode mode, nint paint);

    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_unref")]
    private static partial void ReleaseVertices(nint vertices);
}
