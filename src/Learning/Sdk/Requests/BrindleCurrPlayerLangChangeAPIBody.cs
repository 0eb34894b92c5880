namespace Marrowvale.Learning.Sdk;

/// <summary>Changes a player's language.</summary>
public sealed class BrindleCurrPlayerLangChangeAPIBody
{
    public int id;
    public string? language;
}
