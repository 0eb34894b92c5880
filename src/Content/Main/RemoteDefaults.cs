/*
 * Writes a list of typed entries as JSON into the catalogue under DefaultsResource, building the
 * list only when the catalogue calls for it.
 */
using static Tumbocraft.Services.Bindings.RemoteConfig;

namespace Marrowvale.Content.Main;

/// <summary>The values of the remote configuration that ship with the game.</summary>
internal static class RemoteDefaults
{
    public static void Install() =>
        Catalog.AddText(DefaultsResource, () => RecordJson.Write(new RemoteConfigData { m_Data = Entries() }));

    /// <summary>
    /// The helper chosen fixes the type stored with a key. Both version keys take Launch.Version,
    /// so by default the current version equals the running one on either platform.
    /// </summary>
    private static List<Entry> Entries() =>
        [
            Switch("AnalyticsZones", false),
            Switch("AnalyticsDragZoom", false),
            Switch("ReviewKidlock", true),
            Number("ReviewTime", 600),
            Number("RequestRetryTimes", 2),
            Text("MoreAppsVersion", "1"),
            Text("MoreAppsIconVersion", "1"),
            Text("CurrentVersionAndroid", Launch.Version),
            Text("CurrentVersionIOS", Launch.Version),
        ];

    /// <summary>
    /// Sets only the value field that matches Type, as do the two helpers below; the other value
    /// fields keep their defaults.
    /// </summary>
    private static Entry Switch(string key, bool value) =>
        new()
        {
            Key = key,
            Type = RemoteConfigValueType.Bool,
            BoolValue = value,
        };

    private static Entry Number(string key, int value) =>
        new()
        {
            Key = key,
            Type = RemoteConfigValueType.Int,
            IntValue = value,
        };

    private static Entry Text(string key, string value) =>
        new()
        {
            Key = key,
            Type = RemoteConfigValueType.String,
            StringValue = value,
        };
}
