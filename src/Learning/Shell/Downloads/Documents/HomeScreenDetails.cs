namespace Marrowvale.Learning.Shell;

/// <summary>The home screen's lines in one language.</summary>
public sealed class HomeScreenDetails
{
    public string? freeAppsText;
    public string? moreAppsText;
    public string? childPerformText;
    public string? loggedInText;
}
