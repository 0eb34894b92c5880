using Brindle.UI;

namespace Marrowvale.Learning.Accounts;

/// <summary>The choices on one onboarding page.</summary>
public sealed class PageData
{
    public List<PanelScreen> Data = [];
}

/// <summary>One choice on an onboarding page.</summary>
public sealed class PanelScreen
{
    public PageDataLanguages? languages;
    public int interestid;
    public int subjectId;
}

/// <summary>A choice in each language.</summary>
public sealed class PageDataLanguages
{
    public PageDataLanguage? en_us;
    public PageDataLanguage? en_gb;
    public PageDataLanguage? da;
    public PageDataLanguage? sv;
    public PageDataLanguage? nb;
    public PageDataLanguage? es;
}

/// <summary>The picture and words of a choice in one language.</summary>
public sealed class PageDataLanguage
{
    public string? imageurl;
    public string? text;
}

/// <summary>A page that carries its own data, under an id.</summary>
public sealed class OnboardingPage
{
    public string Id { get; set; } = "";
    public OnboardingPageSettings? OnboardingPageSettings { get; set; }
}
