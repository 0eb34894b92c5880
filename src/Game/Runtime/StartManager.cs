/*
 * Compares the stored application version with the running one on the first frame, and sets one of
 * two flags if it is absent or different. Until that frame both flags are false.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Notices a first run and an update, and after an update drops the saves that the game has outgrown.</summary>
public class StartManager : AdvancedBehaviour_Old
{
    private const string VersionKey = "ApplicationVersion";

    public static StartManager Instance = null!;

    private bool m_FirstTime;
    private bool m_NewVersion;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFirstFrame()
    {
        var stored = StoredSettings.Game.GetText(VersionKey);
        if (stored == "")
        {
            m_FirstTime = true;
            EngineLog.Info("first time started");
        }
        else if (stored != Launch.Version)
        {
            m_NewVersion = true;
            EngineLog.Info("new version started");
            // A changed application version alone deletes nothing: saves go only if one of them
            // carries another format version.
            SaveLoadRoutineBase.ResetSavesByVersion(App.Instance.SaveFileVersion);
        }

        // Stored after the reset, so a reset that throws is tried again at the next start.
        StoredSettings.Game.SetText(VersionKey, Launch.Version);
        StoredSettings.Game.Save();
    }

    public bool IsFirstTime() => m_FirstTime;

    public bool IsNewVersion() => m_NewVersion;
}
