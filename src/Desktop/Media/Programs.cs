namespace Marrowvale.Desktop.Media;

/// <summary>Finds the installed programs that video and web pages need. Nothing is ever downloaded.</summary>
internal static class Programs
{
    private static readonly string[] BrowserNames =
    [
        "chromium",
        "chromium-browser",
        "google-chrome",
        "google-chrome-stable",
        "microsoft-edge",
        "chrome",
        "msedge",
        "Chromium",
        "Google Chrome",
        "Microsoft Edge",
    ];

    /// <summary>Where Windows and macOS put programs without adding them to the path.</summary>
    private static readonly string[] UsualFolders =
    [
        @"%ProgramFiles%\Google\Chrome\Application",
        @"%LocalAppData%\Google\Chrome\Application",
        @"%ProgramFiles(x86)%\Microsoft\Edge\Application",
        "/Applications/Chromium.app/Contents/MacOS",
        "/Applications/Google Chrome.app/Contents/MacOS",
        "/Applications/Microsoft Edge.app/Contents/MacOS",
        "/opt/homebrew/bin",
    ];

    public static string? Ffmpeg => Find("ffmpeg", ["ffmpeg"]);

    public static string? Ffprobe => Find("ffprobe", ["ffprobe"]);

    public static string? Browser => Find("browser", BrowserNames);

    /// <summary>In the data folder, or at that path below the only one that a browser from a snap may use.</summary>
    public static string Scratch => Path.Join(SnapFolder, DataFolder.PathOf("scratch"));

    private static string? SnapFolder =>
        Browser is { } browser && Path.GetDirectoryName(browser) == "/snap/bin"
            ? Environment.ExpandEnvironmentVariables($"%HOME%/snap/{Path.GetFileName(browser)}/common")
            : null;

    private static string? Find(string setting, string[] names)
    {
        if (LocalConfig.Get(setting) is { Length: > 0 } chosen)
        {
            return File.Exists(chosen) ? chosen : null;
        }
        var extension = OperatingSystem.IsWindows() ? ".exe" : "";
        var folders = (Environment.GetEnvironmentVariable("PATH") ?? "")
            .Split(Path.PathSeparator)
            .Concat(UsualFolders.Select(Environment.ExpandEnvironmentVariables))
            .Where(Path.IsPathFullyQualified);
        return names
            .SelectMany(name => folders.Select(folder => Path.Combine(folder, name + extension)))
            .FirstOrDefault(File.Exists);
    }
}
