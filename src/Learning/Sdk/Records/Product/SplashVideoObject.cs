namespace Brindle.Core.Entities.Product;

/// <summary>The start-up video for one language.</summary>
public sealed class SplashVideoObject
{
    public int ID;
    public string? VideoURL;
    public string? Language;
    public int GameID;
    public int Version;
}
