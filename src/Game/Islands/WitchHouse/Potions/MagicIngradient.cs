namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The parts of a potion's recipe.</summary>
public enum MagicIngradientType
{
    Color = 0,
    Type = 1,
    Head = 2,
    Ears = 3,
    Wings = 4,
    Tail = 5,
}

/// <summary>An ingredient, which sets one part of the recipe when it is dropped into the brewing glass.</summary>
public class MagicIngradient : Component
{
    public MagicIngradientType m_Type;
    public int m_Value;

    public MagicIngradientType GetMagicType() => m_Type;

    public int GetMagicValue() => m_Value;
}
