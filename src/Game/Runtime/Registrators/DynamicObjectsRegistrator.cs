namespace Marrowvale.Game.Runtime;

/// <summary>The island's movable objects: what a save lists and a load re-creates.</summary>
public class DynamicObjectsRegistrator : ObjectsRegistratorBase<DynamicObject>;
