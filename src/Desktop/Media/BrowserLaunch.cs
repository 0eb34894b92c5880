using PuppeteerSharp;

namespace Marrowvale.Desktop.Media;

/// <summary>How the installed browser is started for one page: unseen, with nothing of the family's own, and quiet.</summary>
internal sealed record BrowserLaunch(string? Program, Uri Origin, int Width, int Height, TimeSpan Patience)
{
    private static readonly string[] Switches =
    [
        "--disable-background-networking",
        "--disable-component-update",
        "--disable-domain-reliability",
        "--disable-sync",
        "--no-pings",
        "--block-new-web-contents",
        "--autoplay-policy=no-user-gesture-required",
    ];

    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(5);

    /// <summary>The launcher has a time-out of its own, but can wait for ever on a browser that dies as it connects.</summary>
    public Task<IBrowser> StartAsync(string profile) => LaunchAsync(profile).WaitAsync(Patience + Grace);

    private Task<IBrowser> LaunchAsync(string profile)
    {
        profile = Directory.CreateDirectory(Harmless(profile)).FullName;
        return Puppeteer.LaunchAsync(
            new LaunchOptions
            {
                ExecutablePath = Harmless(
                    Program ?? throw new FileNotFoundException("No Chromium, Chrome or Edge is installed.")
                ),
                UserDataDir = profile,
                // Where Linux programs keep what belongs to no profile, such as reports of crashes.
                Env = { ["XDG_CONFIG_HOME"] = profile, ["XDG_CACHE_HOME"] = profile },
                Headless = true,
                // A pipe is open to no other program, and the browser ends when it closes, even if the game is killed.
                Pipe = true,
                Args = [.. Arguments()],
                IgnoredDefaultArgs = ["--mute-audio", "--disable-popup-blocking"],
                DefaultViewport = new ViewPortOptions { Width = Width, Height = Height },
                Timeout = (int)Patience.TotalMilliseconds,
                ProtocolTimeout = (int)Patience.TotalMilliseconds,
            }
        );
    }

    /// <summary>Outside Windows the pipe is set up by a shell, which would act on these characters in a path.</summary>
    private static string Harmless(string path) =>
        !OperatingSystem.IsWindows() && path.AsSpan().ContainsAny("$`\"\\\n")
            ? throw new ArgumentException($"The browser cannot be started with the path {path}.")
            : path;

    private IEnumerable<string> Arguments()
    {
        foreach (var always in Switches)
        {
            yield return always;
        }
        if (Origin.IsLoopback)
        {
            yield return "--no-proxy-server";
            yield return $"--host-resolver-rules=\"MAP * ~NOTFOUND, EXCLUDE {Origin.IdnHost}\"";
        }
        if (OperatingSystem.IsLinux() && Environment.IsPrivilegedProcess)
        {
            // The browser refuses to start as root with its sandbox on.
            yield return "--no-sandbox";
        }
    }
}
