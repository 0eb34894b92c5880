namespace Marrowvale.Game.Objects;

/// <summary>The things that lie at rest on one kind of ground.</summary>
public abstract class RestingObjectsRegistrator : RegisterManagerModuleBase<Node>
{
    public void Register(Node t) => Register(t.HashKey(), t);

    public void Unregister(Node t) => Unregister(t.HashKey());
}
