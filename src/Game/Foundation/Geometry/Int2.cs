namespace Tumbocraft.Services.Utils;

/// <summary>A pair of whole numbers: the column and row of a grid cell.</summary>
public record struct Int2(int x, int y)
{
    public static Int2 negativeOne => new(-1, -1);
    public static Int2 zero => new(0, 0);
    public static Int2 maxValue => new(int.MaxValue, int.MaxValue);
}
