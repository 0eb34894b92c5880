/*
 * Names the upper-case codes that DetectDeviceLanguage compares with the pieces of a locale.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>The codes of languages and countries that a locale is compared with.</summary>
public static class DeviceLanguageNames
{
    /// <summary>
    /// Here and below, nameof makes the text equal to the identifier, so renaming a constant also
    /// changes the code that a locale has to match.
    /// </summary>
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
