namespace Marrowvale.Learning.Shell;

/// <summary>The languages in which built-in texts and the server's status message come.</summary>
public enum DeviceLanguage
{
    EN_US,
    EN_GB,
    SV,
    NB,
    DA,
    ES,
    NL,
    IT,
    FR,
    ES_MX,
    DE,
    PT_BR,
    EN_AU,
    UK_UA,
    DEFAULT,
}

/// <summary>Reads the device's locale once, for the services and for the built-in texts.</summary>
public sealed class DetectDeviceLanguage : Component
{
    private static readonly (string Name, DeviceLanguage Language)[] Languages =
    [
        (DeviceLanguageNames.EN_US, DeviceLanguage.EN_US),
        (DeviceLanguageNames.EN_GB, DeviceLanguage.EN_GB),
        (DeviceLanguageNames.DA, DeviceLanguage.DA),
        (DeviceLanguageNames.SV, DeviceLanguage.SV),
        (DeviceLanguageNames.NB, DeviceLanguage.NB),
        (DeviceLanguageNames.AU, DeviceLanguage.EN_GB),
        (DeviceLanguageNames.ES, DeviceLanguage.ES),
        (DeviceLanguageNames.NL, DeviceLanguage.NL),
        (DeviceLanguageNames.ES_MX, DeviceLanguage.ES_MX),
        (DeviceLanguageNames.PT_BR, DeviceLanguage.PT_BR),
        (DeviceLanguageNames.EN_AU, DeviceLanguage.EN_AU),
        (DeviceLanguageNames.UK_UA, DeviceLanguage.UK_UA),
        (DeviceLanguageNames.DE, DeviceLanguage.DE),
    ];

    public static DetectDeviceLanguage instance = null!;

    public string locale = "";
    public string deviceLangWithoutFallback = "";
    public DeviceLanguage deviceCurrLanguage;
    public string currntLanguageStr = "";
    public UiLabel? langNdcountryText;
    public string testString = "EN-US-KL";

    public string GetLocale => locale;

    /// <summary>The first language whose code is among the pieces of a locale; American English if there is none.</summary>
    public static DeviceLanguage CompareLocaleString(string[] pieces) =>
        Array.Find(Languages, entry => pieces.Contains(entry.Name)).Language;

    public override void OnCreate()
    {
        instance = instance.OrNull() ?? this;
        StartMethod();
    }

    public void StartMethod()
    {
        var text = $"{Device.LanguageCode}-{Device.CountryCode}";
        SetDeviceLanguageName(text);
        locale = text;
    }

    /// <summary>A whole locale such as "en-GB" equals none of the codes, so the language alone is tried next.</summary>
    public void SetDeviceLanguageName(string text)
    {
        deviceLangWithoutFallback = BrindleConstants.LOCALE_WITHOUT_FALLBACK = text.ToUpperInvariant();
        deviceCurrLanguage = CompareLocaleString([deviceLangWithoutFallback, deviceLangWithoutFallback.Split('-')[0]]);
    }

    public string GetDeviceCurrLanguage() => currntLanguageStr = deviceCurrLanguage.ToString();

    public DeviceLanguage GetDeviceCurrLanguageENUM() => deviceCurrLanguage;
}

/// <summary>The codes of languages and countries that a locale is compared with.</summary>
public static class DeviceLanguageNames
{
    public const string US = nameof(US);
    public const string EN_US = nameof(EN_US);
    public const string EN_GB = nameof(EN_GB);
    public const string GB = nameof(GB);
    public const string DA = nameof(DA);
    public const string SV = nameof(SV);
    public const string NB = nameof(NB);
    public const string AU = nameof(AU);
    public const string EN = nameof(EN);
    public const string ES = nameof(ES);
    public const string NL = nameof(NL);
    public const string ES_MX = nameof(ES_MX);
    public const string DE = nameof(DE);
    public const string PT_BR = nameof(PT_BR);
    public const string EN_AU = nameof(EN_AU);
    public const string UK_UA = nameof(UK_UA);
}
