namespace Marrowvale.Game.Runtime;

/// <summary>The manager that goes with <see cref="AutoDestroyComponent"/>; it has no behaviour.</summary>
public class AutoDestroyObjectsManager : AdvancedBehaviourOldWithInit;
