using static Brindle.Core.Entities.Product.ObjectVariableType;

namespace Marrowvale.Learning.Sdk;

// The texts, pictures and switches that the server sends, in sections named by a type and a subtype.
public sealed partial class BrindleDLLManager
{
    private IEnumerable<DynamicJsonKeyValue> AllEntries =>
        dynamicJsonLangData?.SelectMany(section => section.Data ?? []) ?? [];

    public bool HasLocalizeKey(string localizeKey) => AllEntries.Any(entry => entry.Key == localizeKey);

    /// <summary>The key's first text in the last section that has it; the key itself when there is no text.</summary>
    public string LocalizeText(string localizeKey)
    {
        var entry = dynamicJsonLangData
            ?.Select(section => section.Data?.Find(entry => entry.Key == localizeKey))
            .LastOrDefault(found => found != null);
        return entry?.Value.AsText() is { Length: > 0 } text ? text : localizeKey;
    }

    public string GetImageUrl(string type, string subtype, string key) =>
        LastValue(Entries(type, subtype), STRING_URL_IMAGE, key).AsText();

    /// <exception cref="InvalidOperationException">The section has not been sent.</exception>
    public bool GetBoolValueFromDynamicJson(string type, string subtype, string key) =>
        LastValue(Cached(Section(type, subtype)).Data ?? [], BOOL, key) is true;

    /// <exception cref="InvalidOperationException">The section has not been sent.</exception>
    public int GetIntValueFromDynamicJson(string type, string subtype, string key) =>
        LastValue(Cached(Section(type, subtype)).Data ?? [], INT, key)?.ToWholeNumber() ?? 0;

    public List<string> OnboardingImagesURL(string type, string subtype) =>
        ValuesOf(Entries(type, subtype), STRING_URL_IMAGE);

    public List<string> OnboardingDataImageKeys(string type, string subtype) =>
        KeysOf(Entries(type, subtype), STRING_URL_IMAGE);

    public List<string> OnboardingValues(string type, string subtype) => ValuesOf(Entries(type, subtype), STRING);

    public List<string> OnboardingKey(string type, string subtype) => KeysOf(Entries(type, subtype), STRING);

    public List<string> OnboardingImagesURL() => ValuesOf(AllEntries, STRING_URL_IMAGE);

    /// <summary>The texts, not the keys, of every section.</summary>
    public List<string> OnboardingDataKeys() => ValuesOf(AllEntries, STRING);

    public string OnboardingVideoURL() => ValuesOf(AllEntries, STRING_URL_VIDEO).LastOrDefault("");

    public bool IsMetaDataAvailableForKey(string type, string subtype, string key) =>
        Entries(type, subtype).Exists(entry => entry.Key == key && entry.MetaData is IList);

    public bool IsKeyAvailableInMetadata(string type, string subtype, string key, string metaDatakey) =>
        Metadata(type, subtype, key, metaDatakey) != null;

    public string GetValueFromMetadataKey(string type, string subtype, string key, string metaDatakey) =>
        Metadata(type, subtype, key, metaDatakey)?.Value ?? "";

    public string GiftBadgeImageColor(string type, string subtype, string key, string metaDatakey) =>
        Metadata(type, subtype, key, metaDatakey)?.Color ?? "";

    private static object? LastValue(List<DynamicJsonKeyValue> entries, ObjectVariableType kind, string key) =>
        entries.FindLast(entry => entry.type == kind && entry.Key == key)?.Value;

    private static List<string> ValuesOf(IEnumerable<DynamicJsonKeyValue> entries, ObjectVariableType kind) =>
        Texts(entries.Where(entry => entry.type == kind), entry => entry.Value.AsText());

    private static List<string> KeysOf(IEnumerable<DynamicJsonKeyValue> entries, ObjectVariableType kind) =>
        Texts(entries.Where(entry => entry.type == kind), entry => entry.Key);

    private DynamicJsonRootObject? Section(string type, string subtype) =>
        dynamicJsonLangData?.Find(section => section.Type == type && section.SubType == subtype);

    private List<DynamicJsonKeyValue> Entries(string type, string subtype) => Section(type, subtype)?.Data ?? [];

    private MetadataObjects? Metadata(string type, string subtype, string key, string metaDatakey) =>
        Entries(type, subtype)
            .Where(entry => entry.Key == key && entry.MetaData != null)
            .Select(entry => RecordJson.ReadLenient<List<MetadataObjects>>(UntypedJson.Write(entry.MetaData)))
            .Select(items => items.Find(item => item.Key == metaDatakey))
            .LastOrDefault(item => item != null);
}
