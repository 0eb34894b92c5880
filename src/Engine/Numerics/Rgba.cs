/*
 * Holds a colour as four floats and converts it to and from bytes, hex text and hue, saturation
 * and value. Parsing goes through TryParse into FromBytes, and writing goes through Byte, which
 * clamps and rounds. The operators work on alpha just as on the other channels, and Lerp is built
 * from them. The operators do not clamp, so a result can leave the range 0 to 1 until it is turned
 * into bytes.
 */
using System.Globalization;

namespace Marrowvale.Engine.Numerics;

/// <summary>A colour with straight alpha. Channels run from 0 to 1, and a tint may pass 1.</summary>
public record struct Rgba(float R, float G, float B, float A = 1)
{
    /// <summary>
    /// Declaring the member here replaces the property the record would generate with a plain
    /// field; the right-hand R is the constructor's parameter.
    /// </summary>
    public float R = R;
    public float G = G;
    public float B = B;
    public float A = A;

    public static Rgba White => new(1, 1, 1);
    public static Rgba Black => new(0, 0, 0);
    public static Rgba Grey => new(0.5f, 0.5f, 0.5f);
    public static Rgba Red => new(1, 0, 0);
    public static Rgba Green => new(0, 1, 0);
    public static Rgba Blue => new(0, 0, 1);
    /// <summary>
    /// The default value skips the constructor, so alpha is 0 here and not the parameter's default
    /// of 1.
    /// </summary>
    public static Rgba Clear => default;

    public static Rgba FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static Rgba Hex(string text) =>
        TryParse(text, out var colour) ? colour : throw new FormatException($"\"{text}\" is not a colour.");

    /// <summary>Reads "#rgb", "#rgba", "#rrggbb" or "#rrggbbaa"; the "#" may be left out.</summary>
    public static bool TryParse(string? text, out Rgba colour)
    {
        var digits = (text ?? "").TrimStart('#');
        if (digits.Length is 3 or 4)
        {
            // Doubles each digit, so "f80" becomes "ff8800".
            digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        }
        // Padding with "f" makes a six-digit text opaque: "ff8800" is read as ff8800ff. Null
        // became an empty text above and fails on its length.
        if (
            digits.Length is 6 or 8
            && uint.TryParse(
                digits.PadRight(8, 'f'),
                NumberStyles.AllowHexSpecifier,
                CultureInfo.InvariantCulture,
                out var bits
            )
        )
        {
            colour = FromBytes((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
            return true;
        }
        colour = White;
        return false;
    }

    /// <summary>A colour from hue, saturation and value, each 0 to 1.</summary>
    public static Rgba FromHsv(float hue, float saturation, float value)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(int offset)
        {
            // Each offset shifts the same wave round the six sectors of hue. At hue 0 red has
            // sector 5, so the minimum is -1, clamps to 0 and leaves the full value; green (3) and
            // blue (1) both clamp to 1 and drop to value * (1 - saturation).
            var sector = Maths.Repeat(offset + hue * 6, 6);
            return value - value * saturation * Maths.Clamp01(MathF.Min(sector, 4 - sector));
        }
    }

    public readonly (float Hue, float Saturation, float Value) ToHsv()
    {
        var max = MathF.Max(R, MathF.Max(G, B));
        var spread = max - MathF.Min(R, MathF.Min(G, B));
        // Grey has no hue and takes 0, which also avoids dividing by zero. Near red the sector can
        // be negative: (1, 0, 0.5) gives -0.5, which Repeat brings round to a hue of about 0.917.
        var sector =
            spread == 0 ? 0
            : max == R ? (G - B) / spread
            : max == G ? 2 + (B - R) / spread
            : 4 + (R - G) / spread;
        return (Maths.Repeat(sector / 6, 1), Maths.DivideOrZero(spread, max), max);
    }

    public readonly (byte R, byte G, byte B, byte A) ToBytes() => (Byte(R), Byte(G), Byte(B), Byte(A));

    /// <summary>"#RRGGBB", without the alpha.</summary>
    public readonly string ToHex() => "#" + Convert.ToHexString([Byte(R), Byte(G), Byte(B)]);

    public readonly Rgba WithAlpha(float alpha) => new(R, G, B, alpha);

    public static Rgba Lerp(Rgba a, Rgba b, float t) => LerpUnclamped(a, b, Maths.Clamp01(t));

    public static Rgba LerpUnclamped(Rgba a, Rgba b, float t) => a * (1 - t) + b * t;

    public static Rgba operator +(Rgba a, Rgba b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    public static Rgba operator -(Rgba a, Rgba b) => new(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A);

    public static Rgba operator *(Rgba a, Rgba b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Scales alpha too, as Lerp needs for its weights; use WithAlpha afterwards to keep the
    /// opacity.
    /// </summary>
    public static Rgba operator *(Rgba a, float k) => new(a.R * k, a.G * k, a.B * k, a.A * k);

    public override readonly string ToString() => ToHex() + Convert.ToHexString([Byte(A)]);

    /// <summary>
    /// The cast cuts off the fraction, so adding a half rounds to nearest: 0.5 gives 128. Clamping
    /// first keeps a tint above 1 at 255.
    /// </summary>
    private static byte Byte(float channel) => (byte)(Maths.Clamp01(channel) * 255 + 0.5f);
}
