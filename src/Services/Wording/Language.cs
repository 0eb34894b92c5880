namespace Marrowvale.Services.Wording;

/// <summary>A language that the services speak, and the way to its texts.</summary>
/// <param name="Column">Its place among the values of a line in the text files.</param>
internal sealed record Language(string Code, string Name, int Column, string DecimalMark)
{
    public static readonly Language English = new("en", "English", 0, ".");
    public static readonly Language Spanish = new("es", "Español", 1, ",");
    public static readonly Language[] All = [English, Spanish];

    public string this[string key] => TextFile.Find(key).In(this);

    /// <summary>Takes a code or a locale ("es", "es_MX", "ES-es"); anything we do not speak is English.</summary>
    public static Language Of(string locale)
    {
        var code = locale.Trim().Split('_', '-', '.')[0];
        return All.FirstOrDefault(known => known.Code.Equals(code, StringComparison.OrdinalIgnoreCase)) ?? English;
    }

    public string Format(string key, params object[] values) =>
        string.Format(CultureInfo.InvariantCulture, this[key], values);
}
