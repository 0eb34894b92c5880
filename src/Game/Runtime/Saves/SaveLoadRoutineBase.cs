using System.Text.Json;
using Marrowvale.Game.Features;

namespace Marrowvale.Game.Runtime;

/// <summary>What happens around every save and load, and the tools for clearing saves and islands.</summary>
public class SaveLoadRoutineBase
{
    private const string UnnamedVersion = "0";

    protected static RegistryTypeBase Store => RegistryManager.Instance.Registry;

    public virtual void Load() { }

    public virtual void Save() { }

    public static bool HasSaves() => SaveKeys.AllIslandKeys().Any(Store.Exist);

    /// <summary>Forgets every island and what was on the ship; the sticker book stays.</summary>
    public static void ResetSaves()
    {
        foreach (var key in SaveKeys.AllIslandKeys())
        {
            Store.Remove(key);
        }
    }

    /// <summary>After an update: resets the saves if any was written in another format.</summary>
    public static void ResetSavesByVersion(string version)
    {
        var other = SaveKeys
            .AllIslandKeys()
            .Select(StoredVersion)
            .FirstOrDefault(stored => stored is not null && stored != version);
        if (other is not null)
        {
            EngineLog.Info($"{other} vs {version}");
            ResetSaves();
        }
    }

    /// <summary>Empties the loaded island of its movable objects and lets go of their templates.</summary>
    public static void CleanWorld()
    {
        new LoadModuleBase().DestroyDynamicObjects();
        TemplatesManager.Instance.Clear();
        FreeUpMemory();
    }

    public static void FreeUpMemory() => Misc.FreeUpMemory();

    protected static void PreLoad()
    {
        FloorsManager.Instance.OrNull()?.EnableAllFloors(true);
        CharacterSelection.Instance.OrNull()?.PreAction();
        TellAll(part => part.PreLoad(), evenDoomed: false);
    }

    protected virtual void PostLoad()
    {
        FreeUpMemory();
        TellAll(part => part.PostLoad(), evenDoomed: false);
        CharacterSelection.Instance.OrNull()?.PostAction(saving: false);
    }

    protected static void PreSave()
    {
        // The book comes first: closed, neither it nor its stickers are among the active objects.
        var book = StickerBook.Instance.OrNull();
        Guard.Run(book, part => part?.PreSave());
        FloorsManager.Instance.EnableAllFloors(true);
        CharacterSelection.Instance.PreAction();
        TellAll(part => (part == book ? null : part)?.PreSave(), evenDoomed: true);
    }

    protected virtual void PostSave()
    {
        CharacterSelection.Instance.PostAction(saving: true);
        TellAll(part => part.PostSave(), evenDoomed: true);
        FloorsManager.Instance.EnableSingleFloor(CameraControll.Instance.Floorer.GetCurrentFloor());
    }

    /// <summary>One part that fails must not cost the child the rest of the island.</summary>
    /// <param name="evenDoomed">False for a load, which must not wake what was cleaned away just before it.</param>
    private static void TellAll(Action<InteractableObject> hook, bool evenDoomed)
    {
        foreach (var part in Stage.FindAll<InteractableObject>())
        {
            if (part != null && (evenDoomed || !part.IsDoomed))
            {
                Guard.Run(part, hook);
            }
        }
    }

    /// <returns>Null when nothing readable is stored.</returns>
    private static string? StoredVersion(string key)
    {
        try
        {
            return Store.Load(key) is { Length: > 0 } text
                ? RecordJson.Read<SaveVersionData>(text).Version is { Length: > 0 } version
                    ? version
                    : UnnamedVersion
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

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
