namespace Tumbocraft.Services.Bindings;

/// <summary>The game's remote configuration, which is answered from the defaults that ship with it.</summary>
public static class RemoteConfig
{
    public const string DefaultsResource = "RemoteConfigData";

    public enum RemoteConfigValueType
    {
        Bool = 0,
        Int = 1,
        String = 2,
    }

    public static IRemoteConfig instance { get; set; } = new ImplWithoutRemote();

    /// <summary>The form of the defaults resource.</summary>
    public class RemoteConfigData
    {
        public List<Entry> m_Data = [];
    }

    /// <summary>One default, of which the value of its type counts.</summary>
    public class Entry
    {
        public string Key = "";
        public RemoteConfigValueType Type;
        public string StringValue = "";
        public long IntValue;
        public bool BoolValue;
    }

    /// <summary>Answers every request from the defaults.</summary>
    public class ImplWithoutRemote : IRemoteConfig
    {
        public string GetStringUnreliable(string key) => Get(key, "");

        public bool GetBoolUnreliable(string key) => Get(key, false);

        public int GetIntUnreliable(string key) => (int)Get(key, 0L);

        private static T Get<T>(string key, T fallback)
        {
            try
            {
                return (T)ConfigDefaults.Values[key];
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
                return fallback;
            }
        }
    }

    private static class ConfigDefaults
    {
        private static Dictionary<string, object>? _defaultValues;

        public static Dictionary<string, object> Values => _defaultValues ??= Build();

        private static Dictionary<string, object> Build()
        {
            var text = Catalog.LoadText(DefaultsResource) ?? throw new FileNotFoundException(null, DefaultsResource);
            return RecordJson.Read<RemoteConfigData>(text).m_Data.ToDictionary(entry => entry.Key, ValueOf);
        }

        private static object ValueOf(Entry entry) =>
            entry.Type switch
            {
                RemoteConfigValueType.Bool => entry.BoolValue,
                RemoteConfigValueType.Int => entry.IntValue,
                RemoteConfigValueType.String => entry.StringValue,
                _ => throw new InvalidDataException($"\"{entry.Key}\" has the unknown type {entry.Type}."),
            };
    }
}

/// <summary>Settings by key that a server might change. A value that cannot be given is its type's default.</summary>
public interface IRemoteConfig
{
    string GetStringUnreliable(string key);

    bool GetBoolUnreliable(string key);

    int GetIntUnreliable(string key);
}
