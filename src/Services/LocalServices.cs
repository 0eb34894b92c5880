using Marrowvale.Services.Accounts;
using Marrowvale.Services.Catalogue;
using Marrowvale.Services.Players;
using Marrowvale.Services.Progress;
using Marrowvale.Services.Questions;

namespace Marrowvale.Services;

/// <summary>The publisher's and the studio's servers, running on this machine so that nothing ever leaves it.</summary>
public sealed class LocalServices : IDisposable
{
    /// <summary>Where all of this is kept, within the data folder.</summary>
    internal const string FolderName = "Services";

    private readonly Database _database;
    private readonly Outbox _outbox;
    private readonly Records _records;
    private readonly QuestionRoutes _questions;
    private readonly LoopbackServer _server;

    private LocalServices(string dataFolder, string folder, ServicesOptions options)
    {
        var clock = options.Clock;
        var dice = new Dice(options.Seed ?? Random.Shared.Next());
        _database = new Database(Path.Combine(folder, "services.db"));
        _outbox = new Outbox(Path.Combine(folder, Outbox.FileName));
        _records = new Records(_database, clock);

        var sessions = new Sessions(_database, clock);
        var users = new UserStore(_database, clock);
        var players = new PlayerStore(_database, clock);
        var guesses = new GuessLimit(_database, clock);
        var codes = new OneTimeCodes(_database, clock, guesses, _outbox);
        var router = new Router(_database, sessions.Authenticate, dataFolder, options.Log);
        _questions = new QuestionRoutes(players, _records, dice.Fork());

        new StartupRoutes(dice.Fork()).AddTo(router);
        new AccountRoutes(users, sessions, codes, guesses).AddTo(router);
        new PlayerRoutes(players).AddTo(router);
        new ProgressRoutes(players, _records).AddTo(router);
        _questions.AddTo(router);
        ChoiceRoutes.AddTo(router);
        TopicRoutes.AddTo(router);
        MediaRoutes.AddTo(router);
        PromotionRoutes.AddTo(router);
        PageRoutes.AddTo(router);

        _server = LoopbackServer.Start(router, Path.Combine(folder, "port.txt"));
    }

    /// <summary>Such as "http://127.0.0.1:41234", with no closing slash. Every other address derives from it.</summary>
    public string Root => _server.Root;

    /// <summary>The one-time codes written in place of e-mail, oldest first.</summary>
    public IReadOnlyList<Letter> Letters => _outbox.Read();

    public IReadOnlyList<Solution> Solutions => _records.Solutions();

    public IReadOnlyList<Tracing> Tracings => _records.Tracings();

    public IReadOnlyList<Viewing> Viewings => _records.Viewings();

    /// <summary>Returns once requests are taken. Everything is kept in the "Services" folder of the data folder.</summary>
    public static LocalServices Start(string dataFolder, ServicesOptions? options = null)
    {
        dataFolder = Path.GetFullPath(dataFolder);
        var folder = Path.Combine(dataFolder, FolderName);
        Directory.CreateDirectory(folder);
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        return new LocalServices(dataFolder, folder, options ?? new ServicesOptions());
    }

    /// <summary>From now on every batch holds questions of this one panel; null goes back to the player's topic.</summary>
    public void ServeOnly(Panel? panel) => _questions.OnlyPanel = panel;

    public void Dispose()
    {
        _server.Dispose();
        _database.Dispose();
    }
}
