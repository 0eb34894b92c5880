/*
 * Turns account actions into WebCalls and leaves sending them and reading the answers to the
 * caller. Methods that take a ready body go through Endpoints, with authorization added where a
 * token is passed; the others fill a table field by field and go through LegacyPost with a
 * versioned path. The class also answers whether an account is remembered, from the stored id, and
 * creates the user record once an id is known.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>Builds the requests that register an account, sign in to it and change it.</summary>
public sealed class UserManager : AManager<UserManager>
{
    /// <summary>
    /// Not cached, so a change of device language shows in the next request. Names outside the
    /// table fall back to "en".
    /// </summary>
    private static string SystemLanguage => Constants.GetLanguage(Device.LanguageName);

    public WebCall CreateUser(object body) => Endpoints.Register.Request(body);

    public WebCall UserLogIn(object body) => Endpoints.Login.Request(body);

    public WebCall GenerateOTP(object body) => Endpoints.GenerateCode.Request(body);

    public WebCall VerifyOTP(object body) => Endpoints.VerifyCode.Request(body);

    public WebCall UserLangChange(object body, string auth) => Endpoints.UserLanguage.Authorized(auth).Request(body);

    public WebCall UserPassChange(object body, string auth, string refreshToken) =>
        Endpoints.ChangePassword.Authorized(auth).WithHeader(TokenManager.refresh_token, refreshToken).Request(body);

    public WebCall GetUserProfile(string auth) => Endpoints.Profile.Authorized(auth).Request();

    /// <summary>
    /// Unlike the overload below, this one saves nothing itself: it parses the json and passes the
    /// record to the callback.
    /// </summary>
    public void SaveUser(string json, Action<User40> parsed) => BrindleJsonHelper.Lenient(json, parsed);

    public WebCall CreateUser(
        string email,
        string password,
        string sdkVersion,
        string locale,
        bool termsConfirmed,
        string language,
        Dictionary<string, string>? deeplinkInfo
    )
    {
        JsonTable body = new()
        {
            ["email"] = email,
            ["password"] = password,
            ["SDKVersion"] = sdkVersion,
            ["locale"] = locale,
            ["termsConfirmed"] = termsConfirmed ? 1 : 0,
            ["language"] = language,
        };
        // The key is added only for a non-null dictionary, so a registration without a deep link
        // has no "deeplink" entry rather than a null one.
        if (deeplinkInfo != null)
        {
            body["deeplink"] = deeplinkInfo;
        }

        return LegacyPost(Versioned("user/create"), body);
    }

    public WebCall Login(string email, string password, bool skipsignup, string userIdFromSkip) =>
        LegacyPost(
            Versioned("user/login"),
            new()
            {
                ["email"] = email,
                ["password"] = password,
                ["language"] = SystemLanguage,
                ["skip"] = skipsignup ? 1 : 0,
                ["oldUserId"] = userIdFromSkip,
            }
        );

    /// <summary>
    /// Reads email, password and id from the user, so they must be set beforehand. The language
    /// comes from the device and not from user.Language.
    /// </summary>
    public WebCall UpdateUser(User user, string locale, bool termsConfirmed) =>
        LegacyPost(
            Versioned("user/updateuser"),
            new()
            {
                ["email"] = user.Email,
                ["password"] = user.Password,
                ["language"] = SystemLanguage,
                ["id"] = user.id,
                ["locale"] = locale,
                ["termsConfirmed"] = termsConfirmed ? 1 : 0,
            }
        );

    /// <summary>
    /// The body starts as a typed DTO and is converted, because LegacyPost is given a table.
    /// </summary>
    public WebCall SendResetPasswordEmail(string email) =>
        LegacyPost(
            Versioned("user/requestReset"),
            helper.ToHashtable(new ResetPasswordDTO { email = email, language = SystemLanguage })
        );

    public WebCall RequestGoogleCode(string deviceId, string game) =>
        LegacyPost(Versioned("google/requestPlusAuth"), new() { ["deviceId"] = deviceId, ["game"] = game });

    public WebCall LoginGoogle(string deviceId) =>
        LegacyPost(Versioned("google/login"), new() { ["deviceId"] = deviceId, ["language"] = SystemLanguage });

    /// <summary>
    /// Looks only at the stored id, so true does not mean that GetCurrentUser has a record to
    /// return.
    /// </summary>
    public bool HasCurrentUser() => StoredSettings.Learning.GetText(SdkKeys.UserId) != "";

    /// <summary>Always null: no account record is kept on the device.</summary>
    public User? GetCurrentUser() => null;

    public void ClearExistingUser() { }

    /// <summary>
    /// The id must come from the service's answer or another known account; none is generated here.
    /// The isAnonymous flag becomes SkippedRegistration or Registered.
    /// </summary>
    public User SaveUser(string id, string email, string password, bool isAnonymous, string deviceLanguage)
    {
        var user = new User
        {
            id = id,
            Email = email,
            Password = password,
            Language = deviceLanguage,
            anonymous = isAnonymous ? User.RegistrationStatus.SkippedRegistration : User.RegistrationStatus.Registered,
        };
        Save(user, updateexisting: false);
        return user;
    }
}
