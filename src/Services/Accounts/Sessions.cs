/*
 * Keeps a row in sessions for each sign-in and, in tokens, the short-lived access tokens issued
 * for it. The database holds hashes, while the plain values go out in the header dictionaries that
 * Open, Reopen and Refresh return. An access token lasts 12 hours; Refresh trades the refresh
 * token for a new one, and Reopen does so with the pass key. Authenticate turns an access token
 * back into a Session for the handlers.
 */
namespace Marrowvale.Services.Accounts;

/// <summary>One sign-in of one family.</summary>
internal sealed record Session(int Id, int UserId);

/// <summary>Hands out and checks a sign-in's three credentials, as the response headers that carry them.</summary>
internal sealed class Sessions(Database database, TimeProvider clock)
{
    private const string AuthHeader = "auth_token";
    private const string RefreshHeader = "refresh_token";
    private const string PasskeyHeader = "passkey";

    private static readonly TimeSpan TokenLife = TimeSpan.FromHours(12);
    private static readonly TimeSpan RefreshLife = TimeSpan.FromDays(365);

    private DateTimeOffset Now => clock.GetUtcNow();

    /// <summary>
    /// The join needs the session row as well as an unexpired token, so deleting a session ends its
    /// access tokens at once, whatever their expiry.
    /// </summary>
    public Session Authenticate(Call call) =>
        database.Row(
            $"""
            SELECT id, user FROM sessions JOIN tokens ON session = id
            WHERE hash = {Secrets.Hash(call.Header("Authorization"))} AND expires > {Now}
            """,
            row => new Session(row.Number("id"), row.Number("user"))
        ) ?? throw Refusal.SignedOut();

    public Dictionary<string, string> Open(User user) => Open(user, Secrets.NewToken());

    /// <summary>A pass key stands in for the password when both tokens have run out; null if this is not one.</summary>
    public Dictionary<string, string>? Reopen(User user, string passkey)
    {
        // Deletes the old session and opens another under the same pass key. The key stays usable,
        // while the old session's id and refresh token stop working. Zero means that no row
        // matched.
        var replaced = database.Number(
            $"DELETE FROM sessions WHERE user = {user.Id} AND passkey_hash = {Secrets.Hash(passkey)} RETURNING id"
        );
        return replaced == 0 ? null : Open(user, passkey);
    }

    /// <summary>The refresh token stays the same, since several refused requests may all come to refresh at once.</summary>
    public Dictionary<string, string> Refresh(Call call)
    {
        var refresh = call.Header(RefreshHeader);
        // One statement checks the refresh token and moves its expiry to a year from now, so a
        // family that keeps coming back is not signed out by age.
        var session = database.Number(
            $"""
            UPDATE sessions SET refresh_expires = {Now + RefreshLife}
            WHERE refresh_hash = {Secrets.Hash(refresh)} AND refresh_expires > {Now} RETURNING id
            """
        );
        return session == 0
            ? throw Refusal.SignedOut()
            : new() { [AuthHeader] = IssueToken(session), [RefreshHeader] = refresh };
    }

    public void CloseOthers(Session session) =>
        database.Run($"DELETE FROM sessions WHERE user = {session.UserId} AND id <> {session.Id}");

    private Dictionary<string, string> Open(User user, string passkey)
    {
        var refresh = Secrets.NewToken();
        var session = database.Number(
            $"""
            INSERT INTO sessions (user, refresh_hash, refresh_expires, passkey_hash)
            VALUES ({user.Id}, {Secrets.Hash(refresh)}, {Now + RefreshLife}, {Secrets.Hash(passkey)}) RETURNING id
            """
        );
        return new()
        {
            [AuthHeader] = IssueToken(session),
            [RefreshHeader] = refresh,
            [PasskeyHeader] = passkey,
        };
    }

    /// <summary>
    /// Also clears out expired tokens, whichever session they belong to. Earlier tokens of this
    /// session that are still valid stay, so requests already under way with them are not refused.
    /// </summary>
    private string IssueToken(int session)
    {
        var token = Secrets.NewToken();
        database.Run($"DELETE FROM tokens WHERE expires <= {Now}");
        database.Run($"INSERT INTO tokens VALUES ({Secrets.Hash(token)}, {session}, {Now + TokenLife})");
        return token;
    }
}
