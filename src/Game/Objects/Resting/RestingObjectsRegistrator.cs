namespace Marrowvale.Game.Objects;

/// <summary>The things that lie at rest on one kind of ground.</summary>
public abstract class RestingObjectsRegistrator : RegisterManagerModuleBase<Node>
{
    public void Register(Node t) => Register(t.HashKey(), t);

    public void Unregister(Node t) => Unregister(t.HashKey());
}

/// <summary>Marks the hub of the snake dragon's lair.</summary>
public class SnakeDragonLairGroundMarker : Component;

/// <summary>The hoard: whatever lies in the snake dragon's lair.</summary>
public class SnakeDragonLairRegistrator : RestingObjectsRegistrator;

/// <summary>Marks the hub of an area in which the snake dragon looks for things.</summary>
public class SnakeDragonMarker : Component;
