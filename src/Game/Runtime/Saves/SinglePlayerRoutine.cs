namespace Marrowvale.Game.Runtime;

/// <summary>Saves and loads one island together with the ship's cargo and the sticker book.</summary>
public class SinglePlayerRoutine(string world) : SaveLoadRoutineBase
{
    private readonly string m_World = App.TruncateIfNeededName(world);

    public override void Save()
    {
        if (m_World.Length == 0 || FloorsManager.Instance == null || CameraControll.Instance == null)
        {
            return;
        }

        try
        {
            Log.Info("PreSave Starts");
            PreSave();
            try
            {
                // A save moves things between the documents, so each of them needs the others of its time.
                Store.SaveTogether(SaveDocuments);
            }
            finally
            {
                Log.Info("PostSave Starts");
                PostSave();
                Log.Info("PostSave End");
            }
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Target", $"Saving {m_World}");
        }
    }

    public override void Load()
    {
        try
        {
            PreLoad();
            LoadDocuments();
            PostLoad();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
            StartAfresh();
        }
    }

    private void SaveDocuments()
    {
        Log.Info("PreSave Ends. Collect StickerBook Save Information");
        var stickers = new StickerBookShareSaveModule();
        stickers.Save();

        Log.Info("Done. Collect project shared save information");
        var cargo = new ProjectShareSaveModule();
        cargo.Save();

        Log.Info("Save information collected. Save it.");
        var island = new ReleaseSaveModule(m_World);
        island.SetSkipDynamicObjects([.. stickers.GetSavedDynamicObjects(), .. cargo.GetSavedDynamicObjects()]);
        island.SetSkipStaticObjects([.. stickers.GetSavedStaticObjects(), .. cargo.GetSavedStaticObjects()]);
        island.Save();
    }

    /// <summary>Each document stands or falls alone, so that one bad file never costs a good one.</summary>
    private void LoadDocuments()
    {
        if (!App.Instance.PlayMode)
        {
            LoadDefaultState();
            return;
        }

        var island = LoadOrKeep(new ReleaseLoadModule(m_World), SaveKeys.Island(m_World));
        if (island == LoadResult.Error)
        {
            CleanWorld();
        }

        if (island != LoadResult.JsonLoaded)
        {
            LoadDefaultState();
        }

        LoadOrKeep(new ProjectShareLoadModule(), SaveKeys.ProjectShare);
        LoadStickers();
    }

    /// <summary>The last resort. Nobody knows which document was at fault, and the next save replaces both.</summary>
    private void StartAfresh()
    {
        Store.KeepOld(SaveKeys.Island(m_World));
        Store.KeepOld(SaveKeys.ProjectShare);
        CleanWorld();
        PreLoad();
        LoadDefaultState();
        LoadStickers();
        PostLoad();
    }

    private void LoadDefaultState() => new DefaultLoadModule(m_World).Load();

    private static void LoadStickers() => LoadOrKeep(new StickerBookShareLoadModule(), SaveKeys.StickersShare);

    private static LoadResult LoadOrKeep(LoadModuleBase module, string key)
    {
        var result = module.Load();
        if (result == LoadResult.Error)
        {
            Store.KeepOld(key);
        }

        return result;
    }
}
