namespace Marrowvale.Game.Runtime;

/// <summary>Authoring: keeps a snapshot of the whole island in the store.</summary>
public class EditorRegistrySaveModule : FullSaveModule
{
    public override void Save()
    {
        SaveUnder(SaveKeys.FullSave);
        Log.Debug("Save full to registry");
    }
}
