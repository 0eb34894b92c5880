namespace Marrowvale.Learning.Accounts;

/// <summary>A page's own texts and media in each language.</summary>
public sealed class LangTranslationOnBoarding
{
    public ScreensDataOnBoarding? en_us;
    public ScreensDataOnBoarding? en_gb;
    public ScreensDataOnBoarding? da;
    public ScreensDataOnBoarding? sv;
    public ScreensDataOnBoarding? nb;
    public ScreensDataOnBoarding? es;
}
