/*
 * Turns meshes and loose triangles into batched vertices in pixels. Both public ways in make a
 * brush and end in DrawShape, which projects the vertices, picks a texture or plain colour, and
 * then fills the batch. The steps share scratch arrays and depend on their order: Project sizes
 * the arrays and fills points and colours, and UseTexture measures those points before it writes
 * the texels. During a scouting pass UseTexture only announces the textures and sizes needed, and
 * nothing reaches the batch.
 */
using System.Numerics;
using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

public sealed partial class Painter
{
    /// <summary>
    /// The three scratch arrays are indexed by vertex and grow together, so one length check covers
    /// them. Their contents hold only until the next shape is projected.
    /// </summary>
    private Vector4[] _points = new Vector4[1024];
    private SKPoint[] _texels = new SKPoint[1024];
    private SKColor[] _colours = new SKColor[1024];

    /// <summary>Draws a mesh with the given vertices, which are its own unless it is being bent.</summary>
    public void DrawMesh(Mesh mesh, ReadOnlySpan<Vec3> vertices, in Matrix4x4 matrix, Material? material = null)
    {
        var texture = mesh.Texture ?? material?.Texture;
        if (material is null || (material.Look & Look.TwoColours) == 0 || mesh.Colours is not [var main, ..])
        {
            var brush = BrushOf(Rgba.White, material);
            DrawShape(texture, new(vertices, mesh.Uvs, mesh.Colours, mesh.Triangles), matrix, brush, material);
            return;
        }
        // Both halves are needed for a second colour: Uvs2 starting with (0, 0.5) and Uvs3 with
        // (1, 1) give (0, 0.5, 1, 1). If either is empty, null is passed on.
        Rgba? second = mesh is { Uvs2: [var rg, ..], Uvs3: [var ba, ..] } ? new Rgba(rg.X, rg.Y, ba.X, ba.Y) : null;
        var twoColours = BrushOf(main, material, second);
        // The vertex colours are left out because the first one is already the brush's tint;
        // passing them would multiply it in twice.
        DrawShape(texture, new(vertices, mesh.Uvs, [], mesh.Triangles), matrix, twoColours, material);
    }

    /// <summary>Draws triangles in index order. Texture coordinates and colours may be left empty.</summary>
    public void DrawTriangles(
        Texture? texture,
        ReadOnlySpan<Vec3> vertices,
        ReadOnlySpan<Vec2> uvs,
        ReadOnlySpan<Rgba> colours,
        ReadOnlySpan<int> triangles,
        in Matrix4x4 matrix,
        Rgba tint,
        Material? material = null
    ) => DrawShape(texture, new(vertices, uvs, colours, triangles), matrix, BrushOf(tint, material), material);

    private void DrawShape(Texture? texture, in Shape shape, in Matrix4x4 matrix, in Brush brush, Material? material)
    {
        // The indices must be checked before UseTexture, which looks up points by them. A scout
        // has nothing to foresee for a shape without a texture.
        if (
            brush.Tint.A <= 0
            || shape.Triangles.Length < 3
            || !shape.HasValidIndices()
            || (_isScout && texture is null)
        )
        {
            return;
        }
        var isAllAhead = Project(shape, matrix * _toPixels, brush.Tint);
        if (texture is null || shape.Uvs.Length < shape.Vertices.Length)
        {
            _batch.Use(null, brush);
        }
        else if (!UseTexture(texture, shape, brush, material))
        {
            return;
        }
        if (isAllAhead && TriangleBatch.CanHold(shape.Vertices.Length, shape.Triangles.Length))
        {
            // Indices left over after the last full triangle are cut off: of 8, the first 6 are
            // used. The vertex count announced here must match the vertices added below.
            _batch.AddTriangles(shape.Triangles[..(shape.Triangles.Length / 3 * 3)], shape.Vertices.Length);
            for (var i = 0; i < shape.Vertices.Length; i++)
            {
                _batch.AddVertex(_points[i], _texels[i], _colours[i]);
            }
            return;
        }
        AddOneByOne(shape.Triangles);
    }

    /// <summary>Fills the scratch points and colours, and tells whether all the points are before the camera.</summary>
    private bool Project(in Shape shape, in Matrix4x4 toPixels, Rgba tint)
    {
        var count = shape.Vertices.Length;
        // Old contents can be dropped, since each shape writes its own. Doubling spares meshes
        // that grow slowly: 1500 vertices make room for 3000.
        if (_points.Length < count)
        {
            _points = new Vector4[count * 2];
            _texels = new SKPoint[count * 2];
            _colours = new SKColor[count * 2];
        }
        var isAllAhead = true;
        var plain = tint.ToSkia();
        for (var i = 0; i < count; i++)
        {
            _points[i] = Vector4.Transform((Vector3)shape.Vertices[i], toPixels);
            // Too short a colour array counts as none, so the tint alone is used; otherwise the
            // two are multiplied.
            _colours[i] = shape.Colours.Length < count ? plain : (shape.Colours[i] * tint).ToSkia();
            isAllAhead &= _points[i].W > 0;
        }
        return isAllAhead;
    }

