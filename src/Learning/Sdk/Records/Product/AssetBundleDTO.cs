namespace Brindle.Core.Entities.Product;

/// <summary>Where to download a bundle of sounds or pictures, and whom it is for.</summary>
public sealed class AssetBundleDTO
{
    public int Id;
    public string? FileURL;
    public string? Orientation;
    public string? EventType;
    public string? OSType;
    public int Version;
    public string? Language;
    public int Grade;
    public string? Subject;
}
