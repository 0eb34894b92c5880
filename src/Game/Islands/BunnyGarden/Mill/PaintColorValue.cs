namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The colour of the paint that the mill grinds from a thing.</summary>
public class PaintColorValue : Component
{
    public Rgba m_PaintColor;

    public Rgba GetPaintColor() => m_PaintColor;
}
