/*
 * Blends a texture offset and writes it to either the shared or the object's own material.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Slides the texture of the object's material.</summary>
public class TweenUVOffset : TweenBetween<Vec2>
{
    public bool m_UseShared;

    protected override void OnUpdate(float factor, bool isFinished)
    {
        // Null without a Drawable, which skips the write.
        var material = m_UseShared ? Get<Drawable>()?.Material : Get<Drawable>()?.OwnMaterial;
        material?.TextureOffset = Vec2.Lerp(from, to, factor);
    }
}
