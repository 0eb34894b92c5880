using System.Globalization;

namespace Tumbo.Helpers.Timers;

/// <summary>Moments kept in the stored settings, as the decimal text of their packed form.</summary>
public static class StoredMoments
{
    public static void SetMoment(this SettingsStore store, string key, DateTime moment) =>
        store.SetText(key, moment.ToBinary().ToString(CultureInfo.InvariantCulture));

    /// <summary>Null if it is missing or damaged.</summary>
    public static DateTime? GetMoment(this SettingsStore store, string key)
    {
        if (!long.TryParse(store.GetText(key), CultureInfo.InvariantCulture, out var packed))
        {
            return null;
        }

        try
        {
            return DateTime.FromBinary(packed);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
