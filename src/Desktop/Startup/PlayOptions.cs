using System.CommandLine;

namespace Marrowvale.Desktop.Startup;

/// <summary>What the command line asks for.</summary>
internal sealed record PlayOptions(string DataFolder, string? ServicesUrl, bool Fullscreen, string Link)
{
    /// <summary>Whether the data folder is the game's usual one, which nobody else has a use for.</summary>
    public bool KeepsToItself => DataFolder == DefaultDataFolder;

    private static string DefaultDataFolder =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "TumboMarrowvale"
        );

    /// <summary>Plays with the options, or answers --help and --version.</summary>
    /// <exception cref="StartFailure">An option is wrong.</exception>
    public static void Run(string[] arguments, Action<PlayOptions> play)
    {
        var data = new Option<string>("--data")
        {
            HelpName = "DIR",
            Description = "The folder for saves, settings and the log",
            DefaultValueFactory = _ => DefaultDataFolder,
        };
        var services = new Option<string>("--services")
        {
            HelpName = "URL",
            Description = "The learning services to use in place of the built-in ones",
        };
        var fullscreen = new Option<bool>("--fullscreen") { Description = "Fill the screen (F11 switches)" };
        var link = new Argument<string>("link") { Description = "A launch link", Arity = ArgumentArity.ZeroOrOne };
        var command = new Command("play", "Tumbo Marrowvale: islands to play on, with a little maths on the way.")
        {
            link,
            data,
            services,
            fullscreen,
            new System.CommandLine.Help.HelpOption(),
            new VersionOption(),
        };
        command.SetAction(given =>
            play(
                new PlayOptions(
                    given.GetRequiredValue(data),
                    given.GetValue(services),
                    given.GetValue(fullscreen),
                    given.GetValue(link) ?? ""
                ).Checked()
            )
        );

        var parsed = command.Parse(arguments);
        if (parsed.Errors is [var first, ..])
        {
            throw BadOption(first.Message);
        }
        parsed.Invoke(
            new InvocationConfiguration { EnableDefaultExceptionHandler = false, ProcessTerminationTimeout = null }
        );
    }

    private PlayOptions Checked()
    {
        if (Link.Length > 0 && !(Link.Contains(':') && Uri.TryCreate(Link, UriKind.Absolute, out _)))
        {
            throw BadOption($"'{Link}' is neither an option nor a link.");
        }
        if (ServicesUrl != null && !Network.TryParseAddress(ServicesUrl, out _))
        {
            throw BadOption("--services needs an http or https address.");
        }
        return this;
    }

    private static StartFailure BadOption(string reason) => new($"{reason} Try --help.");
}
