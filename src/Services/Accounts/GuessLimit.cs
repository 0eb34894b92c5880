namespace Marrowvale.Services.Accounts;

/// <summary>Makes whoever guesses at an account's password or code wait, across restarts too.</summary>
internal sealed class GuessLimit(Database database, TimeProvider clock)
{
    public const int MostWrongGuesses = 5;

    private static readonly TimeSpan Memory = TimeSpan.FromMinutes(15);

    /// <summary>Each kind of secret is counted apart, so a forgotten password does not bar the way in by code.</summary>
    public bool Check(User user, string secret, Func<bool> isRight)
    {
        var now = clock.GetUtcNow();
        database.Run($"DELETE FROM wrong_guesses WHERE time <= {now - Memory}");
        var wrong = database.Number($"SELECT COUNT(*) FROM wrong_guesses WHERE user = {user.Id} AND secret = {secret}");
        if (wrong >= MostWrongGuesses)
        {
            throw Refusal.TooOften("Error_TooManyGuesses");
        }
        if (!isRight())
        {
            database.Run($"INSERT INTO wrong_guesses VALUES ({user.Id}, {secret}, {now})");
            return false;
        }
        database.Run($"DELETE FROM wrong_guesses WHERE user = {user.Id} AND secret = {secret}");
        return true;
    }
}
