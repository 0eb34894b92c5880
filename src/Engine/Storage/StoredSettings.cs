namespace Marrowvale.Engine.Storage;

/// <summary>The key-value stores. Each half of the game has its own, so that signing out cannot erase the other's.</summary>
public static class StoredSettings
{
    private const float AutosaveSeconds = 5;

    private static float _sinceAutosave;

    public static SettingsStore Game { get; } = new("settings-game.json");

    public static SettingsStore Learning { get; } = new("settings-learning.json");

    /// <summary>Tokens and pass keys: enciphered at rest, and written as soon as they change.</summary>
    public static SettingsStore Credentials { get; } = new ProtectedStore("credentials.dat");

    internal static void Step(float realSeconds)
    {
        _sinceAutosave += realSeconds;
        if (_sinceAutosave >= AutosaveSeconds)
        {
            SaveAll();
        }
    }

    internal static void SaveAll()
    {
        _sinceAutosave = 0;
        Game.Save();
        Learning.Save();
        BackgroundFiles.Settle();
    }
}
