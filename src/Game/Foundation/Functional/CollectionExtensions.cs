/*
 * Joins items with a separator between optional end texts: 1 and 2 with ", ", "[" and "]" give
 * "[1, 2]".
 */
namespace Tumbocraft.Services.Collections;

/// <summary>Turns sequences into text.</summary>
public static class Extensions
{
    public static string MkStr<T>(
        this IEnumerable<T> items,
        string separator,
        string? start = null,
        string? end = null
    ) => start + string.Join(separator, items) + end;
}
