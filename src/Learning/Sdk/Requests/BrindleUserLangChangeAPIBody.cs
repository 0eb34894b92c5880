namespace Marrowvale.Learning.Sdk;

/// <summary>Changes the account's language.</summary>
public sealed class BrindleUserLangChangeAPIBody
{
    public string? language;
}
