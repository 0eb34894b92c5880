using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Marrowvale.Learning.Sdk;

/// <summary>Keeps passwords, pass keys, tokens and one-time codes out of logs and error views.</summary>
public static partial class SecretMask
{
    public const string Hidden = "***";

    private const string SecretName = @"[\w-]*(?:password|pass_?key|token|access_?code)[\w-]*|authorization|otp|code";

    public static bool IsSecret(string name) => WholeName().IsMatch(name);

    /// <summary>The value of a header or field, hidden when its name says that it is a secret.</summary>
    public static string Value(string name, string? value) => IsSecret(name) ? Hidden : value ?? "";

    /// <summary>
    /// A request's or an answer's body with every secret field hidden, at any depth and in any letter case.
    /// </summary>
    public static string Body(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return "";
        }

        try
        {
            using var document = JsonDocument.Parse(text);
            return Rewrite(document.RootElement) ?? text;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or ArgumentException)
        {
            // An answer that was cut short, or is no JSON at all, can still spell a secret out.
            return InPlainText(text);
        }
    }

    private static string InPlainText(string text) => NameAndValue().Replace(text, "${name}" + Hidden);

    /// <summary>The document with its secrets hidden, or null when it has none.</summary>
    private static string? Rewrite(JsonElement root)
    {
        using var buffer = new MemoryStream();
        using var writer = new Utf8JsonWriter(buffer, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        var hidAny = Copy(root, writer);
        writer.Flush();
        return hidAny ? Encoding.UTF8.GetString(buffer.ToArray()) : null;
    }

    private static bool Copy(JsonElement element, Utf8JsonWriter writer)
    {
        var hidAny = false;
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                writer.WriteStartObject();
                foreach (var field in element.EnumerateObject())
                {
                    hidAny |= CopyField(field, writer);
                }

                writer.WriteEndObject();
                return hidAny;
            case JsonValueKind.Array:
                writer.WriteStartArray();
                foreach (var item in element.EnumerateArray())
                {
                    hidAny |= Copy(item, writer);
                }

                writer.WriteEndArray();
                return hidAny;
            case JsonValueKind.String:
                // An error message may quote the request that it refuses.
                var text = element.GetString()!;
                var masked = InPlainText(text);
                writer.WriteStringValue(masked);
                return masked != text;
            default:
                element.WriteTo(writer);
                return false;
        }
    }

    private static bool CopyField(JsonProperty field, Utf8JsonWriter writer)
    {
        writer.WritePropertyName(field.Name);
        if (!IsSecret(field.Name))
        {
            return Copy(field.Value, writer);
        }

        writer.WriteStringValue(Hidden);
        return true;
    }

    [GeneratedRegex($"^(?:{SecretName})$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex WholeName();

    [GeneratedRegex(
        $$"""(?<name>(?<![\w-])(?>{{SecretName}})\\?["']?\s*[:=]\s*)(?:"(?:\\.|[^"\\])*"?|'[^']*'?|[^,&}\r\n]+)""",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant
    )]
    private static partial Regex NameAndValue();
}
