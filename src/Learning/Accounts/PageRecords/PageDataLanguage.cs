namespace Marrowvale.Learning.Accounts.PageRecords;

/// <summary>The picture and words of a choice in one language.</summary>
public sealed class PageDataLanguage
{
    public string? imageurl;
    public string? text;
}
