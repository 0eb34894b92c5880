using System.Text.Json;

namespace Marrowvale.Engine.Json;

/// <summary>
/// JSON without records: objects are <c>Dictionary&lt;string, object?&gt;</c>, arrays <c>List&lt;object?&gt;</c>, and
/// the rest <c>string</c>, <c>long</c> (a number written whole), <c>double</c>, <c>bool</c> or null.
/// </summary>
public static class UntypedJson
{
    /// <exception cref="JsonException">The text is not JSON.</exception>
    public static object? Read(string text) => JsonText.Read(text, ValueOf);

    /// <summary>The value of the text, or null when the text is not JSON.</summary>
    public static object? TryRead(string? text)
    {
        try
        {
            return Read(text ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Writes any map, list, plain value or record.</summary>
    public static string Write(object? value) =>
        JsonText.Write(json => new RecordWriter(json).Write(value, typeof(object)));

    internal static object? ValueOf(JsonElement element) =>
        element.ValueKind switch
        {
            JsonValueKind.Object => TableOf(element),
            JsonValueKind.Array => element.EnumerateArray().Select(ValueOf).ToList(),
            JsonValueKind.String => element.GetString(),
            JsonValueKind.Number => element.TryGetInt64(out var whole) ? (object)whole : element.GetDouble(),
            JsonValueKind.True => true,
            JsonValueKind.False => false,
            _ => null,
        };

    private static Dictionary<string, object?> TableOf(JsonElement element)
    {
        var table = new Dictionary<string, object?>();
        foreach (var member in element.EnumerateObject())
        {
            table[member.Name] = ValueOf(member.Value);
        }
        return table;
    }
}
