namespace Marrowvale.Game.Runtime.Saves.Reading;

/// <summary>Adds shared objects to an island that is already loaded, leaving its props and camera alone.</summary>
public class ShareLoadModuleBase(string fileName) : LoadModuleBase
{
    private readonly string m_FileName = fileName;

    public override LoadResult Load() => Load(Store.Load(m_FileName));

    public override void Load(SaveData data) => LoadDynamicObjects(data);

    /// <summary>An object that the island has too is moved, not doubled.</summary>
    protected override Node? GetObjectSource(DynamicObjectSaveData entry) =>
        FindObject(entry.Id) ?? base.GetObjectSource(entry);
}
