using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>The learning layer's stored settings, and the keys that several of its screens share.</summary>
public static class BrindlePlayerPrefs
{
    public const string FIRST_TIME_APP_OPEN = nameof(FIRST_TIME_APP_OPEN);
    public const string FIRST_TIME_APP_HOME_SCREEN = nameof(FIRST_TIME_APP_HOME_SCREEN);

    /// <summary>Present once the interests chosen in onboarding have been sent.</summary>
    public const string POST_INTEREST = nameof(POST_INTEREST);
    public const string ALREADY = nameof(ALREADY);
    public const string DONE = nameof(DONE);
    public const string ANDROID_SESSION_COUNT = nameof(ANDROID_SESSION_COUNT);

    /// <summary>Present once the store review need never be offered again.</summary>
    public const string ANDROID_REVIEW_DONE = nameof(ANDROID_REVIEW_DONE);

    /// <summary>Not 0 once the install attribution has been reported.</summary>
    public const string ASA_DATA = nameof(ASA_DATA);

    /// <summary>The step of the home screen's tutorial; 10 is finished.</summary>
    public const string TutIndex = nameof(TutIndex);

    /// <summary>Requests for compulsory questions since the last run.</summary>
    public const string COM_FREQ = nameof(COM_FREQ);

    private static SettingsStore Store => StoredSettings.Learning;

    public static bool HasKey(string key) =>
        CredentialStore.IsCredential(key) ? CredentialStore.Read(key) != "" : Store.Has(key);

    /// <summary>A token or pass key goes to the protected store, where the client looks for it.</summary>
    public static void SavePrefs(string key, string? value)
    {
        Action<string, string?> write = CredentialStore.IsCredential(key) ? CredentialStore.Write : Store.SetText;
        write(key, value);
    }

    public static void SavePrefs(string key, int value) => Store.SetInt(key, value);

    public static void SavePrefs(string key, float value) => Store.SetFloat(key, value);

    public static string GetStringPrefs(string key) =>
        CredentialStore.IsCredential(key) ? CredentialStore.Read(key) : Store.GetText(key);

    public static int GetIntPrefs(string key) => Store.GetInt(key);

    public static float GetFloatPrefs(string key) => Store.GetFloat(key);

    public static void DeleteKey(string key)
    {
        Action<string> delete = CredentialStore.IsCredential(key) ? CredentialStore.Delete : Store.Delete;
        delete(key);
    }

    public static void DeleteKey(string[] keys) => Array.ForEach(keys, DeleteKey);

    /// <summary>
    /// Forgets everything that the learning layer has stored, credentials included. The game's settings stay.
    /// </summary>
    public static void DeleteAll()
    {
        Store.DeleteAll();
        TokenManager.Instance.ForgetCredentials();
    }
}
