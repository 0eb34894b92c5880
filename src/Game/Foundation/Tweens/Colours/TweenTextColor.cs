/*
 * Colour joins an image and a label on one node, and both Begin overloads hand their colours and
 * callback to Towards.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Changes the colour of the object's GUI text and GUI image.</summary>
public class TweenTextColor : TweenColour
{
    public override Rgba Colour
    {
        // The image is asked first, so its colour hides a differing label colour; with neither,
        // this reads white.
        get => Get<UiImage>()?.Colour ?? Get<UiLabel>()?.Colour ?? Rgba.White;
        set
        {
            Get<UiLabel>()?.Colour = value;
            Get<UiImage>()?.Colour = value;
        }
    }

    public static TweenTextColor Begin(Node go, float duration, Rgba colorTo, OnFinished? action = null) =>
        Towards<TweenTextColor>(go, duration, colorTo, finished: action);

    public static TweenTextColor Begin(Node go, float duration, Rgba colorFrom, Rgba colorTo, OnFinished? action) =>
        Towards<TweenTextColor>(go, duration, colorTo, colorFrom, finished: action);
}
