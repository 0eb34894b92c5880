using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

// The record through which the publisher's apps on an older phone share one signed-in family.
public sealed partial class SdkGameManager
{
    private bool CanWriteRecord => Device.IsAndroid && IsAppsGroupFolderValid() && CheckForStoragePermission();

    public bool IsAppsGroupFolderValid() => Read(sdk => sdk.IsAppsGroupValid(), false);

    public bool CheckForStoragePermission() => Read(sdk => sdk.IsPermissionGranted(), false);

    /// <summary>The token that every request of the learning screens sends.</summary>
    public string GetAuthTokenFromAppsGroup() =>
        IsAppsGroupFolderValid() ? ReadText(sdk => sdk.GetAuthFromAppsGroup()) : GetAuthorizationToken();

    public string GetRefreshTokenFromAppsGroup() =>
        IsAppsGroupFolderValid() ? ReadText(sdk => sdk.GetRefreshFromAppsGroup()) : GetRefreshToken();

    public string GetEmailFromAppsGroup() => ReadText(sdk => sdk.GetEmailFromAppsGroup());

    public string GetPasswordFromAppsGroup() => ReadText(sdk => sdk.GetPassFromAppsGroup());

    public bool AndroidUserSignedOut() => !Device.IsAndroid || Read(sdk => sdk.IsUserSignedOut(), true);

    public void SaveDataOnAndroidAppsGroupFolder() => WriteRecord(UserEmailID(), UserPassWord(), signedOut: false);

    public void SaveValueInAppGroupsFolder() => SaveDataOnAndroidAppsGroupFolder();

    public void SaveAndroidAppsGroupData(string emailID, string passKey = "") =>
        WriteRecord(emailID, passKey, signedOut: false);

    /// <summary>Signs the family out: of all the apps if they share the record, else of this one.</summary>
    public void RemoveDataFromAppsGroupFolder()
    {
        if (CanWriteRecord)
        {
            WriteRecord(UserEmailID(), UserPassWord(), signedOut: true);
        }
        else
        {
            BrindlePlayerPrefs.DeleteAll();
        }
    }

    // Other platforms keep their shared record through these; here there is nothing to do.
    public void SaveUpdatedTokens() { }

    public void SaveEmailPassword(string email, string password) { }

    public void SaveEmail(string email) { }

    public void SaveAttributionData(string data, int type) { }

    public void RemoveAttributionData() { }

    public void RemoveAllFromAppGroupsFolder() { }

    public void SaveiOSDummyID() { }

    public void GetValue() { }

    public void SetAppsGroupExistence() { }

    private void WriteRecord(string email, string password, bool signedOut)
    {
        if (!CanWriteRecord)
        {
            return;
        }

        Facade.WriteDataOnAppsGroupFolder(
            new BrindleAndroidAppsGroupBody
            {
                email = email,
                password = password,
                refreshToken = GetRefreshToken(),
                authToken = GetAuthorizationToken(),
                gameName = GetGameName(),
                lastTimeUpdated = Clock.Now.AsText(),
                signout = signedOut,
            }
        );
    }
}
