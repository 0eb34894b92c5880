namespace Marrowvale.Engine.Platform;

/// <summary>What this run of the game was started with. The host sets it before the first scene loads.</summary>
public static class Launch
{
    public static string Version { get; set; } = typeof(Launch).Assembly.GetName().Version!.ToString(3);

    /// <summary>The address that opened the game, or an empty text.</summary>
    public static string Link { get; set; } = "";

    /// <summary>Every built-in address starts with this. It has no slash at its end.</summary>
    public static string ServicesRoot
    {
        get;
        set => field = value.TrimEnd('/');
    } = "http://127.0.0.1:1";

    /// <summary>A link arrived while the game was running.</summary>
    public static event Action<string>? LinkOpened;

    public static void ReportLink(string link)
    {
        Link = link;
        LinkOpened?.Invoke(link);
    }
}
