namespace Marrowvale.Game.Runtime;

/// <summary>Adds shared objects to an island that is already loaded, leaving its props and camera alone.</summary>
public class ShareLoadModuleBase(string fileName) : LoadModuleBase
{
    private readonly string m_FileName = fileName;

    public override LoadResult Load() => Load(Store.Load(m_FileName));

    public override void Load(SaveData data) => LoadDynamicObjects(data);

    /// <summary>An object that the island has too is moved, not doubled.</summary>
    protected override Node? GetObjectSource(DynamicObjectSaveData entry)
    {
        if (FindObject(entry.Id) is not { } namesake)
        {
            return base.GetObjectSource(entry);
        }

        // Whatever has it would otherwise draw it back later, by the place that it remembers.
        AdvancedBehaviour_Old.StaticRun<DynamicObject>(namesake, SceneObjectHelper.ReleaseSM);
        AdvancedBehaviour_Old.StaticRun<BehaviourModelBase>(namesake, state => state.CreatePlacementModel(""));
        return namesake;
    }
}
