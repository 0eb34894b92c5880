namespace Marrowvale.Game.WorldMap;

/// <summary>The parts of a ship that it has on one floor.</summary>
public class ShipRepositionerEntity : Component
{
    public int m_Index;
    public Node[] m_Transforms = [];
}
