/*
 * Prepares account requests and runs the older register, update and password-reset flows as
 * coroutines. The methods that return a WebCall pass a ready body to UserManager and leave sending
 * and reading the answer to the caller. The coroutines check their input and the connection, yield
 * the request, then report through callbacks. UserManager builds the requests and the user record,
 * while UserInterface decides the order of steps and what is remembered. Both rely on the account
 * id in StoredSettings.Learning, which RememberAccount writes and HasCurrentUser reads.
 * Registration and update store their results only after the service has accepted them, and call
 * the success callback last.
 */
using OnFailure = System.Action<string, System.Collections.Generic.Dictionary<string, string>>;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The client's account area: prepares the requests about the account, and runs the legacy account routines.
/// </summary>
public sealed partial class UserInterface : ComponentInterface<UserInterface>
{
    private static UserManager Manager => UserManager.Instance;

    /// <summary>
    /// Returns the prepared call as it is: unlike RegisterUser, nothing here waits for the answer
    /// or remembers the account.
    /// </summary>
    public WebCall CreateUser(object body) => Manager.CreateUser(body);

    public WebCall UserLogIn(object body) => Manager.UserLogIn(body);

    public WebCall GenerateOTP(object body) => Manager.GenerateOTP(body);

    public WebCall VerifyOTP(object body) => Manager.VerifyOTP(body);

    public WebCall UserLangChange(object body, string auth) => Manager.UserLangChange(body, auth);

    public WebCall UserPassChange(object body, string auth, string refreshToken) =>
        Manager.UserPassChange(body, auth, refreshToken);

    public WebCall GetUserProfile(string auth) => Manager.GetUserProfile(auth);

    /// <summary>
    /// Sends no request. The json is parsed and the record goes to the callback; this class keeps
    /// no copy.
    /// </summary>
    public void SaveUserData(string json, Action<User40> parsed) => Manager.SaveUser(json, parsed);

    public User? GetUser() => Manager.GetCurrentUser();

    /// <summary>
    /// Goes by the stored account id, so it can be true while GetUser returns null.
    /// </summary>
    public bool HasUser() => Manager.HasCurrentUser();

    /// <summary>
    /// The facade's answer wins whenever an instance exists; the stored id is consulted only
    /// without one.
    /// </summary>
    public bool HasSignedUp() =>
        BrindleDLLManager.GetInstance is { } facade ? facade.HasUserSignedUp() : Manager.HasCurrentUser();

    /// <summary>Does nothing: registering and signing in record the acceptance.</summary>
    public void AcceptTerms() { }

    /// <summary>
    /// Calling RegisterUser merely creates the iterator. Its checks and its request run as
    /// StartRoutine steps through it, so the outcome arrives through the callbacks and not from
    /// this call.
    /// </summary>
    public void RegisterNewUser(
        string email,
        string password,
        string sdkVersion,
        string locale,
        bool termsConfirmed,
        string language,
        Action<string> OnInfo,
        OnFailure OnError,
        Action CreateUserSuccess,
        Dictionary<string, string>? deeplinkInfo
    ) =>
        StartRoutine(
            RegisterUser(
                email,
                password,
                sdkVersion,
                locale,
                termsConfirmed,
                language,
                OnInfo,
                OnError,
                CreateUserSuccess,
                deeplinkInfo
            )
        );

    public IEnumerator RegisterUser(
        string email,
        string password,
        string sdkVersion,
        string locale,
        bool termsConfirmed,
        string language,
        Action<string> OnInfo,
        OnFailure OnError,
        Action CreateUserSuccess,
        Dictionary<string, string>? deeplinkInfo
    )
    {
        // The || stops at the first check that fails, so missing details are reported without
        // looking at the connection, and no request is built in either case.
        if (LacksDetails(email, password, OnInfo) || LegacyAnswer.IsOffline(OnInfo))
        {
            yield break;
        }

        var request = Manager.CreateUser(email, password, sdkVersion, locale, termsConfirmed, language, deeplinkInfo);
        // The routine resumes here once the call has finished; the answer must not be read before
        // that.
        yield return request;
        request.LogAnswer();
        // Success takes both a good answer and a usable id. An answer whose id is missing or empty
        // goes down the failure path, because the id is what the saved record and the remembered
        // account are keyed on.
        if (!request.Succeeded() || request.Table().Text("id") is not { Length: > 0 } id)
        {
            // OnError is handed over only while CheckConnection is true; otherwise null takes its
            // place and OnInfo is the only callback passed.
            request.ReportFailure("RegisterUser, response error.", OnInfo, CheckConnection() ? OnError : null);
            yield break;
        }

        // The record and the id are stored before CreateUserSuccess runs, so HasUser already
        // answers true inside that callback.
        Manager.SaveUser(id, email, password, isAnonymous: false, language);
        RememberAccount(id);
        BrindleLog.write("User registered, id is " + id, BrindleLogType.Debug);
        CreateUserSuccess();
    }

