using System.Numerics;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Where a flat texture lies on the canvas: from its coordinates to pixels that are still to be divided by w.</summary>
internal readonly record struct TexturePlane(Vector4 Origin, Vector4 AlongU, Vector4 AlongV)
{
    public static TexturePlane Of(Rect area, Rect uv, in Matrix4x4 toPixels)
    {
        var alongU = toPixels.X * (area.Width / uv.Width);
        var alongV = toPixels.Y * (area.Height / uv.Height);
        var corner = toPixels.W + toPixels.X * area.X + toPixels.Y * area.Y;
        return new(corner - alongU * uv.X - alongV * uv.Y, alongU, alongV);
    }

    public Vector4 At(Vec2 uv) => Origin + AlongU * uv.X + AlongV * uv.Y;

    /// <summary>How many real pixels a pixel of the texture covers around a point.</summary>
    public float ScaleOf(Texture texture, Vec2 uv)
    {
        var point = At(uv);
        if (point.W <= 0)
        {
            return PageCache.Density;
        }
        var onCanvas = point.AsVector2() / point.W;
        var x = (AlongU.AsVector2() - onCanvas * AlongU.W).Length() / (point.W * texture.Width);
        var y = (AlongV.AsVector2() - onCanvas * AlongV.W).Length() / (point.W * texture.Height);
        // Art stretched one way gains little from more pixels, and would shimmer the other way.
        return MathF.Min(MathF.Max(x, y), MathF.Max(2 * MathF.Min(x, y), PageCache.Density));
    }

    /// <summary>The plane moved onto whole pixels, if it is upright and has just the given size; else null.</summary>
    public TexturePlane? SnappedAt(SKSizeI size)
    {
        var across = AlongU / Origin.W;
        var up = AlongV / Origin.W;
        var isUpright = AlongU.W == 0 && AlongV.W == 0 && MathF.Abs(across.Y) + MathF.Abs(up.X) < 0.01f;
        if (!isUpright || MathF.Abs(across.X - size.Width) > 1 || MathF.Abs(up.Y + size.Height) > 1)
        {
            return null;
        }
        var start = Vector4.Round(Origin / Origin.W);
        var end = Vector4.Round(At(Vec2.One) / Origin.W);
        return new(start, Vector4.UnitX * (end - start), Vector4.UnitY * (end - start));
    }

    /// <summary>Whether a part of the texture may reach into an area of the canvas.</summary>
    public bool Touches(Rect uv, SKRect area)
    {
        var sidesMissed = 0b1111;
        foreach (var corner in (ReadOnlySpan<Vec2>)[uv.Min, new(uv.Right, uv.Bottom), uv.Max, new(uv.Left, uv.Top)])
        {
            var point = At(corner);
            sidesMissed &=
                (point.X < area.Left * point.W ? 1 : 0)
                | (point.X > area.Right * point.W ? 2 : 0)
                | (point.Y < area.Top * point.W ? 4 : 0)
                | (point.Y > area.Bottom * point.W ? 8 : 0);
        }
        return sidesMissed == 0;
    }
}
