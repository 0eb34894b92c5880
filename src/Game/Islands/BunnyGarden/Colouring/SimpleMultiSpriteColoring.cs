namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Shows an object's paint on its sprites.</summary>
public class SimpleMultiSpriteColoring : SimpleMultiColoring
{
    public SpriteView?[] m_SpritesToColor = [];

    public override void SetColor(Rgba c) => m_SpritesToColor.TintSprites(m_Color = c);
}
