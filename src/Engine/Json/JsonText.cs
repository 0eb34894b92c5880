using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Marrowvale.Engine.Json;

/// <summary>The one place where JSON meets text, so that every reader fails in the same way.</summary>
internal static class JsonText
{
    private const char ByteOrderMark = '\uFEFF';

    public static string Write(Action<Utf8JsonWriter> write)
    {
        var buffer = new ArrayBufferWriter<byte>();
        // Saves nest JSON inside JSON texts, where the default encoder would spend six characters on each quote.
        using (var json = new Utf8JsonWriter(buffer, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            write(json);
        }
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    public static T Read<T>(string text, Func<JsonElement, T> read)
    {
        try
        {
            using var document = JsonDocument.Parse(text.TrimStart(ByteOrderMark));
            return read(document.RootElement);
        }
        catch (Exception failure) when (IsMisfit(failure) && failure is not JsonException)
        {
            throw new JsonException(failure.Message, failure);
        }
    }

    /// <summary>Whether a value was not of the kind that was asked for.</summary>
    public static bool IsMisfit(Exception failure) =>
        failure
            is JsonException
                or FormatException
                or OverflowException
                or InvalidOperationException
                or ArgumentException;
}
