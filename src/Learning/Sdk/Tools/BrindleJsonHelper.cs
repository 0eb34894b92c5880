namespace Marrowvale.Learning.Sdk;

/// <summary>Reads typed records from an answer. The first argument only lends its type.</summary>
public static class BrindleJsonHelper
{
    /// <summary>Keys must match in letter case.</summary>
    public static D GetObjectFromJson<D>(D? genericObject, string jsonData) => RecordJson.Read<D>(jsonData);

    /// <summary>Keys match in any letter case.</summary>
    public static List<D> ArrayObjectsFromJsonArray<D>(D? genericObject, string jsonData) =>
        RecordJson.ReadLenient<List<D>>(jsonData);

    internal static void Exact<D>(string json, Action<D> callback) => callback(GetObjectFromJson(default(D), json));

    internal static void Lenient<D>(string json, Action<D> callback) => callback(RecordJson.ReadLenient<D>(json));

    internal static void LenientList<D>(string json, Action<List<D>> callback) =>
        callback(ArrayObjectsFromJsonArray(default(D), json));
}
