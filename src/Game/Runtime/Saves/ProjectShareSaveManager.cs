namespace Marrowvale.Game.Runtime;

/// <summary>Points at the ship's deck: what stands there travels between the islands.</summary>
public class ProjectShareSaveManager : ProjectShareManagerBase
{
    public static ProjectShareSaveManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
