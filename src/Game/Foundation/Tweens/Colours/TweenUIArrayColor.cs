/*
 * Lets the inherited colour tween drive a whole array of images through one Colour value.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Changes the colour of several GUI images together.</summary>
public class TweenUIArrayColor : TweenColour
{
    public UiImage?[] mImage = [null];

    public override Rgba Colour
    {
        // The first slot speaks for the array; an empty array or empty first slot reads as black.
        get => mImage.FirstOrDefault()?.Colour ?? Rgba.Black;
        set
        {
            foreach (var image in mImage)
            {
                image?.Colour = value;
            }
        }
    }

    public static TweenUIArrayColor Begin(Node go, float duration, Rgba color) =>
        Towards<TweenUIArrayColor>(go, duration, color);
}
