using System.Numerics;
using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

public sealed partial class Painter
{
    // Triangles are textured without perspective, so a tilted quad is split until its depth is nearly even.
    private const float EvenDepthRatio = 1.02f;
    private const int MostSplits = 5;

    // In pixels of the texture. Where two tiles only touched, rounding could leave a pixel between them unpainted.
    private const float TileOverlap = 0.01f;

    private static readonly Rect WholeTexture = new(0, 0, 1, 1);
    private static readonly int[] QuadIndices = [0, 1, 2, 0, 2, 3];

    /// <summary>Draws a sprite in units, with its pivot at the matrix's origin.</summary>
    public void DrawSprite(Sprite sprite, in Matrix4x4 matrix, Rgba tint, Material? material = null) =>
        DrawQuad(sprite.Texture, sprite.Bounds, sprite.UvRect, matrix, tint, material);

    /// <summary>Fills an area with a part of a texture, or with the plain tint.</summary>
    public void DrawQuad(
        Texture? texture,
        Rect area,
        Rect uv,
        in Matrix4x4 matrix,
        Rgba tint,
        Material? material = null
    )
    {
        if (texture is null || !IsWithinTexture(uv) || material is { Shading.NeedsTriangles: true })
        {
            DrawTriangles(
                texture,
                [area.Min, new(area.Right, area.Bottom), area.Max, new(area.Left, area.Top)],
                [uv.Min, new(uv.Right, uv.Bottom), uv.Max, new(uv.Left, uv.Top)],
                [],
                QuadIndices,
                matrix,
                tint,
                material
            );
            return;
        }
        var plane = TexturePlane.Of(area, uv, matrix * _toPixels);
        DrawPlane(texture, plane, uv, plane.ScaleOf(texture, uv.Center), BrushOf(tint, material));
    }

    /// <summary>Fills an area with a sprite whose borders keep their size: a border pixel is borderScale long.</summary>
    public void DrawSliced(
        Sprite sprite,
        Rect area,
        in Matrix4x4 matrix,
        Rgba tint,
        float borderScale = 1,
        Material? material = null
    )
    {
        var (left, bottom, right, top) = sprite.Border;
        // Both directions shrink alike, so that round corners stay round in an area too small for them.
        var room = MathF.Min(area.Width / MathF.Max(left + right, 1e-3f), area.Height / MathF.Max(bottom + top, 1e-3f));
        var fit = MathF.Min(borderScale, room);
        var uv = sprite.UvRect;
        var size = sprite.Texture.Size;
        ReadOnlySpan<float> xs = [area.Left, area.Left + left * fit, area.Right - right * fit, area.Right];
        ReadOnlySpan<float> ys = [area.Bottom, area.Bottom + bottom * fit, area.Top - top * fit, area.Top];
        ReadOnlySpan<float> us = [uv.Left, uv.Left + left / size.X, uv.Right - right / size.X, uv.Right];
        ReadOnlySpan<float> vs = [uv.Bottom, uv.Bottom + bottom / size.Y, uv.Top - top / size.Y, uv.Top];
        var total = matrix * _toPixels;
        var scale = TexturePlane.Of(Rect.FromCenter(area.Center, size * fit), WholeTexture, total);
        var magnification = scale.ScaleOf(sprite.Texture, WholeTexture.Center);
        var brush = BrushOf(tint, material);
        for (var cell = 0; cell < 9; cell++)
        {
            var (row, column) = Math.DivRem(cell, 3);
            var part = Rect.FromCorners(new(xs[column], ys[row]), new(xs[column + 1], ys[row + 1]));
            var partUv = Rect.FromCorners(new(us[column], vs[row]), new(us[column + 1], vs[row + 1]));
            // A sprite that is all border still has a seam to stretch.
            (partUv.Width, partUv.Height) = (MathF.Max(partUv.Width, 1e-3f), MathF.Max(partUv.Height, 1e-3f));
            if (!part.IsEmpty)
            {
                DrawPlane(sprite.Texture, TexturePlane.Of(part, partUv, total), partUv, magnification, brush);
            }
        }
    }

    private static bool IsWithinTexture(Rect uv) =>
        !uv.IsEmpty && uv is { Left: >= -1e-4f, Bottom: >= -1e-4f, Right: <= 1.0001f, Top: <= 1.0001f };

