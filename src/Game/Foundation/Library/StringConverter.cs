using System.Text;

namespace Tumbocraft.Services.Utils;

/// <summary>Reads texts that were packed to travel in an address.</summary>
public static class StringConverter
{
    /// <summary>Decodes Base64 that holds little-endian UTF-16.</summary>
    public static string ConvertFromURL(string str) => Encoding.Unicode.GetString(Convert.FromBase64String(str));
}
