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

/// <summary>Brings along what the child took on the ship.</summary>
public class ProjectShareLoadModule() : ShareLoadModuleBase(SaveKeys.ProjectShare)
{
    protected override Node? FindShore(Vec3 lastSeen) =>
        ProjectShareSaveManager.Instance.OrNull()?.m_DestinationTransform;

    // It was last seen on another island.
    protected override void Land(Node castaway)
    {
        castaway.LocalPosition = Vec3.Up;
        base.Land(castaway);
    }
}

/// <summary>Fills the sticker book.</summary>
public class StickerBookShareLoadModule() : ShareLoadModuleBase(SaveKeys.StickersShare)
{
    protected override Node? FindShore(Vec3 lastSeen) =>
        StickerBookShareManager.Instance.OrNull()?.m_DestinationTransform;

    protected override void Land(Node castaway) { }
}
