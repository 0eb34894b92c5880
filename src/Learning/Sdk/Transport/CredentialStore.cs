namespace Marrowvale.Learning.Sdk;

/// <summary>Keeps the auth token, the refresh token and the pass key between runs, enciphered.</summary>
public static class CredentialStore
{
    private static string[] Keys => [Constants.Auth_token, Constants.Refresh_token, Constants.Passkey];

    public static bool IsCredential(string key) => Keys.Contains(key);

    /// <summary>
    /// Empty when never stored. A value that an older version left in the plain settings is moved first.
    /// </summary>
    public static string Read(string key)
    {
        if (StoredSettings.Learning.Has(key))
        {
            Write(key, StoredSettings.Credentials.GetText(key, fallback: StoredSettings.Learning.GetText(key)));
        }

        return StoredSettings.Credentials.GetText(key);
    }

    public static void Write(string key, string? value)
    {
        StoredSettings.Credentials.SetText(key, value);
        DeletePlainCopy(key);
    }

    public static void Delete(string key)
    {
        StoredSettings.Credentials.Delete(key);
        DeletePlainCopy(key);
    }

    internal static void Clear() => Array.ForEach(Keys, Delete);

    private static void DeletePlainCopy(string key)
    {
        if (StoredSettings.Learning.Has(key))
        {
            StoredSettings.Learning.Delete(key);
            StoredSettings.Learning.Save();
        }
    }
}
