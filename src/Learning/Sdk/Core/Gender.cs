/*
 * Converts between free text and a gender value, with Unknown as the answer for whatever is not
 * recognised.
 */
namespace Brindle.Core;

/// <summary>A player's gender, and the services' word for it.</summary>
public static class Gender
{
    public enum GenderType
    {
        Unknown = 0,
        Male = 1,
        Female = 2,
    }

    /// <summary>
    /// Case and outer spaces are ignored, so " Male " gives Male; null and "m" give Unknown.
    /// </summary>
    public static GenderType GetGenderType(string? text) =>
        text?.Trim().ToLowerInvariant() switch
        {
            "male" => GenderType.Male,
            "female" => GenderType.Female,
            _ => GenderType.Unknown,
        };

    public static string GetStringFromGenderType(GenderType type) =>
        type switch
        {
            GenderType.Male => "male",
            GenderType.Female => "female",
            _ => "unknown",
        };
}
