/*
 * Describes one game as plain fields; strings are null and numbers 0 until they are set.
 */
namespace Brindle.Core.Entities.Product;

/// <summary>One of the publisher's games.</summary>
public sealed class Recommendation
{
    public int Id;
    public string? GameId;
    public string? GameURL;
    public string? IconURL;
    public int Priority;
    public int Version;
    public string? Description;
    public string? GameName;
}
