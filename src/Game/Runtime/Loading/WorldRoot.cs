namespace Marrowvale.Game.Runtime;

/// <summary>Marks the root of the loaded island.</summary>
public class WorldRoot : AdvancedBehaviour_Old
{
    public static WorldRoot Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
