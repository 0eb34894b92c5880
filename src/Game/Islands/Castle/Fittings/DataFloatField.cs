namespace Marrowvale.Game.Islands.Castle;

/// <summary>One authored number.</summary>
public class DataFloatField : Asset
{
    public float m_Float;
}
