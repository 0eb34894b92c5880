using System.Text.Json;
using Marrowvale.Services.Accounts;
using Microsoft.AspNetCore.Http;

namespace Marrowvale.Services.Hosting;

/// <summary>One request, read defensively: whatever is missing or of the wrong kind ends in a refusal.</summary>
internal sealed class Call(HttpContext context, byte[]? body, string dataFolder)
{
    private const int LongestText = 256;

    private JsonElement? _json;

    /// <summary>Taken from the connection and not from the Host header, which the caller chooses.</summary>
    public string Root => LoopbackServer.RootAt(context.Connection.LocalPort);

    public Language Language => Language.Of(Query("l") is { Length: > 0 } code ? code : Query("language"));

    private JsonElement Json => _json ??= Parse();

    public string Query(string name) => context.Request.Query[name].FirstOrDefault() ?? "";

    public int QueryNumber(string name) => ToNumber(Query(name));

    public string Header(string name) => context.Request.Headers[name].FirstOrDefault() ?? "";

    /// <summary>Puts this machine's addresses into a text: {root} is this server, {data} the folder and {outbox} the codes.</summary>
    public string Localise(string text) =>
        text.Replace("{root}", Root)
            .Replace("{outbox}", Path.Combine(dataFolder, LocalServices.FolderName, Outbox.FileName))
            .Replace("{data}", dataFolder);

    /// <summary>A text or number of the body as text; empty when it is absent or null.</summary>
    public string Text(string name) => Json.TryGetProperty(name, out var value) ? ToText(value) : "";

    /// <summary>The client sends some ids as numbers and some as decimal text.</summary>
    public int Number(string name) => ToNumber(Text(name));

    public int Number(string name, int fallback) => Text(name) is "" ? fallback : Number(name);

    public double Seconds(string name) =>
        double.TryParse(Text(name), CultureInfo.InvariantCulture, out var seconds) && double.IsFinite(seconds)
            ? Math.Max(seconds, 0)
            : 0;

    public int[] Numbers(string name) =>
        Json.TryGetProperty(name, out var list) && list.ValueKind == JsonValueKind.Array
            ? [.. list.EnumerateArray().Select(item => ToNumber(ToText(item)))]
            : throw Refusal.Malformed();

    /// <summary>For routes that read nothing from their body but still expect a sound one.</summary>
    public void RequireJson() => _ = Json;

    private static int ToNumber(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw Refusal.Malformed();

    private static string ToText(JsonElement value)
    {
        var text = value.ValueKind switch
        {
            JsonValueKind.String => value.GetString()!,
            JsonValueKind.Number => value.GetRawText(),
            JsonValueKind.Null => "",
            _ => throw Refusal.Malformed(),
        };
        return text.Length > LongestText || text.Contains('\0') ? throw Refusal.Malformed() : text;
    }

    private JsonElement Parse()
    {
        try
        {
            var reader = new Utf8JsonReader(body ?? throw Refusal.TooLarge());
            while (reader.Read())
            {
                // Broken Unicode only shows when a text is decoded, so decode them all while we can still refuse.
                if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName)
                {
                    reader.GetString();
                }
            }
            var json = JsonElement.Parse(body);
            return json.ValueKind == JsonValueKind.Object ? json : throw Refusal.Malformed();
        }
        catch (Exception broken) when (broken is JsonException or InvalidOperationException)
        {
            throw Refusal.Malformed();
        }
    }
}
