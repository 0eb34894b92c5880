namespace Marrowvale.Learning.Accounts;

/// <summary>A page's own texts and media in one language.</summary>
public sealed class ScreensDataOnBoarding
{
    public string? videourl;
    public string? imageurl;
    public string? headertext;
    public string[] bodytext = [];
}
