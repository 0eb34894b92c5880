namespace Marrowvale.Game.Foundation;

/// <summary>The wavering glow of a lamp or a candle.</summary>
public class SpriteAlphaFlickering : SinFlickeringBase
{
    public SpriteView m_Sprite = null!;

    public override void Flush(float f)
    {
        m_Sprite.Tint = m_Sprite.Tint.WithAlpha(f);
        m_Sprite.Enabled = f > 0;
    }
}
