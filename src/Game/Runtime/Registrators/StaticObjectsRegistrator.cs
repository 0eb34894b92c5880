namespace Marrowvale.Game.Runtime.Registrators;

/// <summary>The island's fixed props that have a state.</summary>
public class StaticObjectsRegistrator : ObjectsRegistratorBase<StaticObject>;
