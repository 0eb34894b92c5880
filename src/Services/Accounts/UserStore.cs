/*
 * Reads and writes the users table, turning each row into an immutable User. Find and Add work by
 * address, before there is a session; the other calls go by the session's UserId. A User is a
 * snapshot, so after SetLanguage or SetPassword the caller must fetch it again through Of to see
 * the change.
 */
using Microsoft.Data.Sqlite;

namespace Marrowvale.Services.Accounts;

/// <summary>Keeps the accounts.</summary>
internal sealed class UserStore(Database database, TimeProvider clock)
{
    public User? Find(string email) => database.Row($"SELECT * FROM users WHERE email = {email}", Read);

    /// <summary>
    /// Expects the account to exist: once Delete has run for this session, there is no row to
    /// return.
    /// </summary>
    public User Of(Session session) => database.Row($"SELECT * FROM users WHERE id = {session.UserId}", Read)!;

    /// <summary>
    /// Leaves password_hash out, so a new account has none until SetPassword runs. RETURNING hands
    /// back the stored row with its new id, without a second query.
    /// </summary>
    public User Add(string email, Language language, string locale, int terms, string collection, string sdkVersion) =>
        database.Row(
            $"""
            INSERT INTO users (email, language, locale, terms, collection, sdk_version, created)
            VALUES ({email}, {language.Code}, {locale}, {terms}, {collection}, {sdkVersion}, {clock.GetUtcNow()})
            RETURNING *
            """,
            Read
        )!;

    public void SetLanguage(Session session, Language language) =>
        database.Run($"UPDATE users SET language = {language.Code} WHERE id = {session.UserId}");

    public void SetPassword(Session session, string password) =>
        database.Run($"UPDATE users SET password_hash = {Secrets.SlowHash(password)} WHERE id = {session.UserId}");

    /// <summary>Its players, their answers and its sessions go with it.</summary>
    public void Delete(Session session) => database.Run($"DELETE FROM users WHERE id = {session.UserId}");

    private static User Read(SqliteDataReader row) =>
        new(
            row.Number("id"),
            row.Text("email"),
            row["password_hash"] as string,
            row.Text("language"),
            row.Text("locale"),
            row.Number("terms"),
            row.Text("collection"),
            row.Text("sdk_version"),
            row.Time("created")
        );
}
