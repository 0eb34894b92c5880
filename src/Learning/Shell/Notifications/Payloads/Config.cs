namespace Marrowvale.Learning.Shell;

/// <summary>The colours and letters of an in-app message.</summary>
public sealed class Config
{
    public bool hideLogo;
    public string? backgroundColor;
    public string? descriptionColor;
    public string? fontFamily;
}
