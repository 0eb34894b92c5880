using System.Text;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The enciphered file through which the publisher's apps on one older Android device share a signed-in account.
/// </summary>
public sealed class BrindleAndroidAppsGroup : ComponentInterface<BrindleAndroidAppsGroup>
{
    private const string Folder = "/brindle";
    private const string FileInRoot = Folder + "/appsgroup.h";

    /// <summary>From this level on, Android no longer lets apps share files.</summary>
    private const int FirstLevelWithoutSharing = 29;

    private string deserializeJson = "";
    private string externalStoragePath = "";

    // The shell may ask in the frame in which it created this component.
    private string Root => externalStoragePath == "" ? GetAndroidExternalStoragePath() : externalStoragePath;

    private static bool HasPassPhrase => SdkSecrets.SharedPassPhrase != "";

    public static List<string> GetAndroidInternalFilesDir()
    {
        string[] candidates = ["/mnt/sdcard", "/sdcard", "/storage/sdcard0", "/storage/sdcard1"];
        return Device.IsAndroid ? [.. candidates.Where(Directory.Exists)] : [];
    }

    public override void OnFirstFrame()
    {
        if (!Device.IsAndroid)
        {
            return;
        }

        externalStoragePath = GetAndroidExternalStoragePath();
        EngineLog.Info($"Shared folder exists: {IsDirectoryExist()}; shared file exists: {IsFileExist()}");
        if (IsFileExist())
        {
            DeserializeAppsGroup();
        }
    }

    public string GetAndroidExternalStoragePath()
    {
        var root = "";
        Attempt(() => root = Device.IsAndroid ? Device.StorageRoot : "");
        return root;
    }

    public int GetAndroidSDKLevel() => Device.AndroidLevel;

    public bool IsAppsGroupValid() =>
        Device.IsAndroid && GetAndroidSDKLevel() < FirstLevelWithoutSharing && HasPassPhrase;

    public bool IsDirectoryExist() => Root != "" && Directory.Exists(Root + Folder);

    public bool IsFileExist() => Root != "" && File.Exists(Root + FileInRoot);

    public void DeserializeAppsGroup() => Attempt(() => Decipher(), "DeserializeAppsGroup  ");

    /// <summary>
    /// The file's content as it is now, since another app may write at any time; null when it cannot be read.
    /// </summary>
    public AppsGroupDO? AndroidAppsGroup()
    {
        AppsGroupDO? shared = null;
        Attempt(() => shared = Decipher() ? RecordJson.Read<AppsGroupDO>(deserializeJson) : null);
        return shared;
    }

    public string UserEmailFromAppsGroup() => SharedOr(shared => shared.email, UserEmailFromPrefs);

    public string UserPasswordFromAppsGroup() => SharedOr(shared => shared.password, UserPasswordFromPrefs);

    public string UserAuthTokenFromAppsGroup() => SharedOr(shared => shared.authToken, UserAuthTokenFromPrefs);

    public string UserRefTokenFromAppsGroup() => SharedOr(shared => shared.refreshToken, UserRefTokenFromPrefs);

    public string SavedGameNameOnAppsGroupFolder() => SharedOr(shared => shared.gameName, () => "");

    public bool IsUserSignedOut() => !Device.IsAndroid || AndroidAppsGroup() is { signout: true };

    public string UserEmailFromPrefs() => Device.IsAndroid ? StoredSettings.Learning.GetText(Constants.EmailID) : "";

    public string UserPasswordFromPrefs() => CredentialOnAndroid(Constants.Passkey);

    public string UserAuthTokenFromPrefs() => CredentialOnAndroid(Constants.Auth_token);

    public string UserRefTokenFromPrefs() => CredentialOnAndroid(Constants.Refresh_token);

    public bool CheckForEmailID() => StoredSettings.Learning.GetText(Constants.EmailID) != "";

    public bool CheckForPassword() => CredentialStore.Read(Constants.Passkey) != "";

    public bool CheckForAuthToken() => CredentialStore.Read(Constants.Auth_token) != "";

    public bool CheckForRefreshToken() => CredentialStore.Read(Constants.Refresh_token) != "";

    /// <summary>
    /// Replaces the file, making its folder when needed. Does nothing where the file cannot be shared.
    /// </summary>
    public void CreateDirectory(object bodyObject)
    {
        if (IsAppsGroupValid() && Root != "")
        {
            Attempt(() =>
            {
                Directory.CreateDirectory(Root + Folder);
                Write(Root, RecordJson.Write(bodyObject));
            });
        }
    }

    /// <summary>Replaces the file in a folder that is already there, whatever the Android level.</summary>
    public void WriteDataOnFolder(object bodyObject)
    {
        var root = GetAndroidExternalStoragePath();
        if (HasPassPhrase && root != "")
        {
            Attempt(() => Write(root, deserializeJson = RecordJson.Write(bodyObject)));
        }
    }

