namespace Marrowvale.Learning.Shell;

/// <summary>The document of the games that the home screen lists.</summary>
public sealed class HomeScreenObj
{
    public string? id;
    public int version;
    public HomeScreenDetails? en_us;
    public HomeScreenDetails? en_gb;
    public HomeScreenDetails? da;
    public HomeScreenDetails? sv;
    public HomeScreenDetails? nb;
    public HomeScreenDetails? es;
    public List<PlatformDetail> platforms = [];
}

/// <summary>The home screen's lines in one language.</summary>
public sealed class HomeScreenDetails
{
    public string? freeAppsText;
    public string? moreAppsText;
    public string? childPerformText;
    public string? loggedInText;
}

/// <summary>The publisher's games on one platform.</summary>
public sealed class PlatformDetail
{
    public string? id;
    public GamesData? currentGame;
    public List<GamesData> games = [];
}

/// <summary>One of the publisher's games.</summary>
public sealed class GamesData
{
    public string? id;
    public string? iconfilename;
    public string? iconlink;
    public string? gameurl;
    public int priority;
}