    /// <summary>
    /// False means there is nothing to add to the batch: either this is a scouting pass or the
    /// texture gave no page.
    /// </summary>
    private bool UseTexture(Texture texture, in Shape shape, in Brush brush, Material? material)
    {
        var slot = material?.Shading.Main ?? new TextureSlot(null);
        // Surplus coordinates are cut off, as they belong to no vertex and would widen the range
        // measured below.
        var uvs = shape.Uvs[..shape.Vertices.Length];
        var pixelsAcross = PixelsAcrossTexture(shape);
        // A 256 by 256 texture spread over 128 pixels gets 0.5; with a slot scale of 2 by 2 it
        // repeats twice as densely and gets 0.25.
        var scale = slot.ScaleOf(texture, pixelsAcross);
        if (material is { Shading.Under: { Texture: { } underTexture } under })
        {
            if (_isScout)
            {
                // Scale and alone must be the same here as in the calls to Whole below, or
                // something other than what is drawn would be foreseen.
                texture.Foresee(scale, alone: true);
                underTexture.Foresee(under.ScaleOf(underTexture, pixelsAcross), alone: true);
                return false;
            }
            var layers = material.Layers ??= new LayeredShader();
            var top = (texture.Whole(scale, alone: true), slot);
            var bottom = (underTexture.Whole(under.ScaleOf(underTexture, pixelsAcross), alone: true), under);
            _batch.UseShader(layers.Join(top, bottom, material.Shading.LayerColours), brush);
            for (var i = 0; i < uvs.Length; i++)
            {
                // The slots went to the shader with their patches, so the coordinates are only
                // stretched by Span and not placed here.
                _texels[i] = new SKPoint(uvs[i].X * LayeredShader.Span, uvs[i].Y * LayeredShader.Span);
            }
            return true;
        }
        var used = Rect.Around(uvs);
        // Coordinates from 0 to 1 in a slot of scale 2 reach 2, so the texture repeats. The slight
        // growth keeps a range without width or height, as when all vertices share one point of
        // the texture, from counting as empty and thus as repeating.
        var repeats = !IsWithinTexture(Rect.Around(slot.Place(used.Min), slot.Place(used.Max)).Grown(1e-6f));
        if (_isScout)
        {
            texture.Foresee(scale, alone: repeats);
            return false;
        }
        var patch = texture.Whole(scale, alone: repeats);
        if (patch.Page is null)
        {
            return false;
        }
        var sampled = brush with { Sampling = repeats ? Sampling.Repeating : Sampling.Smooth };
        if (shape.Colours.IsEmpty)
        {
            // The patch is passed by reference and may come back changed, so its texels are read
            // only afterwards.
            Use(ref patch, sampled);
        }
        else
        {
            _batch.Use(patch.Page, sampled);
        }
        for (var i = 0; i < uvs.Length; i++)
        {
            _texels[i] = patch.TexelAt(slot.Place(uvs[i]));
        }
        return true;
    }

    /// <summary>How many real pixels one unit of the texture coordinates spans, on average.</summary>
    private float PixelsAcrossTexture(in Shape shape)
    {
        var onScreen = 0f;
        var inTexture = 0f;
        for (var i = 0; i + 2 < shape.Triangles.Length; i += 3)
        {
            var a = shape.Triangles[i];
            var b = shape.Triangles[i + 1];
            var c = shape.Triangles[i + 2];
            // Dividing by a W of zero or less would give a meaningless place on the screen, so
            // such triangles are not measured.
            if (_points[a].W > 0 && _points[b].W > 0 && _points[c].W > 0)
            {
                onScreen += MathF.Abs(Vec2.Cross(OnScreen(b) - OnScreen(a), OnScreen(c) - OnScreen(a)));
                inTexture += MathF.Abs(Vec2.Cross(shape.Uvs[b] - shape.Uvs[a], shape.Uvs[c] - shape.Uvs[a]));
            }
        }
        // Both sums are twice the area, which cancels out, and the root turns areas into lengths:
        // 200 by 200 pixels showing half the texture each way give √(40000 / 0.25) = 400. With no
        // measurable triangle the result is 0.
        return MathF.Sqrt(Maths.DivideOrZero(onScreen, inTexture));

        Vec2 OnScreen(int index) => new Vec2(_points[index].X, _points[index].Y) / _points[index].W;
    }

    /// <summary>The slow way, for meshes too large for one batch or partly behind the camera.</summary>
    private void AddOneByOne(ReadOnlySpan<int> triangles)
    {
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            var corners = triangles.Slice(i, 3);
            // A triangle with any corner at or behind the camera is dropped whole, not cut.
            if (_points[corners[0]].W > 0 && _points[corners[1]].W > 0 && _points[corners[2]].W > 0)
            {
                // Each triangle brings its own three vertices, numbered 0, 1, 2, so shared corners
                // are added again and no batch has to hold the entire mesh.
                _batch.AddTriangles(QuadIndices.AsSpan(0, 3), vertexCount: 3);
                foreach (var corner in corners)
                {
                    _batch.AddVertex(_points[corner], _texels[corner], _colours[corner]);
                }
            }
        }
    }

    /// <summary>
    /// Only borrows the caller's spans; being a ref struct, it cannot be stored beyond the call.
    /// </summary>
    private readonly ref struct Shape(
        ReadOnlySpan<Vec3> vertices,
        ReadOnlySpan<Vec2> uvs,
        ReadOnlySpan<Rgba> colours,
        ReadOnlySpan<int> triangles
    )
    {
        public readonly ReadOnlySpan<Vec3> Vertices = vertices;
        public readonly ReadOnlySpan<Vec2> Uvs = uvs;
        public readonly ReadOnlySpan<Rgba> Colours = colours;
        public readonly ReadOnlySpan<int> Triangles = triangles;

        // Skia trusts indices blindly, and a mesh that is being rebuilt may have stale ones.
        public bool HasValidIndices() =>
            !Vertices.IsEmpty && !Triangles.ContainsAnyExceptInRange(0, Vertices.Length - 1);
    }
}
