namespace Marrowvale.Learning.Sdk;

// The account file that the publisher's apps share, and the storage permission that it needs.
public sealed partial class BrindleDLLManager
{
    public bool IsAppsGroupValid() => AppsGroup.IsAppsGroupValid();

    public void WriteDataOnAppsGroupFolder(object record) => AppsGroup.CreateDirectory(record);

    public string GetEmailFromAppsGroup() => ReadShared(group => group.UserEmailFromAppsGroup());

    public string GetPassFromAppsGroup() => ReadShared(group => group.UserPasswordFromAppsGroup());

    public string GetAuthFromAppsGroup() => ReadShared(group => group.UserAuthTokenFromAppsGroup());

    public string GetRefreshFromAppsGroup() => ReadShared(group => group.UserRefTokenFromAppsGroup());

    public void DeleteAppsGroupFolder() => AppsGroup.DeleteAppsGroupFolder();

    public bool IsAppsgroupDirectoryExist() => AppsGroup.IsDirectoryExist();

    public bool IsAppsgroupFileExist() => AppsGroup.IsFileExist();

    public bool IsUserSignedOut() => AppsGroup.IsUserSignedOut();

    public bool IsPermissionGranted() => AppsGroup.CheckPermissions();

    public bool IsPermissionDeniedAndDontAskAgain() => AppsGroup.IsPermissionDeniedAndDontAskAgain();

    public void ResetDeniedAndDontAskPermission() => AppsGroup.ResetDeniedAndDontAskPermission();

    public void RequestPermissions(
        Action<string> GrantedPermission,
        Action<string> DeniedPermission,
        Action<string> DeniedPermissionAndDontAskAgain
    ) => AppsGroup.RequestPermissions(GrantedPermission, DeniedPermission, DeniedPermissionAndDontAskAgain);

    private static string ReadShared(Func<BrindleAndroidAppsGroup, string> read)
    {
        try
        {
            return Device.IsAndroid ? read(AppsGroup) : "";
        }
        catch (Exception failure)
        {
            EngineLog.Info(failure.Message);
            return "";
        }
    }
}
