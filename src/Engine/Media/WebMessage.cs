namespace Marrowvale.Engine.Media;

/// <summary>What a page says by going to an address like <c>scheme://Path?key=value</c>.</summary>
public sealed record WebMessage(string Scheme, string Path, IReadOnlyDictionary<string, string> Arguments)
{
    /// <summary>Null when the address has no scheme. Parsed by hand, since a URI parser would lower the path's letters.</summary>
    public static WebMessage? Parse(string address)
    {
        if (address.Split("://", 2) is not [var scheme, var rest])
        {
            return null;
        }
        var (path, query) = Cut(rest, '?');
        var arguments = new Dictionary<string, string>();
        foreach (var pair in query.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var (key, value) = Cut(pair, '=');
            arguments[Decode(key)] = Decode(value);
        }
        return new WebMessage(scheme, Decode(path.TrimEnd('/')), arguments);
    }

    private static (string Before, string After) Cut(string text, char mark) =>
        text.Split(mark, 2) is [var before, var after] ? (before, after) : (text, "");

    private static string Decode(string text) => System.Net.WebUtility.UrlDecode(text);
}
