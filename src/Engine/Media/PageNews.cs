namespace Marrowvale.Engine.Media;

/// <summary>Something that happened in a web page.</summary>
public abstract record PageNews
{
    public sealed record Started : PageNews;

    public sealed record Finished : PageNews;

    /// <summary>The page could not be loaded, or the browser is gone.</summary>
    public sealed record Failed(string Reason) : PageNews;

    /// <summary>The page tried to go to an address outside its origin, and was kept where it is.</summary>
    public sealed record Stopped(string Address) : PageNews;

    public sealed record ScriptEnded(int Ticket, bool Succeeded) : PageNews;
}
