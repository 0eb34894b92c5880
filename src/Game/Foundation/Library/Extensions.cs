using System.Diagnostics.CodeAnalysis;

namespace Tumbocraft.Services.Utils;

/// <summary>Shortens texts for services that limit their length.</summary>
public static class Extensions
{
    [return: NotNullIfNotNull(nameof(value))]
    public static string? Truncate(this string? value, int maxLength) =>
        value is null || value.Length <= maxLength ? value : value[..maxLength];
}
