using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>One filter for each colour effect in use, so that things coloured alike share a batch.</summary>
[ProcessWide]
internal static class ColourFilters
{
    private const int MostKept = 512;

    // Recolouring works on what is left of a colour above its grey, so highlights and shades survive it.
    private const string Source = """
        uniform float4 forRed, forGreen, forBlue, gain, added;
        uniform float stone, gold;

        half4 main(half4 pixel) {
            float3 c = pixel.rgb / max(pixel.a, 0.0001);
            float grey = min(c.r, min(c.g, c.b));
            float3 hue = c - grey;
            c = grey + hue.r * forRed.rgb + hue.g * forGreen.rgb + hue.b * forBlue.rgb;
            c = saturate(c * gain.rgb + added.rgb);
            float light = dot(c, float3(0.3, 0.59, 0.11));
            c = mix(c, mix(float3(0.25, 0.24, 0.3), float3(0.82, 0.81, 0.8), light), stone);
            float3 dull = mix(float3(0.42, 0.22, 0.05), float3(0.98, 0.72, 0.14), saturate(light / 0.6));
            c = mix(c, mix(dull, float3(1, 0.97, 0.72), saturate((light - 0.6) / 0.4)), gold);
            return half4(c * pixel.a, pixel.a);
        }
        """;

    private static readonly Dictionary<ColourEffect, ColourFilter> Filters = [];
    private static readonly Dictionary<SKColor, SKColorFilter> Tints = [];
    private static SKRuntimeEffect? _program;

    public static ColourFilter For(in ColourEffect effect) =>
        Filters.TryGetValue(effect, out var filter) ? filter : Filters[effect] = new(effect);

    /// <summary>A plain tint, for what is not drawn through vertices that could carry it.</summary>
    public static SKColorFilter ForTint(SKColor colour) =>
        Tints.TryGetValue(colour, out var filter)
            ? filter
            : Tints[colour] = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);

    /// <summary>Forgets them all when tweens have left too many behind. Called between frames.</summary>
    public static void Trim()
    {
        Trim(Filters);
        Trim(Tints);
    }

    public static SKColorFilter Make(in ColourEffect effect)
    {
        _program ??= SKRuntimeEffect.CreateColorFilter(Source, out var errors) ?? throw new FormatException(errors);
        using var uniforms = new SKRuntimeEffectUniforms(_program)
        {
            ["forRed"] = Channels(effect.ForRed),
            ["forGreen"] = Channels(effect.ForGreen),
            ["forBlue"] = Channels(effect.ForBlue),
            ["gain"] = Channels(effect.Gain),
            ["added"] = Channels(effect.Added),
            ["stone"] = effect.Stone,
            ["gold"] = effect.Gold,
        };
        return _program.ToColorFilter(uniforms);

        static float[] Channels(Rgba colour) => [colour.R, colour.G, colour.B, colour.A];
    }

    private static void Trim<T, TFilter>(Dictionary<T, TFilter> filters)
        where T : notnull
        where TFilter : IDisposable
    {
        if (filters.Count > MostKept)
        {
            foreach (var filter in filters.Values)
            {
                filter.Dispose();
            }
            filters.Clear();
        }
    }
}

/// <summary>A colour effect as a filter, which is made only where pixels are not recoloured in memory.</summary>
internal sealed class ColourFilter(ColourEffect effect) : IDisposable
{
    private SKColorFilter? _skia;

    public ColourEffect Effect => effect;
    public SKColorFilter Skia => _skia ??= ColourFilters.Make(effect);

    public void Dispose() => _skia?.Dispose();
}
