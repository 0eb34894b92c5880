namespace Marrowvale.Game.Runtime.Registrators;

/// <summary>The island's movable objects: what a save lists and a load re-creates.</summary>
public class DynamicObjectsRegistrator : ObjectsRegistratorBase<DynamicObject>;
