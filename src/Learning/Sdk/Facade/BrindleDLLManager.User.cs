using System.Globalization;

namespace Marrowvale.Learning.Sdk;

// The signed-in account and the languages on offer.
public sealed partial class BrindleDLLManager
{
    public int GetUserID() => user?.Id ?? 0;

    public string GetUserEmailID() =>
        user?.Email is { Length: > 0 } email ? email : StoredSettings.Learning.GetText(Constants.EmailID);

    public string UserIDPrefs() => StoredSettings.Learning.GetText(SdkKeys.UserId);

    public string UserLanguage() => user?.Language ?? "";

    public string UserOnBoardingCollectionId() => user?.OnBoardingCollectionId ?? "";

    public string UserCreated() => user?.CreateDate.ToLocalTime().ToString(CultureInfo.InvariantCulture) ?? "";

    public DateTime UserCreatedDateTime() => user?.CreateDate ?? default;

    public string UserEmailVerification() => string.IsNullOrEmpty(user?.EmailVerification) ? "0" : "1";

    public string UserEmailAccessCode() => user?.EmailAccessCode ?? "";

    public bool HasUserSignedUp() => user != null || UserIDPrefs() != "";

    /// <summary>Forgets the cached account at sign-out. The stored credentials are the caller's to clear.</summary>
    public void SetUserServiceToNull()
    {
        headerResponse = null;
        user = null;
        allPlayers = null;
        currentPlayer = null;
        currentSubtopicId = null;
    }

    public List<int> GetAllFlagIDS() => Each(langFlagObject, flag => flag.ID);

    public string GetFlagURL(int id) => Flag(id)?.flagURL ?? "";

    public string GetFlagURL(string code) => Flag(code)?.flagURL ?? "";

    public string GetFlagLangCode(int id) => Flag(id)?.Code ?? "";

    public string GetFlagLangName(int id) => Flag(id)?.Language ?? "";

    public bool GetFlagIsActive(int id) => Flag(id)?.IsActive == 1;

    public int GetFlagVersion(int id) => Flag(id)?.Version ?? 0;

    public int GetFlagVersion(string code) => Flag(code)?.Version ?? 0;

    private LanguageFlag? Flag(int id) => langFlagObject?.Find(flag => flag.ID == id);

    private LanguageFlag? Flag(string code) => langFlagObject?.Find(flag => flag.Code == code);
}
