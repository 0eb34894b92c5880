/*
 * Points the drawable's own material at the sprite's texture and narrows its coordinates to the
 * sprite's area of that texture.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Lets the line or mesh on its node show one sprite.</summary>
public class Convert_Sprite_MaterialWithOffset : Component
{
    public Sprite m_Sprite = null!;
    public bool m_FlipY;

    public override void OnFirstFrame() => Convert();

    public void Convert()
    {
        if (Get<Drawable>()?.OwnMaterial is { } material)
        {
            var area = m_Sprite.UvRect;
            material.Texture = m_Sprite.Texture;
            // When flipped, coordinate 0 starts at the top edge, and the negative height below
            // runs down from it.
            material.TextureOffset = new(area.Left, m_FlipY ? area.Top : area.Bottom);
            material.TextureScale = new(area.Width, m_FlipY ? -area.Height : area.Height);
        }
    }
}
