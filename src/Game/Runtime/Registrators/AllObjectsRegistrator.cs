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
