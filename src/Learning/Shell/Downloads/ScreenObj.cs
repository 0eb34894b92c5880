namespace Marrowvale.Learning.Shell;

/// <summary>The document of the information screens.</summary>
public sealed class ScreenObj
{
    public string? id;
    public string? name;
    public string? game;
    public int version;
    public LangTranslation? languages;
}
