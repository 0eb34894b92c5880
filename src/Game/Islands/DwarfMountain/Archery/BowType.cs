namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Marks a bow; one of fire or ice passes its element on to the arrow.</summary>
public class BowType : Component
{
    public ArrowElementType m_BowElement;

    public ArrowElementType GetBowType() => m_BowElement;
}
