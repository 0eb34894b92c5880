using System.Numerics;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Everything that can happen to a pixel's colour, in the order in which it happens.</summary>
internal readonly record struct ColourEffect(
    Rgba ForRed,
    Rgba ForGreen,
    Rgba ForBlue,
    Rgba Gain,
    Rgba Added,
    float Stone,
    float Gold
)
{
    public static ColourEffect None => new(Rgba.Red, Rgba.Green, Rgba.Blue, Rgba.White, Rgba.Clear, 0, 0);

    /// <summary>
    /// Does to pixels in memory what the filter of <see cref="ColourFilters"/> does, a hundred times as fast. As each step
    /// keeps proportions, there is no need to divide by alpha first.
    /// </summary>
    public void Apply(Span<uint> pixels)
    {
        var last = 0u;
        var changed = 0u;
        foreach (ref var pixel in pixels)
        {
            // Drawings are mostly plain areas.
            if (pixel != last)
            {
                last = pixel;
                changed = Apply(pixel);
            }
            pixel = changed;
        }
    }

    private static Vector4 Vector(Rgba colour) => new(colour.R, colour.G, colour.B, 0);

    private uint Apply(uint pixel)
    {
        var alpha = (float)(pixel >> 24);
        var red = (float)(byte)(pixel >> 16);
        var green = (float)(byte)(pixel >> 8);
        var blue = (float)(byte)pixel;
        var grey = MathF.Min(red, MathF.Min(green, blue));
        var colour =
            new Vector4(grey)
            + (red - grey) * Vector(ForRed)
            + (green - grey) * Vector(ForGreen)
            + (blue - grey) * Vector(ForBlue);
        colour = Vector4.Clamp(colour * Vector(Gain) + alpha * Vector(Added), Vector4.Zero, new(alpha));
        if (Stone > 0 || Gold > 0)
        {
            var light = Vector4.Dot(colour, new(0.3f, 0.59f, 0.11f, 0));
            var stone = alpha * new Vector4(0.25f, 0.24f, 0.3f, 0) + light * new Vector4(0.57f, 0.57f, 0.5f, 0);
            colour = Vector4.Lerp(colour, stone, Stone);
            var dull = MathF.Min(light / 0.6f, alpha);
            var bright = MathF.Max(0, (light - 0.6f * alpha) / 0.4f);
            var gold =
                alpha * new Vector4(0.42f, 0.22f, 0.05f, 0)
                + dull * new Vector4(0.56f, 0.5f, 0.09f, 0)
                + bright * new Vector4(0.02f, 0.25f, 0.58f, 0);
            colour = Vector4.Lerp(colour, gold, Gold);
        }
        colour += new Vector4(0.5f);
        return pixel & 0xFF000000 | (uint)colour.X << 16 | (uint)colour.Y << 8 | (uint)colour.Z;
    }
}
