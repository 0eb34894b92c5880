namespace Marrowvale.Game.WorldMap;

/// <summary>Names a world and the place at which its ship is entered.</summary>
public class LevelSelection : AdvancedBehaviour_Old
{
    public static LevelSelection Instance = null!;

    public Node? m_LevelSelect;
    public string m_World = "";
    public int m_ShipFloor;
    public float m_ShipX;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public int GetShipFloor() => m_ShipFloor;

    public float GetShipX() => m_ShipX;
}
