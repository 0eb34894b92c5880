namespace Brindle.Core.Entities.Product;

/// <summary>What to load from a bundle.</summary>
public enum BrindleAssetBundleType
{
    AUDIO_CLIP = 0,
    TEXTURE = 1,
}
