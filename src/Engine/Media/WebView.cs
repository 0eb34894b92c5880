namespace Marrowvale.Engine.Media;

/// <summary>
/// A web page inside the game, which stays on the origin it was loaded from. Its events and script results come in
/// its own frame, never inside a call.
/// </summary>
public sealed partial class WebView : UiElement
{
    /// <summary>The result code of a script that ran to its end.</summary>
    public const string ScriptSucceeded = "0";

    /// <summary>The result code of a script that threw, or that had no page to run in.</summary>
    public const string ScriptFailed = "1";

    private readonly HashSet<string> _schemes = new(StringComparer.OrdinalIgnoreCase);
    private readonly OrderedDictionary<int, Action<string>?> _scripts = [];
    private readonly Queue<PageNews> _news = new();
    private readonly FrameSink _show;
    private IWebPage? _page;
    private Uri? _origin;
    private string _url = "";
    private bool _watched;
    private int _lastTicket;

    public WebView() => _show = Texture.Update;

    public event Action? Started;

    public event Action? Finished;

    /// <summary>The page cannot be loaded, or its browser is gone; the text says why. Loading again starts afresh.</summary>
    public event Action<string>? Failed;

    /// <summary>The page went to an address of a scheme given to <see cref="AddScheme" />.</summary>
    public event Action<WebMessage>? MessageReceived;

    /// <summary>The page's latest picture. The private setter keeps a copy from taking over its template's.</summary>
    public PixelTexture Texture { get; private set; } = new(1, 1);

    /// <summary>A page that is hidden, or has an alpha of 0, keeps running and takes no touches.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The only origin that the page can be on, and so the sender of its messages.</summary>
    public Uri? Origin => _origin;

    private bool IsSeen => IsShown && Alpha > 0;

    public void AddScheme(string scheme) => _schemes.Add(scheme);

    public void Show() => IsShown = true;

    public void Hide() => IsShown = false;

    public void Load(string url)
    {
        _url = url;
        if (!Network.TryParseAddress(url, out var address))
        {
            _news.Enqueue(new PageNews.Failed("The address is not an http or https address."));
            return;
        }
        if (_origin == null || !Network.IsSameOrigin(_origin, address))
        {
            OpenPage(address);
        }
        _page?.Load(address);
    }

    public void Reload() => Load(_url);

    /// <summary>Runs a script in the page. <paramref name="done" /> always gets a result code, in a later frame.</summary>
    public void Run(string script, Action<string>? done = null)
    {
        _scripts[++_lastTicket] = done;
        if (_page == null)
        {
            _news.Enqueue(new PageNews.ScriptEnded(_lastTicket, Succeeded: false));
            return;
        }
        _page.Run(script, _lastTicket);
    }

    public override void OnFrame()
    {
        while (_page != null && _page.TryTakeNews(out var fromPage))
        {
            _news.Enqueue(fromPage);
        }
        // What the listeners cause in their turn waits for the next frame.
        for (var left = _news.Count; left > 0 && _news.TryDequeue(out var news); left--)
        {
            Guard.Run(news, Tell);
        }
        if (_page != null && _watched != IsShown)
        {
            _page.SetWatched(_watched = IsShown);
        }
        FollowFinger();
        _page?.TakePicture(_show);
    }

    public override void OnTearDown()
    {
        ClosePage();
        _news.Clear();
        Texture.Release();
    }

    private void OpenPage(Uri origin)
    {
        ClosePage();
        _pageSize = MeasurePage();
        _page = MediaHost.Browser?.Open(origin, (int)_pageSize.X, (int)_pageSize.Y);
        if (_page == null)
        {
            _news.Enqueue(new PageNews.Failed("There is no browser."));
            return;
        }
        _origin = origin;
    }

    private void ClosePage()
    {
        _page?.Dispose();
        _page = null;
        _origin = null;
        _watched = false;
        foreach (var ticket in _scripts.Keys)
        {
            _news.Enqueue(new PageNews.ScriptEnded(ticket, Succeeded: false));
        }
    }

    private void Tell(PageNews news)
    {
        switch (news)
        {
            case PageNews.Started:
                Started?.Invoke();
                break;
            case PageNews.Finished:
                Finished?.Invoke();
                break;
            case PageNews.Failed(var reason):
                ClosePage();
                EngineLog.Warning($"Cannot show {_url}: {reason}");
                Failed?.Invoke(reason);
                break;
            case PageNews.Stopped(var address)
                when WebMessage.Parse(address) is { } message && _schemes.Contains(message.Scheme):
                MessageReceived?.Invoke(message);
                break;
            case PageNews.ScriptEnded(var ticket, var succeeded) when _scripts.Remove(ticket, out var done):
                done?.Invoke(succeeded ? ScriptSucceeded : ScriptFailed);
                break;
        }
    }
}
