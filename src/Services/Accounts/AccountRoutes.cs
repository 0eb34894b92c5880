/*
 * Maps the account requests to handlers that check the input, call the stores and build the
 * answer. A visitor becomes a family by registering, by password or pass key, or by a mailed code;
 * all three end in SignedIn, which puts the new credentials in the headers and the account in the
 * body. The family handlers get a Session and reach the account through it. Input that fails a
 * check leaves as a thrown Refusal, so the lines after a check can rely on it.
 */
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Accounts;

/// <summary>Signing up, signing in and looking after the account.</summary>
internal sealed class AccountRoutes(UserStore users, Sessions sessions, OneTimeCodes codes, GuessLimit guesses)
{
    private const int ShortestPassword = 6;
    private const int LongestPassword = 15;

    public void AddTo(Router router)
    {
        router.Visitor($"POST {UserService}/register", Register);
        router.Visitor($"POST {UserService}/login", SignInByPassword);
        router.Visitor($"POST {UserService}/login/generate_otp", SendCode);
        router.Visitor($"POST {UserService}/login/verify_otp", SignInByCode);
        // A reset is the same handler as a sign-in code, so this request changes no password by
        // itself.
        router.Visitor($"PUT {UserService}/password/reset", SendCode);
        router.Visitor(
            $"GET {UserService}/refresh/token",
            call => Reply.Done with { Headers = sessions.Refresh(call) }
        );
        router.Family($"GET {UserService}/user", (_, session) => users.Of(session).ToAnswer());
        router.Family($"PUT {UserService}/user/language", ChangeLanguage);
        router.Family($"PUT {UserService}/password/change", ChangePassword);
        router.Family($"PUT {UserService}/user/delete", Delete);
        router.Open($"POST {UserService}/attribution", DropAttribution);
    }

    private static string EmailOf(Call call)
    {
        var email = call.Text("email").Trim().ToLowerInvariant();
        var isAddress =
            email.Split('@') is [{ Length: > 0 }, var domain]
            && domain.Trim('.').Contains('.')
            && !email.Any(letter => char.IsWhiteSpace(letter) || char.IsControl(letter));
        return isAddress ? email : throw Refusal.Because("Error_BadEmail");
    }

    private static Reply SignedIn(User user, Dictionary<string, string> credentials) =>
        Reply.Json(user.ToAnswer()) with
        {
            Headers = credentials,
        };

    /// <summary>Nobody here advertises, so where an install came from is not kept.</summary>
    private static Reply DropAttribution(Call call)
    {
        call.RequireJson();
        return Reply.Done;
    }

    private Reply Register(Call call)
    {
        var email = EmailOf(call);
        if (users.Find(email) is not null)
        {
            throw Refusal.Because("Error_EmailTaken");
        }
        var user = users.Add(
            email,
            Language.Of(call.Text("language")),
            call.Text("locale"),
            call.Number("terms_confirmed", 0),
            call.Text("onboarding_collection_id"),
            call.Text("sdk_version")
        );
        return SignedIn(user, sessions.Open(user));
    }

    private Reply SignInByPassword(Call call)
    {
        var password = call.Text("password");
        var user = users.Find(EmailOf(call)) ?? throw Refusal.Because("Error_WrongPassword");
        // The password field may hold a pass key, which is tried first. A match therefore signs in
        // without touching the count of wrong guesses, even while that count is at its limit.
        if (sessions.Reopen(user, password) is { } credentials)
        {
            return SignedIn(user, credentials);
        }
        // Check throws once five wrong guesses are remembered, before the password is compared. An
        // account without a password has a null hash, which never matches, so such a try counts as
        // wrong too.
        return guesses.Check(user, "password", () => Secrets.Matches(user.PasswordHash, password))
            ? SignedIn(user, sessions.Open(user))
            : throw Refusal.Because("Error_WrongPassword");
    }

    /// <summary>Also serves for a forgotten password: the parent signs in by code and sets a new one.</summary>
    private object SendCode(Call call)
    {
        // The wait is 30 seconds after a new code. If the last code is 12.4 seconds old, nothing
        // is sent and the answer is 18, the rest rounded up.
        var wait = codes.Send(users.Find(EmailOf(call)) ?? throw Refusal.Because("Error_UnknownEmail"));
        return new
        {
            Message = call.Localise(call.Language["Notice_CodeSent"]),
            OTPRequestTimeLimit = Invariant($"{wait}"),
        };
    }

    private Reply SignInByCode(Call call)
    {
        var code = call.Text("otp").Trim();
        // An unknown address and a wrong code give the same refusal. Redeem uses the code up, so
        // it is called just once, and only for an account that exists.
        return users.Find(EmailOf(call)) is { } user && codes.Redeem(user, code)
            ? SignedIn(user, sessions.Open(user))
            : throw Refusal.Because("Error_WrongCode");
    }

    private object ChangeLanguage(Call call, Session session)
    {
        users.SetLanguage(session, Language.Of(call.Text("language")));
        return users.Of(session).ToAnswer();
    }

    /// <summary>The token is the proof here: the screen never asks for the old password, and most accounts have none.</summary>
    private object ChangePassword(Call call, Session session)
    {
        var password = call.Text("newPassword");
        // Lengths 6 and 15 are both accepted.
        if (password.Length is < ShortestPassword or > LongestPassword)
        {
            throw Refusal.Because("Error_PasswordLength");
        }
        users.SetPassword(session, password);
        // Signs the account out everywhere except in the session that made the change, so this
        // caller's tokens go on working.
        sessions.CloseOthers(session);
        return users.Of(session).ToAnswer();
    }

    private Reply Delete(Call call, Session session)
    {
        call.RequireJson();
        // Must come before the deletion: Forget needs the account's address, and the row that
        // holds it is gone afterwards.
        codes.Forget(users.Of(session));
        users.Delete(session);
        return Reply.Done;
    }
}