    public void SignupUpdate(
        string email,
        string password,
        string locale,
        bool termsConfirmed,
        Action<string> OnInfo,
        OnFailure OnError,
        Action UpdateUserSuccess
    ) => StartRoutine(UpdateUser(email, password, locale, termsConfirmed, OnInfo, OnError, UpdateUserSuccess));

    /// <summary>Turns an account whose sign-up was skipped into a registered one.</summary>
    public IEnumerator UpdateUser(
        string email,
        string password,
        string locale,
        bool termsConfirmed,
        Action<string> OnInfo,
        OnFailure OnError,
        Action UpdateUserSuccess
    )
    {
        if (LacksDetails(email, password, OnInfo) || LegacyAnswer.IsOffline(OnInfo))
        {
            yield break;
        }

        if (Manager.GetCurrentUser() is not { } user)
        {
            // No request has been made at this point, so the error details are built from null.
            OnError("UpdateUser error", LegacyAnswer.Details(request: null));
            yield break;
        }

        // The new values must be on the user before SendUpdate, since the request body is read
        // from this object. They stay on it if the request fails, but Save is reached only on
        // success.
        user.anonymous = User.RegistrationStatus.Registered;
        user.Email = email;
        user.Password = password;
        yield return SendUpdate(user, locale, termsConfirmed, OnInfo, OnError, UpdateUserSuccess);
    }

    /// <summary>
    /// Changes no stored setting or record; its whole result is the one message or error it
    /// reports.
    /// </summary>
    public IEnumerator ResetPassword(
        string emailResetText,
        Action<string> OnInfo,
        OnFailure OnError,
        Action<string> ResetPasswordSuccess
    )
    {
        BrindleLog.write("ResetPassword called", BrindleLogType.Debug);
        if (string.IsNullOrEmpty(emailResetText))
        {
            OnInfo("Email field cannot be empty");
            yield break;
        }

        if (LegacyAnswer.IsOffline(OnInfo))
        {
            yield break;
        }

        var request = Manager.SendResetPasswordEmail(emailResetText);
        yield return request;
        if (request.Succeeded())
        {
            ResetPasswordSuccess("Please check your email");
            yield break;
        }

        // Affects only the wording of the report. Case is ignored, so "Request Timed Out" counts
        // as a timeout, and both wordings go through the same ReportFailure call.
        var timedOut = request.Error.Contains("timed out", StringComparison.OrdinalIgnoreCase);
        request.ReportFailure(
            timedOut ? "ResetPassword, timed out." : "ResetPassword, response error.",
            OnInfo,
            OnError
        );
    }

    /// <exception cref="FormatException">The grade is not a whole number; nothing is stored then.</exception>
    public void AddExistingPlayer(
        string playerId,
        string userId,
        string nickname,
        string avatarname,
        int avatarindex,
        string gender,
        string grade,
        string subtopicID,
        string subject,
        int level
    )
    {
        // The player is built in full before anything is stored, so a grade such as "two" throws
        // while neither Save nor RememberAccount has run. The subject is compared exactly: "prog"
        // gives Programming, while "Prog" or "preschool" gives Math.
        var player = new Player
        {
            id = playerId,
            UserId = userId,
            Nickname = nickname,
            avatarName = avatarname,
            avatarIndex = avatarindex,
            Gender = Gender.GetGenderType(gender),
            Grade = grade.ToWholeNumber(),
            subtopicId = subtopicID,
            Subject = subject == "prog" ? Subject.SubjectType.Programming : Subject.SubjectType.Math,
            Level = level,
        };
        PlayerManager.Instance.Save(player, updateexisting: false);
        // Makes userId the remembered account and marks the terms as accepted, just as a
        // registration does.
        RememberAccount(userId);
    }

