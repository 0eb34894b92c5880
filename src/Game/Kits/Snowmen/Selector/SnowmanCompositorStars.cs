namespace Marrowvale.Game.Kits;

/// <summary>A row of stars for the snowman station.</summary>
public class SnowmanCompositorStars : Component
{
    public SnowmanCompositorStar[] m_Stars = [];
    public int prevCount;
}
