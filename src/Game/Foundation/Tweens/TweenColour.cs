namespace Marrowvale.Game.Foundation;

/// <summary>A tween of one colour. Without its target component it does nothing.</summary>
public abstract class TweenColour : TweenBetween<Rgba>
{
    protected TweenColour() => from = to = Rgba.White;

    /// <summary>The colour that the target shows now.</summary>
    public abstract Rgba Colour { get; set; }

    /// <summary>Starts from the present colour unless another is given.</summary>
    protected static T Towards<T>(
        Node go,
        float duration,
        Rgba to,
        Rgba? from = null,
        float? delay = null,
        OnFinished? finished = null
    )
        where T : TweenColour, new()
    {
        var tween = Begin<T>(go, duration);
        tween.from = from ?? tween.Colour;
        tween.to = to;
        tween.delay = delay ?? tween.delay;
        tween.onFinished = finished;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) => Colour = Rgba.Lerp(from, to, factor);

    /// <summary>The nearest colour with 8 bits to a channel.</summary>
    internal static Rgba InBytes(Rgba colour)
    {
        var (r, g, b, a) = colour.ToBytes();
        return Rgba.FromBytes(r, g, b, a);
    }
}
