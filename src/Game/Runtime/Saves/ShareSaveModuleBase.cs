/*
 * Collects a holder's objects into one shared document and notes which it took. Save builds the
 * document through inherited steps that call back into the overrides here for each object, then
 * stores it under the given key. The two sets are complete only after Save; SinglePlayerRoutine
 * then passes them to ReleaseSaveModule.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Saves objects that belong to no one island, and remembers which so that the island can leave them out.</summary>
public class ShareSaveModuleBase(string fileName) : SaveModuleBase
{
    private readonly string m_FileName = fileName;
    /// <summary>
    /// Nothing empties these sets, so each save needs a new module; a reused one would still claim
    /// objects from the time before.
    /// </summary>
    private readonly HashSet<DynamicObject> m_SavedDynamicObjects = [];
    private readonly HashSet<StaticObject> m_SavedStaticObjects = [];

    public HashSet<DynamicObject> GetSavedDynamicObjects() => m_SavedDynamicObjects;

    public HashSet<StaticObject> GetSavedStaticObjects() => m_SavedStaticObjects;

    public override void Save() => SaveUnder(m_FileName);

    public override string BuilSaveJson()
    {
        var data = BeginDocument();
        BuildSaveDataForDynamic(data, GetDynamicObjects());
        BuildSaveDataForStatics(data, GetStaticObjects());
        return RecordJson.Write(data);
    }

    /// <summary>
    /// Null means that the objects could not be listed, and the stored document is then kept; an
    /// empty array still lets the new one replace it. A subclass must override both lists, or its
    /// document is never stored.
    /// </summary>
    protected virtual DynamicObject[]? GetDynamicObjects() => null;

    protected virtual StaticObject[]? GetStaticObjects() => null;

    protected override DynamicObjectSaveData? SaveDynamicObject(DynamicObject o)
    {
        m_SavedDynamicObjects.Add(o);
        return base.SaveDynamicObject(o);
    }

    protected override ObjectsStatesSaveData? SaveStaticObject(StaticObject o)
    {
        // Noted first, because the base returns null for an object without states, and the island
        // skips that one too.
        m_SavedStaticObjects.Add(o);
        return base.SaveStaticObject(o);
    }

    /// <summary>The holder, or null with a record that it is missing.</summary>
    protected T? Present<T>(T? holder)
        where T : ProjectShareManagerBase
    {
        if (!holder.Exists())
        {
            ThrowException($"{typeof(T).Name} not found");
        }

        return holder.OrNull();
    }
}

/// <summary>Saves what travels between the islands.</summary>
public class ProjectShareSaveModule() : ShareSaveModuleBase(SaveKeys.ProjectShare)
{
    protected override DynamicObject[]? GetDynamicObjects() =>
        Present(ProjectShareSaveManager.Instance)?.GetDynamicObjects().Where(thing => thing.IsSaved).ToArray();

    protected override StaticObject[]? GetStaticObjects() =>
        Present(ProjectShareSaveManager.Instance)?.GetStaticObjects();
}

/// <summary>Saves the sticker book.</summary>
public class StickerBookShareSaveModule() : ShareSaveModuleBase(SaveKeys.StickersShare)
{
    protected override DynamicObject[]? GetDynamicObjects() =>
        Present(StickerBookShareManager.Instance)?.GetDynamicObjects();

    protected override StaticObject[]? GetStaticObjects() =>
        Present(StickerBookShareManager.Instance)?.GetStaticObjects();
}
