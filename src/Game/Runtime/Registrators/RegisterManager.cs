namespace Marrowvale.Game.Runtime;

/// <summary>The island's one node that carries all registrators, through which objects find each other.</summary>
public class RegisterManager : AdvancedBehaviour_Old
{
    public static RegisterManager Instance = null!;

    // Objects register while they are created, which may be before this is.
    public RegisterManager() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>The loaded island's registrator of a kind; null when there is no island.</summary>
    public static T? Find<T>()
        where T : Component => Instance == null ? null : Instance.Get<T>();
}
