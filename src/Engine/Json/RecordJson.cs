using System.Text.Json;

namespace Marrowvale.Engine.Json;

/// <summary>Writes plain records as JSON by their public fields, and reads them back.</summary>
public static class RecordJson
{
    /// <summary>Compact, base class first, every key present. The record is written by its actual class.</summary>
    public static string Write(object record) =>
        JsonText.Write(json => new RecordWriter(json).Write(record, record.GetType()));

    /// <summary>Keys must match in letter case; dates and maps stay unfilled.</summary>
    /// <exception cref="JsonException">The text is not JSON, or not of the record's shape.</exception>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    /// <inheritdoc cref="Read{T}" />
    public static object Read(string text, Type type) => RecordReader.Exact.Read(text, type);

    /// <summary>As <see cref="Read{T}" />, but a value that does not fit costs only itself, and is reported.</summary>
    /// <exception cref="JsonException">The text is not JSON, or not a record with the right lists.</exception>
    public static T ReadWhatFits<T>(string text, Action<string> skipped) =>
        (T)new RecordReader(lenient: false, skipped).Read(text, typeof(T));

    /// <summary>Keys match in any letter case; dates and maps are read. <typeparamref name="T" /> may be a list.</summary>
    /// <exception cref="JsonException">The text is not JSON, or not of the record's shape.</exception>
    public static T ReadLenient<T>(string text) => (T)RecordReader.Lenient.Read(text, typeof(T));
}
