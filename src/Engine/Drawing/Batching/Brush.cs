namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>The colouring of one draw: a tint that rides on the vertices, and a filter for what that cannot do.</summary>
internal readonly record struct Brush(Rgba Tint, ColourFilter? Filter, bool Glows)
{
    public Sampling Sampling { get; init; }

    public static Brush Of(Rgba tint, Material? material, Rgba? secondColour = null)
    {
        if (material is null)
        {
            return IsBright(tint) ? Filtered(tint, ColourEffect.None, glows: false) : new(tint, null, false);
        }
        ref readonly var shading = ref material.Shading;
        var glows = (material.Look & Look.Glow) != 0;
        if ((material.Look & Look.TwoColours) != 0)
        {
            var effect = shading.Effect with { ForRed = tint, ForGreen = secondColour ?? shading.Effect.ForGreen };
            return Filtered(shading.Tint * Rgba.White.WithAlpha(tint.A), effect, glows);
        }
        tint *= shading.Tint;
        return shading.HasEffect || IsBright(tint) ? Filtered(tint, shading.Effect, glows) : new(tint, null, glows);
    }

    private static bool IsBright(Rgba tint) => tint.R > 1 || tint.G > 1 || tint.B > 1;

    // The tint moves into the filter, where it can pass 1 and acts after the recolouring.
    private static Brush Filtered(Rgba tint, in ColourEffect effect, bool glows) =>
        new(Rgba.White.WithAlpha(tint.A), ColourFilters.For(effect with { Gain = tint.WithAlpha(1) }), glows);
}
