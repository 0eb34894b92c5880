namespace Tumbocraft.Services.Utils;

/// <summary>Packs a colour into one number, 0xAARRGGBB, which is how saves hold colours.</summary>
public static class ColorConverter
{
    public static uint Convert(Rgba color) =>
        Convert((ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A)));

    public static uint Convert((byte R, byte G, byte B, byte A) color) =>
        (uint)(color.A << 24 | color.R << 16 | color.G << 8 | color.B);

    public static Rgba Convert(uint packed) =>
        Rgba.FromBytes((byte)(packed >> 16), (byte)(packed >> 8), (byte)packed, (byte)(packed >> 24));

    /// <summary>The nearest colour with eight bits to a channel, as vertices have.</summary>
    public static Rgba ToEightBits(this Rgba color) => Convert(Convert(color));

    private static byte ToByte(float channel) => (byte)Maths.RoundToInt(Maths.Clamp01(channel) * 255);
}
