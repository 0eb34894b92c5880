namespace Marrowvale.Engine.Numerics;

/// <summary>Colours that blend into one another from 0 to 1. It never changes, so it can be shared.</summary>
public sealed class Gradient(params (float At, Rgba Color)[] stops) : IShared
{
    private readonly (float At, Rgba Color)[] _stops = [.. stops.OrderBy(stop => stop.At)];

    /// <summary>The colours at equal distances.</summary>
    public static Gradient Even(params Rgba[] colours) =>
        new([.. colours.Select((colour, i) => (Maths.DivideOrZero(i, colours.Length - 1), colour))]);

    public Rgba Evaluate(float at)
    {
        for (var i = 1; i < _stops.Length; i++)
        {
            var a = _stops[i - 1];
            var b = _stops[i];
            if (at < b.At)
            {
                return Rgba.Lerp(a.Color, b.Color, Maths.InverseLerp(a.At, b.At, at));
            }
        }
        return _stops.Length == 0 ? Rgba.White : _stops[^1].Color;
    }
}
