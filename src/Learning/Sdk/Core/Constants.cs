/*
 * Holds process-wide settings and turns them into pieces of a request's query. The fields are
 * plain mutable statics, so a query piece reflects whatever value is set when its method is
 * called. Each piece comes from QueryPart and begins with "&", which means it must follow a query
 * that has already started. GetLanguage is separate from these: it maps a platform language name
 * to a code, with English as the fallback.
 */
using Marrowvale.Learning.Sdk;

namespace Brindle.Core;

/// <summary>The values that every request's query carries, and the keys under which the account is kept.</summary>
public static class Constants
{
    public const string Auth_token = "Auth_token";
    public const string Passkey = "Passkey";
    public const string Refresh_token = "Refresh_token";
    /// <summary>
    /// The facade's SaveUser stores the email under this text, so changing it would leave values
    /// already stored out of reach.
    /// </summary>
    public const string EmailID = "Email_ID";

    public static string? platformName;
    public static string? sessionID;
    public static string? dummyID;
    public static bool isAppsgroupExist;
    /// <summary>
    /// Set by the facade's CachedLangName, and empty until then or when that record has no
    /// language.
    /// </summary>
    public static string ConvertedLang = "";
    public static string CurrentSDKVersion = "";
    public static string CurrentGameID = "";

    /// <summary>ISO codes by the platform's name for a language.</summary>
    public static IReadOnlyDictionary<string, string> ISOLanguages =>
        field ??= new Dictionary<string, string>
        {
            ["Afrikaans"] = "af",
            ["Arabic"] = "ar",
            ["Basque"] = "eu",
            ["Belarusian"] = "be",
            ["Bulgarian"] = "bg",
            ["Catalan"] = "ca",
            ["Chinese"] = "zh",
            ["Czech"] = "cs",
            ["Danish"] = "da",
            ["Dutch"] = "nl",
            ["English"] = "en",
            ["Estonian"] = "et",
            ["Faroese"] = "fo",
            ["Finnish"] = "fi",
            ["French"] = "fr",
            ["German"] = "de",
            ["Greek"] = "el",
            ["Hebrew"] = "he, iw",
            ["Icelandic"] = "is",
            ["Indonesian"] = "id, in",
            ["Italian"] = "it",
            ["Japanese"] = "ja",
            ["Korean"] = "ko",
            ["Latvian"] = "lv",
            ["Lithuanian"] = "lt",
            ["Norwegian"] = "no",
            ["Polish"] = "pl",
            ["Portuguese"] = "pt",
            ["Romanian"] = "ro",
            ["Russian"] = "ru",
            ["Serbo-Croatian"] = "sh",
            ["Slovak"] = "sk",
            ["Slovenian"] = "sl",
            ["Spanish"] = "es",
            ["Swedish"] = "sv",
            ["Thai"] = "th",
            ["Turkish"] = "tr",
            ["Ukrainian"] = "uk",
            ["Vietnamese"] = "vi",
            ["ChineseSimplified"] = "zh",
            ["ChineseTraditional"] = "zh",
            ["Unknown"] = "en",
            ["Hungarian"] = "hu",
        };

    public static string PlatformQuery() => QueryPart("platform", platformName);

    public static string AddSessionID() => QueryPart("sessionID", sessionID);

    /// <summary>
    /// The flag is sent in both states, so an unset one gives "&amp;appsgroup=False".
    /// </summary>
    public static string AddAppsGroupQuery() => QueryPart("appsgroup", isAppsgroupExist ? "True" : "False");

    public static string AddDummyDeviceID() => QueryPart("did", dummyID);

    /// <summary>
    /// Names must match the table exactly: "French" gives "fr", but "french" falls back to "en".
    /// Some entries hold two codes, and "Hebrew" returns the whole text "he, iw". The "English"
    /// entry must stay, because it is looked up on each call, even when the name is found. A null
    /// name throws.
    /// </summary>
    public static string GetLanguage(string systemLanguage) =>
        ISOLanguages.GetValueOrDefault(systemLanguage, ISOLanguages["English"]);

    /// <summary>
    /// Only the value is escaped; the key goes in as written, so it must already be fit for a
    /// query.
    /// </summary>
    private static string QueryPart(string key, string? value) => $"&{key}={Endpoint.Escape(value)}";
}
