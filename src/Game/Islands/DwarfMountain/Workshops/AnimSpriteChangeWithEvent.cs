namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Lets a clip's events swap a picture.</summary>
public class AnimSpriteChangeWithEvent : Component
{
    public Sprite[] m_AnimSprites = [];
    public SpriteView m_SpriteRender = null!;

    public void ChangeSprite(int n) => m_SpriteRender.Sprite = m_AnimSprites[n];
}
