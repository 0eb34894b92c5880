namespace Marrowvale.Learning.Shell;

/// <summary>The document of the information screens.</summary>
public sealed class ScreenObj
{
    public string? id;
    public string? name;
    public string? game;
    public int version;
    public LangTranslation? languages;
}

/// <summary>The information screens in each language.</summary>
public sealed class LangTranslation
{
    public ScreensData? en_us;
    public ScreensData? en_gb;
    public ScreensData? da;
    public ScreensData? sv;
    public ScreensData? nb;
    public ScreensData? es;
}

/// <summary>The information screens in one language.</summary>
public sealed class ScreensData
{
    public BrindleScreen? learning;
    public BrindleScreen? platform;
    public BrindleScreen? safe;
    public BrindleScreen? more_apps;
    public BrindleScreen? rateme;
}

/// <summary>The picture of one information screen.</summary>
public sealed class BrindleScreen
{
    public string? imageurl;
}
