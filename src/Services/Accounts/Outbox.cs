namespace Marrowvale.Services.Accounts;

/// <summary>A one-time code on its way to a parent.</summary>
public sealed record Letter(DateTimeOffset Sent, string Email, string Code);

/// <summary>The file that stands in for e-mail: a line for each recent code, readable by its owner alone.</summary>
internal sealed class Outbox(string path)
{
    public const string FileName = "outbox.txt";

    private const int LettersKept = 20;

    private readonly Lock _gate = new();

    /// <summary>A new code voids the one before, whose letter would only mislead.</summary>
    public void Post(Letter letter) =>
        Rewrite(letters => letters.Where(other => other.Email != letter.Email).Append(letter).TakeLast(LettersKept));

    public void Remove(string email) => Rewrite(letters => letters.Where(letter => letter.Email != email));

    public List<Letter> Read()
    {
        lock (_gate)
        {
            return File.Exists(path) ? [.. File.ReadLines(path).Select(Parse).OfType<Letter>()] : [];
        }
    }

    private static Letter? Parse(string line) =>
        line.Split('\t') is [var time, var email, var code]
        && DateTimeOffset.TryParse(time, CultureInfo.InvariantCulture, out var sent)
            ? new Letter(sent, email, code)
            : null;

    private void Rewrite(Func<List<Letter>, IEnumerable<Letter>> change)
    {
        lock (_gate)
        {
            var letters = change(Read());
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
            {
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            }
            // Written aside, since a full disk must not lose the other letters.
            var draft = path + ".new";
            using (var file = new StreamWriter(draft, options))
            {
                foreach (var letter in letters)
                {
                    file.WriteLine(Invariant($"{letter.Sent:u}\t{letter.Email}\t{letter.Code}"));
                }
            }
            File.Move(draft, path, overwrite: true);
        }
    }
}
