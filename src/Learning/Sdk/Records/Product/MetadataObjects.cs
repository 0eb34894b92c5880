namespace Brindle.Core.Entities.Product;

/// <summary>An extra text and colour attached to a server value.</summary>
public sealed class MetadataObjects
{
    public string? Key;
    public string? Value;
    public string? Color;
}
