/*
 * Records the addresses, scripts and pointer actions that the game sends, and answers loads and
 * scripts with news in one queue. The game takes the news one at a time through TryTakeNews, in
 * the order it was added, along with whatever the test adds by Send or Crash.
 */
using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Harness;

/// <summary>A plain cream page of the <see cref="TestBrowser" />, which records what it is asked.</summary>
public sealed class TestPage(TestBrowser browser) : IWebPage
{
    private readonly Queue<PageNews> _news = new();

    public List<string> Loads { get; } = [];
    public List<string> Scripts { get; } = [];
    public List<(PagePointer Action, Vec2 Place)> Pointer { get; } = [];
    public bool IsClosed { get; private set; }

    /// <summary>Sends the game a message, as in <c>scheme://Path?key=value</c>.</summary>
    public void Send(string address) => _news.Enqueue(new PageNews.Stopped(address));

    public void Crash() => _news.Enqueue(new PageNews.Failed("The browser has ended."));

    void IWebPage.Load(Uri address)
    {
        Loads.Add(address.AbsoluteUri);
        _news.Enqueue(new PageNews.Started());
        // The failure is read now, so setting it later does not change a load already asked for.
        _news.Enqueue(browser.Failure is { } reason ? new PageNews.Failed(reason) : new PageNews.Finished());
    }

    void IWebPage.Run(string script, int ticket)
    {
        Scripts.Add(script);
        // The script's result is settled before Run returns, but the game learns it only on taking
        // the news that carries its ticket.
        _news.Enqueue(new PageNews.ScriptEnded(ticket, browser.RunScript(script)));
    }

    void IWebPage.Point(PagePointer action, Vec2 place) => Pointer.Add((action, place));

    void IWebPage.SetWatched(bool watched) { }

    bool IWebPage.TryTakeNews([NotNullWhen(true)] out PageNews? news) => _news.TryDequeue(out news);

    void IWebPage.TakePicture(FrameSink show) => show([255, 246, 224, 255], 1, 1);

    void IDisposable.Dispose() => IsClosed = true;
}
