namespace Marrowvale.Game.Foundation;

/// <summary>Changes the main colour of the object's own material, as a hotplate starts to glow.</summary>
public class TweenMaterialColor : TweenColour
{
    public override Rgba Colour
    {
        get => Get<Drawable>()?.OwnMaterial.Colour ?? Rgba.Black;
        set => Get<Drawable>()?.OwnMaterial.Colour = value;
    }

    public static TweenMaterialColor Begin(Node go, float duration, Rgba color, float? delay = null) =>
        Towards<TweenMaterialColor>(go, duration, color, delay: delay);

    /// <summary>The curve is not used: the change is always even.</summary>
    public static TweenMaterialColor Begin(
        Node go,
        float duration,
        Rgba colorFrom,
        Rgba colorTo,
        Curve? curve,
        OnFinished? del
    ) => Towards<TweenMaterialColor>(go, duration, colorTo, colorFrom, finished: del);
}
