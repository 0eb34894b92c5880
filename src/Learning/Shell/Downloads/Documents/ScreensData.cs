namespace Marrowvale.Learning.Shell;

/// <summary>The information screens in one language.</summary>
public sealed class ScreensData
{
    public BrindleScreen? learning;
    public BrindleScreen? platform;
    public BrindleScreen? safe;
    public BrindleScreen? more_apps;
    public BrindleScreen? rateme;
}
