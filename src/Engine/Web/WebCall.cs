using System.Text;

namespace Marrowvale.Engine.Web;

/// <summary>One HTTP exchange: filled in, sent, and waited for in a routine with <c>yield return call.Send()</c>.</summary>
public sealed class WebCall(string method, string url, byte[]? body = null) : IPending
{
    private const int FirstErrorStatus = 400;

    private WebAnswer? _answer;
    private bool _sent;

    public string Method => method;
    public string Url => url;
    public byte[]? Body => body;
    public string BodyText => Encoding.UTF8.GetString(body ?? []);

    /// <summary>Sent as they stand. Setting a name again, in any letter case, replaces its value.</summary>
    public OrderedDictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>For the whole exchange, redirects and download included.</summary>
    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(30);

    public int MostAnswerBytes { get; set; } = 64 << 20;

    /// <summary>It carries or fetches a credential, so it fails rather than cross a network as plain http.</summary>
    public bool IsConfidential { get; set; }

    public bool IsDone => _answer != null;

    /// <summary>0 until an answer has come, and when none came.</summary>
    public int Status => _answer?.Status ?? 0;

    public byte[] Bytes => _answer?.Body ?? [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Names are looked up in any letter case.</summary>
    public Dictionary<string, string> AnswerHeaders => _answer?.Headers ?? [];

    /// <summary>No usable answer came: a bad address, no connection, a broken one, a time-out, too much data.</summary>
    public bool IsNetworkError => _answer?.Failure != null;

    public bool IsHttpError => Status >= FirstErrorStatus;

    /// <summary>Empty unless the exchange failed.</summary>
    public string Error => _answer?.Failure ?? (IsHttpError ? FormattableString.Invariant($"HTTP {Status}") : "");

    public static WebCall Get(string url) => new("GET", url);

    /// <summary>A POST of a URL-encoded form.</summary>
    public static WebCall PostForm(string url, IEnumerable<KeyValuePair<string, string>> fields)
    {
        var pairs = fields.Select(field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}");
        return new WebCall("POST", url, Encoding.ASCII.GetBytes(string.Join('&', pairs)))
        {
            Headers = { ["Content-Type"] = "application/x-www-form-urlencoded" },
        };
    }

    /// <summary>Starts the exchange; it is done in a later frame. Sending twice is harmless.</summary>
    public WebCall Send()
    {
        if (!_sent)
        {
            _sent = true;
            Network.Start(this);
        }
        return this;
    }

    /// <summary>Blocks until the exchange is over. The game stands still meanwhile, so prefer <see cref="Send" />.</summary>
    public WebCall SendAndWait()
    {
        if (!_sent)
        {
            _sent = true;
            _answer = Network.Exchange(this).GetAwaiter().GetResult();
        }
        return this;
    }

    internal void Complete(WebAnswer result) => _answer = result;
}
