namespace Marrowvale.Learning.Shell;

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
