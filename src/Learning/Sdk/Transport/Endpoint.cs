using System.Globalization;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// One request of the REST services: its verb, its path and query, and the common parts that end the query.
/// </summary>
/// <param name="Path">
/// {lang} stands for the current language, and {0}, {1}... for the values given to <see cref="For" />.
/// </param>
internal sealed record Endpoint(HttpMethod Verb, string Path, QueryTail Tail)
{
    private bool SendsContentType { get; init; } = true;
    private string?[] Values { get; init; } = [];
    private Dictionary<string, string?> Headers { get; init; } = [];

    private string Url
    {
        get
        {
            var path = Path.Replace("{lang}", Escape(Constants.ConvertedLang));
            return BrindleBackend.BrindleBackendAddress
                + string.Format(CultureInfo.InvariantCulture, path, [.. Values.Select(Escape)])
                + Part(QueryTail.Game, "&gameid=" + Escape(Constants.CurrentGameID))
                + Part(QueryTail.Version, "&version=" + Escape(Constants.CurrentSDKVersion))
                + Part(QueryTail.Platform, Constants.PlatformQuery())
                + Part(QueryTail.Session, Constants.AddSessionID())
                + Part(QueryTail.AppsGroup, Constants.AddAppsGroupQuery())
                + Part(QueryTail.Device, Constants.AddDummyDeviceID());
        }
    }

    public static Endpoint Get(string path, QueryTail tail = QueryTail.All) => new(HttpMethod.Get, path, tail);

    public static Endpoint Post(string path, QueryTail tail = QueryTail.All) => new(HttpMethod.Post, path, tail);

    public static Endpoint Put(string path, QueryTail tail = QueryTail.All) => new(HttpMethod.Put, path, tail);

    /// <summary>Keeps a value from the device or from an answer from changing the rest of a query.</summary>
    public static string Escape(string? value) => Uri.EscapeDataString(value ?? "");

    public Endpoint WithoutContentType() => this with { SendsContentType = false };

    public Endpoint For(params string?[] values) => this with { Values = values };

    public Endpoint Authorized(string? token) => WithHeader(BrindleBackend.AuthorizationHeader, token);

    public Endpoint WithHeader(string name, string? value) => this with { Headers = new(Headers) { [name] = value } };

    /// <summary>The unsent GET.</summary>
    public WebCall Request() => BrindleBackend.QueryGet(Url, SendsContentType, Headers);

    /// <summary>The unsent POST or PUT of a request record.</summary>
    public WebCall Request(object body) =>
        Verb == HttpMethod.Put
            ? BrindleBackend.QueryPut(Url, RecordJson.Write(body), SendsContentType, Headers)
            : BrindleBackend.QueryPost(Url, RecordJson.Write(body), SendsContentType, Headers);

    private string Part(QueryTail part, string text) => Tail.HasFlag(part) ? text : "";
}

/// <summary>The common parts with which a request's query ends. They are always written in this order.</summary>
[Flags]
internal enum QueryTail
{
    None = 0,
    Game = 1,
    Version = 2,
    Platform = 4,
    Session = 8,
    AppsGroup = 16,
    Device = 32,

    /// <summary>Who is asking.</summary>
    Client = Platform | Session | AppsGroup | Device,
    All = Game | Version | Client,
}
