namespace Marrowvale.Services.Accounts;

/// <summary>Sign-in codes: one at a time for an account, good for ten minutes, one use and a few tries.</summary>
internal sealed class OneTimeCodes(Database database, TimeProvider clock, GuessLimit guesses, Outbox outbox)
{
    /// <summary>How long the sign-in screen waits before it offers a new code.</summary>
    public const int ResendSeconds = 30;

    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    public void Send(User user)
    {
        var now = clock.GetUtcNow();
        var code = Secrets.NewCode();
        database.Run($"INSERT OR REPLACE INTO codes VALUES ({user.Id}, {Secrets.SlowHash(code)}, {now}, 0)");
        outbox.Post(new Letter(now, user.Email, code));
    }

    public bool Redeem(User user, string code) => guesses.Check(user, "code", () => UseUp(user, code));

    public void Forget(User user) => outbox.Remove(user.Email);

    private bool UseUp(User user, string code)
    {
        var hash = database.Row(
            $"""
            UPDATE codes SET tries = tries + 1
            WHERE user = {user.Id} AND sent > {clock.GetUtcNow() - Life} AND tries < {GuessLimit.MostWrongGuesses}
            RETURNING hash
            """,
            row => row.Text("hash")
        );
        if (!Secrets.Matches(hash, code))
        {
            return false;
        }
        database.Run($"DELETE FROM codes WHERE user = {user.Id}");
        return true;
    }
}
