using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Tumbocraft.Services.Utils;

/// <summary>Shortens texts for services that limit their length.</summary>
public static class Extensions
{
    [return: NotNullIfNotNull(nameof(value))]
    public static string? Truncate(this string? value, int maxLength) =>
        value is null || value.Length <= maxLength ? value : value[..maxLength];
}

/// <summary>The time as whole seconds since 1970.</summary>
public static class EpochTime
{
    public static int GetTime() => unchecked((int)(long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);
}

/// <summary>Reads texts that were packed to travel in an address.</summary>
public static class StringConverter
{
    /// <summary>Decodes Base64 that holds little-endian UTF-16.</summary>
    public static string ConvertFromURL(string str) => Encoding.Unicode.GetString(Convert.FromBase64String(str));
}
