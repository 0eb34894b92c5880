/*
 * Colour goes through the mesh view's own material, and Begin passes the target colour on to
 * Towards.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Changes the colour of the object's vector picture.</summary>
public class TweenSVGColor : TweenColour
{
    public override Rgba Colour
    {
        // Without a MeshView this reads white and the setter does nothing.
        get => Get<MeshView>()?.OwnMaterial.Colour ?? Rgba.White;
        set => Get<MeshView>()?.OwnMaterial.Colour = value;
    }

    public static TweenSVGColor Begin(Node go, float duration, Rgba color, float? delay = null) =>
        Towards<TweenSVGColor>(go, duration, color, delay: delay);
}
