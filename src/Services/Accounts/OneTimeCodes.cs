namespace Marrowvale.Services.Accounts;

/// <summary>Sign-in codes: one at a time for an account, good for ten minutes, one use and a few tries.</summary>
internal sealed class OneTimeCodes(Database database, TimeProvider clock, GuessLimit guesses, Outbox outbox)
{
    private static readonly TimeSpan ResendTime = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    /// <summary>Sends no new code while the last one is young, for it may be being typed.</summary>
    /// <returns>How many seconds the sign-in screen waits before it offers a new one.</returns>
    public int Send(User user)
    {
        var now = clock.GetUtcNow();
        var age = now - database.Row($"SELECT sent FROM codes WHERE user = {user.Id}", row => row.Time("sent"));
        if (age >= TimeSpan.Zero && age < ResendTime)
        {
            return (int)Math.Ceiling((ResendTime - age).TotalSeconds);
        }
        var code = Secrets.NewCode();
        database.Run($"INSERT OR REPLACE INTO codes VALUES ({user.Id}, {Secrets.SlowHash(code)}, {now}, 0)");
        outbox.Post(new Letter(now, user.Email, code));
        return (int)ResendTime.TotalSeconds;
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
