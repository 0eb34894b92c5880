namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Marks an island whose stones hide worms; its depth is that of their holes.</summary>
public class StonesLayer : AdvancedBehaviour_Old
{
    public static StonesLayer Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
