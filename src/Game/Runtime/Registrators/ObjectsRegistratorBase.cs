namespace Marrowvale.Game.Runtime;

/// <summary>A table of the island's objects by their ids.</summary>
public abstract class ObjectsRegistratorBase<T> : RegisterManagerModuleBase<T>
    where T : ObjectBase
{
    public bool Register(T o) => Register(o.GetId(), o);

    /// <summary>Leaves a namesake's entry alone: that object would otherwise drop out of the saves.</summary>
    public bool Unregister(T o) => ReferenceEquals(GetObjectByKey(o.GetId()), o) && Unregister(o.GetId());
}
