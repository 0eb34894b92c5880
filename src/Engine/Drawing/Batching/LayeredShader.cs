using SkiaSharp;
using Layer = (Marrowvale.Engine.Drawing.Batching.Patch Patch, Marrowvale.Engine.Drawing.TextureSlot Slot);

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>A material's one texture laid over its other, kept until either changes.</summary>
internal sealed class LayeredShader
{
    /// <summary>The shader is addressed by texture coordinates times this, since Skia expects sizes like pixels.</summary>
    public const float Span = 256;

    private (Layer Top, Layer Under, (ColourEffect, Rgba) Colours) _layers;
    private SKShader? _shader;
    private object? _lease;

    public SKShader Join(Layer top, Layer under, (ColourEffect Top, Rgba Under) colours)
    {
        top.Patch.Page?.LastUse = PageCache.Frame;
        under.Patch.Page?.LastUse = PageCache.Frame;
        if (Gpu.Context is null && top.Patch.Page is { } page && colours.Top != ColourEffect.None)
        {
            top.Patch = top.Patch with { Page = Recoloured.Of(page, ColourFilters.For(colours.Top)) };
            colours.Top = ColourEffect.None;
        }
        if (_shader is null || _layers != (top, under, colours))
        {
            using var tint = SKColorFilter.CreateBlendMode(colours.Under.ToSkia(), SKBlendMode.Modulate);
            using var topShader = Filtered(
                ShaderOf(top),
                colours.Top == ColourEffect.None ? null : ColourFilters.For(colours.Top).Skia
            );
            using var underShader = Filtered(ShaderOf(under), tint);
            // A batch may still be waiting to draw with the old shader, so that goes only when its lease is collected.
            _lease = new();
            _shader = Gpu.Tie(SKShader.CreateBlend(SKBlendMode.SrcATop, underShader, topShader), _lease);
            _layers = (top, under, colours);
        }
        return _shader;
    }

    private static SKShader Filtered(SKShader shader, SKColorFilter? filter)
    {
        if (filter is null)
        {
            return shader;
        }
        using (shader)
        {
            return shader.WithColorFilter(filter);
        }
    }

    private static SKShader ShaderOf(Layer layer)
    {
        var origin = layer.Patch.TexelAt(layer.Slot.Offset);
        var step = layer.Patch.TexelAt(layer.Slot.Place(Vec2.One / Span)) - origin;
        var toTexels = SKMatrix.CreateScaleTranslation(step.X, step.Y, origin.X, origin.Y);
        return layer.Patch.Page is { } page && toTexels.TryInvert(out var placement)
            ? page.Shader(Sampling.Smooth).WithLocalMatrix(placement)
            : SKShader.CreateColor(SKColors.Transparent);
    }
}
