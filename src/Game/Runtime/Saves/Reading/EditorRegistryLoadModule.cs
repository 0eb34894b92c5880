namespace Marrowvale.Game.Runtime;

/// <summary>Authoring: loads the snapshot that an <see cref="EditorRegistrySaveModule"/> stored.</summary>
public class EditorRegistryLoadModule : FullLoadModule
{
    public override LoadResult Load() => Load(Store.Load(SaveKeys.FullSave));
}
