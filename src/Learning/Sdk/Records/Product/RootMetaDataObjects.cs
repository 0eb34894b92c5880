namespace Brindle.Core.Entities.Product;

/// <summary>The extras attached to one server value.</summary>
public sealed class RootMetaDataObjects
{
    public List<MetadataObjects>? metadataObjects;
}