    /// <summary>Deletes the file; its folder stays.</summary>
    public void DeleteAppsGroupFolder()
    {
        if (Device.IsAndroid && IsFileExist())
        {
            Attempt(() => File.Delete(Root + FileInRoot), "DeleteAppsGroupFolder:: ");
        }
    }

    public bool CheckPermissions() =>
        !Device.IsAndroid || BrindlePermissionManager.IsPermissionGranted(BrindlePermissions.WriteExternalStorage);

    public bool IsPermissionDeniedAndDontAskAgain() =>
        !Device.IsAndroid || StoredSettings.Learning.GetInt(SdkKeys.PermissionRefused) == 1;

    public void ResetDeniedAndDontAskPermission() => StoredSettings.Learning.SetInt(SdkKeys.PermissionRefused, 0);

    public void RequestPermissions(
        Action<string> GrantedPermission,
        Action<string> DeniedPermission,
        Action<string> DeniedPermissionAndDontAskAgain
    )
    {
        var callback = new BrindlePermissionCallback(
            _ => Answer(GrantedPermission, "Granted permisiion"),
            _ => Answer(DeniedPermission, "Denied permisiion"),
            _ =>
            {
                StoredSettings.Learning.SetInt(SdkKeys.PermissionRefused, 1);
                Answer(DeniedPermissionAndDontAskAgain, "DeniedPermissionAndDontAskAgain permisiion");
            }
        );
        BrindlePermissionManager.RequestPermission(BrindlePermissions.WriteExternalStorage, callback);
    }

    private static void Answer(Action<string> callback, string text)
    {
        EngineLog.Info(text);
        callback(text);
    }

    private static string CredentialOnAndroid(string key) => Device.IsAndroid ? CredentialStore.Read(key) : "";

    private static void Write(string root, string json)
    {
        var enciphered = BrindleStringCipher.Encrypt(json, SdkSecrets.SharedPassPhrase);
        AtomicFile.Write(root + FileInRoot, Encoding.ASCII.GetBytes(enciphered));
        EngineLog.Info("data written succesfully");
    }

    /// <summary>Sharing is a convenience: whatever goes wrong with it, the game goes on with its own account.</summary>
    private static void Attempt(Action step, string logHeading = "")
    {
        try
        {
            step();
        }
        catch (System.Text.Json.JsonException)
        {
            // The reader's message may quote the deciphered text.
            EngineLog.Info(logHeading + "The shared file holds no account record.");
        }
        catch (Exception failure)
        {
            EngineLog.Info(logHeading + failure.Message);
        }
    }

    private bool Decipher()
    {
        if (!HasPassPhrase || Root == "")
        {
            return false;
        }

        deserializeJson = BrindleStringCipher.Decrypt(File.ReadAllText(Root + FileInRoot), SdkSecrets.SharedPassPhrase);
        return true;
    }

    private string SharedOr(Func<AppsGroupDO, string?> value, Func<string> fallback)
    {
        if (!Device.IsAndroid)
        {
            return "";
        }

        return AndroidAppsGroup() is { } shared ? value(shared) ?? "" : fallback();
    }
}

/// <summary>What is read from the account file that the publisher's apps share.</summary>
public sealed class AppsGroupDO
{
    public string? email;
    public string? password;
    public string? refreshToken;
    public string? authToken;
    public string? gameName;
    public bool signout;
}

/// <summary>Checks and asks for Android permissions through the publisher's plug-in.</summary>
public static class BrindlePermissionManager
{
    private static object? m_Activity;
    private static BrindlePermissions? m_PermissionService;

    /// <summary>The screen over which a phone would ask. A desktop has none, so it is only a token.</summary>
    public static object GetActivity() => m_Activity ??= new object();

    public static BrindlePermissions GetPermissionsService() => m_PermissionService ??= new BrindlePermissions();

    public static bool IsPermissionGranted(string permissionName) =>
        GetPermissionsService().IsPermissionGranted(GetActivity(), permissionName);

    public static void RequestPermission(string permissionName, BrindlePermissionCallback callback) =>
        RequestPermission([permissionName], callback);

    public static void RequestPermission(string[] permissionNames, BrindlePermissionCallback callback) =>
        GetPermissionsService().RequestPermissionAsync(GetActivity(), permissionNames, callback);
}

/// <summary>What this game writes to the account file that the publisher's apps share.</summary>
public sealed class BrindleAndroidAppsGroupBody
{
    public string? email;
    public string? password;
    public string? refreshToken;
    public string? authToken;
    public string? gameName;
    public string? lastTimeUpdated;
    public bool signout;
}
