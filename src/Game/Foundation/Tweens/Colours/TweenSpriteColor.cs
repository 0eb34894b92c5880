/*
 * Colour maps to the sprite view's tint, and Begin passes the target on to Towards.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Changes the tint of the object's sprite.</summary>
public class TweenSpriteColor : TweenColour
{
    public override Rgba Colour
    {
        // Without a SpriteView this reads white.
        get => Get<SpriteView>()?.Tint ?? Rgba.White;
        set => Get<SpriteView>()?.Tint = value;
    }

    public static TweenSpriteColor Begin(Node go, float duration, Rgba color) =>
        Towards<TweenSpriteColor>(go, duration, color);
}
