/*
 * Holds one file's settings in memory, loaded on first use and written back only when something
 * has changed. Reads go through Get, and changes through Change, under one lock that guards both
 * the values and the changed flag. Save turns the values into JSON and hands the bytes to
 * BackgroundFiles, which brings them to disk later. A subclass can transform the bytes in Seal and
 * Unseal and act on a change in OnChanged, as ProtectedStore does to encipher and save at once.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Marrowvale.Engine.Storage;

/// <summary>One file of settings. A key holds an int, a float or a text; asked for as another kind it reads as absent.</summary>
public class SettingsStore
{
    private readonly Lock _gate = new();
    private readonly string _fileName;
    /// <summary>
    /// Null until Values is first read, which happens only under _gate, so the file is loaded once.
    /// </summary>
    private Dictionary<string, object>? _loaded;
    private bool _changed;

    internal SettingsStore(string fileName) => _fileName = fileName;

    private string FilePath => DataFolder.PathOf(_fileName);

    private Dictionary<string, object> Values => _loaded ??= Load();

    public bool Has(string key) => Get(key) != null;

    /// <summary>
    /// The cast matches the stored kind exactly: after SetFloat("a", 1), GetInt("a", 7) gives 7.
    /// </summary>
    public int GetInt(string key, int fallback = 0) => Get(key) as int? ?? fallback;

    public float GetFloat(string key) => Get(key) as float? ?? 0;

    public string GetText(string key, string fallback = "") => Get(key) as string ?? fallback;

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    /// <summary>
    /// Null becomes an empty text, so Has is still true afterwards; only deleting makes a key
    /// absent.
    /// </summary>
    public void SetText(string key, string? value) => Set(key, value ?? "");

    public void Delete(string key) => Change(values => values.Remove(key));

    public void DeleteAll() => Change(values => values.Clear());

    /// <summary>Starts writing now. Changes are also written every few seconds, on losing focus and at quit.</summary>
    public void Save()
    {
        lock (_gate)
        {
            // A failed Write leaves the flag set, so the next Save tries again. Success means only
            // that BackgroundFiles has taken the bytes; it retries a refusal by the disk itself.
            _changed = _changed && !Write(Encoding.UTF8.GetBytes(RecordJson.Write(Document.Of(Values))));
        }
    }

    private protected virtual byte[] Seal(byte[] plain) => plain;

    private protected virtual byte[] Unseal(byte[] stored) => stored;

    private protected virtual void OnChanged() { }

    private object? Get(string key)
    {
        lock (_gate)
        {
            return Values.GetValueOrDefault(key);
        }
    }

    private void Set(string key, object value)
    {
        // Equals also compares the kind, so replacing the int 1 by the float 1 counts as a change,
        // while an equal value causes no write.
        if (!value.Equals(Get(key)))
        {
            Change(values => values[key] = value);
        }
    }

    private void Change(Action<Dictionary<string, object>> change)
    {
        lock (_gate)
        {
            change(Values);
            _changed = true;
        }
        OnChanged();
    }

    private bool Write(byte[] plain)
    {
        try
        {
            BackgroundFiles.Write(FilePath, Seal(plain));
            return true;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            EngineLog.Error($"Could not write {_fileName}: {failure.Message}");
            return false;
        }
    }

    private Dictionary<string, object> Load()
    {
        try
        {
            return BackgroundFiles.Read(FilePath) is { } stored
                ? RecordJson.ReadLenient<Document>(Encoding.UTF8.GetString(Unseal(stored))).ToValues()
                : [];
        }
        catch (Exception failure) when (failure is JsonException || IsFileFailure(failure))
        {
            EngineLog.Warning($"{_fileName} cannot be read: {failure.Message}");
            // Has the next write set the unreadable file aside instead of replacing it, since the
            // store now starts empty.
            BackgroundFiles.KeepOld(FilePath);
            return [];
        }
    }

    private static bool IsFileFailure(Exception failure) =>
        failure is IOException or UnauthorizedAccessException or CryptographicException;

    /// <summary>The file's form: one map for each kind, since JSON cannot tell the int 1 from the float 1.</summary>
    private sealed class Document
    {
        public Dictionary<string, int> Ints = [];
        public Dictionary<string, float> Floats = [];
        public Dictionary<string, string> Texts = [];

        public static Document Of(Dictionary<string, object> values) =>
            new()
            {
                Ints = OfKind<int>(values),
                Floats = OfKind<float>(values),
                Texts = OfKind<string>(values),
            };

        /// <summary>
        /// If a file has one key in several maps, the first wins, int before float before text;
        /// without DistinctBy, ToDictionary would throw.
        /// </summary>
        public Dictionary<string, object> ToValues() =>
            Boxed(Ints).Concat(Boxed(Floats)).Concat(Boxed(Texts)).DistinctBy(pair => pair.Key).ToDictionary();

        private static Dictionary<string, T> OfKind<T>(Dictionary<string, object> values) =>
            values.Where(pair => pair.Value is T).ToDictionary(pair => pair.Key, pair => (T)pair.Value);

        private static IEnumerable<KeyValuePair<string, object>> Boxed<T>(Dictionary<string, T> values)
            where T : notnull => values.Select(pair => KeyValuePair.Create(pair.Key, (object)pair.Value));
    }
}
