namespace Marrowvale.Game.Runtime;

/// <summary>Finds any object by id, fixed or movable; it keeps no table of its own.</summary>
public class AllObjectsRegistrator : RegisterManagerModuleBase<ObjectBase>
{
    public override ObjectBase? GetObjectByKey(string? key) =>
        (ObjectBase?)Get<StaticObjectsRegistrator>()?.GetObjectByKey(key)
        ?? Get<DynamicObjectsRegistrator>()?.GetObjectByKey(key);

    public override ObjectBase[] GetObjectsArrayCopy() =>
        [
            .. Get<DynamicObjectsRegistrator>()?.GetObjectsArrayCopy() ?? [],
            .. Get<StaticObjectsRegistrator>()?.GetObjectsArrayCopy() ?? [],
        ];
}

/// <summary>A table of the island's objects by their ids.</summary>
public abstract class ObjectsRegistratorBase<T> : RegisterManagerModuleBase<T>
    where T : ObjectBase
{
    public bool Register(T o) => Register(o.GetId(), o);

    /// <summary>Leaves a namesake's entry alone: that object would otherwise drop out of the saves.</summary>
    public bool Unregister(T o) => ReferenceEquals(GetObjectByKey(o.GetId()), o) && Unregister(o.GetId());
}

/// <summary>The island's fixed props that have a state.</summary>
public class StaticObjectsRegistrator : ObjectsRegistratorBase<StaticObject>;

/// <summary>The island's movable objects: what a save lists and a load re-creates.</summary>
public class DynamicObjectsRegistrator : ObjectsRegistratorBase<DynamicObject>;

/// <summary>A table of characters by their ids.</summary>
public class CharacterRegistratorBase : RegisterManagerModuleBase<CharacterBase>
{
    public virtual bool Register(CharacterBase character) => Register(character.Name, character);

    public virtual bool Unregister(CharacterBase character) => Unregister(character.Name);
}

/// <summary>The characters that are out in the world, and not in the tray.</summary>
public class InGameCharactersRegistrator : CharacterRegistratorBase
{
    /// <summary>Nobody signs out when destroyed, so a successor with the same id takes the entry over.</summary>
    public override bool Register(CharacterBase character)
    {
        if (GetObjectByKey(character.Name) is { } known && known != character && (known == null || known.Node.IsDoomed))
        {
            Unregister(character);
        }

        return base.Register(character);
    }
}
