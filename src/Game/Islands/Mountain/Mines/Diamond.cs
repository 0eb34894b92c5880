namespace Marrowvale.Game.Islands.Mountain.Mines;

/// <summary>A gem from the mine, in one of six colours.</summary>
public class Diamond : InteractableObject
{
    public DiamondColors m_DiamondColor;

    public enum DiamondColors
    {
        Purple,
        Green,
        Yellow,
        Red,
        Blue,
        Turq,
    }

    public DiamondColors GetColor() => m_DiamondColor;
}
