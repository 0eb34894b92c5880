namespace Marrowvale.Harness;

/// <summary>A browser whose pages load at once and run nothing: the test plays the page's part.</summary>
public sealed class TestBrowser : IWebBrowser
{
    /// <summary>The page that was opened last.</summary>
    public TestPage? Page { get; private set; }

    /// <summary>When set, loads fail with this reason.</summary>
    public string? Failure { get; set; }

    /// <summary>Is given each script, and says whether it succeeded.</summary>
    public Func<string, bool> RunScript { get; set; } = _ => true;

    IWebPage IWebBrowser.Open(Uri origin, int width, int height) => Page = new TestPage(this);
}
