namespace Marrowvale.Learning.Accounts;

/// <summary>The picture and words of a choice in one language.</summary>
public sealed class PageDataLanguage
{
    public string? imageurl;
    public string? text;
}
