namespace Marrowvale.Game.Runtime;

/// <summary>Owns the store that all saves go to.</summary>
public class RegistryManager : AdvancedBehaviourOldWithInit
{
    public static RegistryManager Instance = null!;

    // Made at once, because the version check may run before this component's first frame.
    private readonly RegistryTypeBase m_Registry = new PersistentRegistryType();

    public RegistryTypeBase Registry => m_Registry;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
