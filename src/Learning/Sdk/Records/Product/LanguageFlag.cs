namespace Brindle.Core.Entities.Product;

/// <summary>A language on offer, with its flag.</summary>
public sealed class LanguageFlag
{
    public int ID;
    public string? Code;
    public string? Language;
    public int Default;
    public int IsActive;
    public string? flagURL;
    public string? VideoUrl;
    public int Version;
}