    /// <summary>
    /// The sending half of an update, for a user whose new values the caller has already set. A
    /// failed answer ends it before anything is stored.
    /// </summary>
    internal static IEnumerator SendUpdate(
        User user,
        string locale,
        bool termsConfirmed,
        Action<string> onInfo,
        OnFailure onError,
        Action onSuccess
    )
    {
        var request = Manager.UpdateUser(user, locale, termsConfirmed);
        yield return request;
        request.LogAnswer();
        if (!request.Succeeded())
        {
            request.ReportFailure("UpdateUser, response error.", onInfo, onError);
            yield break;
        }

        // Saves with updateexisting true, where a new registration passes false. The callback
        // comes after both writes, so it sees the terms flag already set.
        Manager.Save(user, updateexisting: true);
        RememberTermsAccepted();
        onSuccess();
    }

    /// <summary>
    /// True means the caller must stop, and onInfo has then been told why. Only null and empty text
    /// count as missing: a password of one space passes.
    /// </summary>
    private static bool LacksDetails(string email, string password, Action<string> onInfo)
    {
        if (!string.IsNullOrEmpty(email) && !string.IsNullOrEmpty(password))
        {
            return false;
        }

        onInfo("Email or password not set");
        return true;
    }

    /// <summary>
    /// Sets the id first because the Save inside RememberTermsAccepted then covers both values; in
    /// the other order the id would be set after that Save.
    /// </summary>
    private static void RememberAccount(string userId)
    {
        StoredSettings.Learning.SetText(SdkKeys.UserId, userId);
        RememberTermsAccepted();
    }

    private static void RememberTermsAccepted()
    {
        StoredSettings.Learning.SetInt(SdkKeys.TermsAccepted, 1);
        StoredSettings.Learning.Save();
    }
}

/// <summary>Builds the requests that register an account, sign in to it and change it.</summary>
public sealed class UserManager : AManager<UserManager>
{
    /// <summary>
    /// Worked out afresh on each read: a device language of "German" gives "de", and a name missing
    /// from the table gives "en".
    /// </summary>
    private static string SystemLanguage => Constants.GetLanguage(Device.LanguageName);

    public WebCall CreateUser(object body) => Endpoints.Register.Request(body);

    public WebCall UserLogIn(object body) => Endpoints.Login.Request(body);

    public WebCall GenerateOTP(object body) => Endpoints.GenerateCode.Request(body);

    public WebCall VerifyOTP(object body) => Endpoints.VerifyCode.Request(body);

    public WebCall UserLangChange(object body, string auth) => Endpoints.UserLanguage.Authorized(auth).Request(body);

    /// <summary>
    /// Takes two tokens: auth goes in through Authorized, and the refresh token travels in a header
    /// of its own.
    /// </summary>
    public WebCall UserPassChange(object body, string auth, string refreshToken) =>
        Endpoints.ChangePassword.Authorized(auth).WithHeader(TokenManager.refresh_token, refreshToken).Request(body);

    public WebCall GetUserProfile(string auth) => Endpoints.Profile.Authorized(auth).Request();

    public void SaveUser(string json, Action<User40> parsed) => BrindleJsonHelper.Lenient(json, parsed);

    /// <summary>
    /// Sends the language the caller chose, whereas Login and UpdateUser send the device's.
    /// </summary>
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
        // Null leaves the "deeplink" key out of the body altogether; an empty dictionary is still
        // sent.
        if (deeplinkInfo != null)
        {
            body["deeplink"] = deeplinkInfo;
        }

        return LegacyPost(Versioned("user/create"), body);
    }

    /// <summary>
    /// The skip flag travels as 1 or 0, and oldUserId is put in the body whichever it is.
    /// </summary>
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

    public WebCall SendResetPasswordEmail(string email) =>
        LegacyPost(
            Versioned("user/requestReset"),
            helper.ToHashtable(new ResetPasswordDTO { email = email, language = SystemLanguage })
        );

    public WebCall RequestGoogleCode(string deviceId, string game) =>
        LegacyPost(Versioned("google/requestPlusAuth"), new() { ["deviceId"] = deviceId, ["game"] = game });

    public WebCall LoginGoogle(string deviceId) =>
        LegacyPost(Versioned("google/login"), new() { ["deviceId"] = deviceId, ["language"] = SystemLanguage });

    public bool HasCurrentUser() => StoredSettings.Learning.GetText(SdkKeys.UserId) != "";

    /// <summary>Always null: no account record is kept on the device.</summary>
    public User? GetCurrentUser() => null;

    public void ClearExistingUser() { }

    /// <summary>
    /// Builds the record, saves it as a new one and returns the same object, so the caller holds
    /// what was passed to Save.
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