    private void DrawPlane(Texture texture, in TexturePlane plane, Rect uv, float scale, in Brush brush)
    {
        if (brush.Tint.A <= 0 || !(scale > 0))
        {
            return;
        }
        if (texture.Tiles(scale) is { IsSingle: false } tiles)
        {
            // Scenery is sharper and cheaper on whole pixels. Anything narrower may drift slowly, and would judder.
            var snapped = tiles.Size.Width >= _area.Width - 1 ? plane.SnappedAt(tiles.Size) : null;
            var sampled = brush with { Sampling = snapped is null ? Sampling.Smooth : Sampling.PixelForPixel };
            DrawTiles(tiles, new SKRectI(0, 0, tiles.Columns, tiles.Rows), snapped ?? plane, uv, sampled);
            return;
        }
        if (_isScout)
        {
            texture.Foresee(scale, alone: false);
            return;
        }
        var patch = texture.Whole(scale, alone: false);
        // A whole sprite is drawn with its clear margin, or art that touches its bounds would have a jagged edge.
        DrawPatch(patch, plane, uv == WholeTexture ? patch.Covers : uv, brush);
    }

    /// <summary>Halves a range of tiles until it is out of sight or a single tile, so that only those are baked.</summary>
    private void DrawTiles(TileGrid tiles, SKRectI range, in TexturePlane plane, Rect uv, in Brush brush)
    {
        var part = tiles.UvOf(range).Intersection(uv);
        if (part.IsEmpty || !plane.Touches(part, _area))
        {
            return;
        }
        if (range is { Width: 1, Height: 1 })
        {
            var tile = tiles.Tile(range.Left, range.Top);
            if (_isScout)
            {
                tile.Foresee();
                return;
            }
            var patch = tile.Patch;
            var rim = new Vec2(TileOverlap / tiles.Size.Width, TileOverlap / tiles.Size.Height);
            var covers = Rect.FromCorners(patch.Covers.Min - rim, patch.Covers.Max + rim);
            DrawPatch(patch, plane, covers.Intersection(uv), brush);
            return;
        }
        var first = range;
        var second = range;
        if (range.Width > range.Height)
        {
            first.Right = second.Left = range.MidX;
        }
        else
        {
            first.Bottom = second.Top = range.MidY;
        }
        DrawTiles(tiles, first, plane, uv, brush);
        DrawTiles(tiles, second, plane, uv, brush);
    }

    private void DrawPatch(Patch patch, in TexturePlane plane, Rect uv, in Brush brush)
    {
        if (patch.Page is not null && !uv.IsEmpty)
        {
            Use(ref patch, brush);
            AddQuad(patch, plane, uv, brush.Tint.ToSkia(), MostSplits);
        }
    }

    private void AddQuad(in Patch patch, in TexturePlane plane, Rect uv, SKColor colour, int splitsLeft)
    {
        ReadOnlySpan<Vec2> corners = [uv.Min, new(uv.Right, uv.Bottom), uv.Max, new(uv.Left, uv.Top)];
        Span<Vector4> points = stackalloc Vector4[4];
        var nearest = float.MaxValue;
        var farthest = float.MinValue;
        for (var i = 0; i < 4; i++)
        {
            points[i] = plane.At(corners[i]);
            nearest = MathF.Min(nearest, points[i].W);
            farthest = MathF.Max(farthest, points[i].W);
        }
        if (splitsLeft > 0 && farthest > 0 && farthest > nearest * EvenDepthRatio)
        {
            foreach (var corner in corners)
            {
                var quarter = Rect.Around(corner, uv.Center);
                if (plane.Touches(quarter, _area))
                {
                    AddQuad(patch, plane, quarter, colour, splitsLeft - 1);
                }
            }
        }
        else if (nearest > 0)
        {
            if (Gpu.Context is null && nearest == farthest)
            {
                _batch.DrawAtOnce(patch.TexelAt(corners[0]), patch.TexelAt(corners[2]), points, colour);
                return;
            }
            _batch.AddTriangles(QuadIndices, vertexCount: 4);
            for (var i = 0; i < 4; i++)
            {
                _batch.AddVertex(points[i], patch.TexelAt(corners[i]), colour);
            }
        }
    }
}
