/*
 * Keeps a colour and gives it to the particles beneath each splash that the base class makes.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Water whose splashes have its colour.</summary>
public class GroundSubLayerColor : GroundSubLayer
{
    public Rgba m_Color;

    public void SetColor(Rgba c) => m_Color = c;

    public override Node? DoEffects(Node objectTransform, Vec3 colliderPosition)
    {
        // Without a splash there is nothing to tint, and the caller gets the null.
        if (base.DoEffects(objectTransform, colliderPosition) is not { } splash)
        {
            return null;
        }
        AdvancedBehaviour_Old.StaticRunChilds<ParticleWidthWithColor>(splash, drops => drops.SetColor(m_Color));
        return splash;
    }
}
