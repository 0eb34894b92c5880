namespace Marrowvale.Learning.Accounts;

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
