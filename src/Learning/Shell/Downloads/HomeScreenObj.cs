namespace Marrowvale.Learning.Shell;

/// <summary>The document of the games that the home screen lists.</summary>
public sealed class HomeScreenObj
{
    public string? id;
    public int version;
    public HomeScreenDetails? en_us;
    public HomeScreenDetails? en_gb;
    public HomeScreenDetails? da;
    public HomeScreenDetails? sv;
    public HomeScreenDetails? nb;
    public HomeScreenDetails? es;
    public List<PlatformDetail> platforms = [];
}
