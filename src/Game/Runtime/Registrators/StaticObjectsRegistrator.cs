namespace Marrowvale.Game.Runtime;

/// <summary>The island's fixed props that have a state.</summary>
public class StaticObjectsRegistrator : ObjectsRegistratorBase<StaticObject>;
