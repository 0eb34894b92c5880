namespace Marrowvale.Game.Kits;

/// <summary>The zones in which built ships may hover, one for each floor.</summary>
public class ConstructableShipRoot : AdvancedBehaviour_Old
{
    public static ConstructableShipRoot Instance = null!;

    public PhysicsCapsule[] m_Limiters = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public PhysicsCapsule GetLimiter(int floor) => m_Limiters[floor];
}
