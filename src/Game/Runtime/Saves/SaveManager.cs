namespace Marrowvale.Game.Runtime;

/// <summary>Marks the scene that saving belongs to; the work is done by <see cref="SinglePlayerRoutine"/>.</summary>
public class SaveManager : AdvancedBehaviour_Old
{
    public static SaveManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
