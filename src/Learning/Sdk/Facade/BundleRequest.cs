namespace Marrowvale.Learning.Sdk;

/// <summary>What has been loaded from a bundle on the device.</summary>
public sealed class BundleRequest(Bundle bundle)
{
    private const int ClipsPerFrame = 8;

    public string Name => bundle.Name;

    /// <summary>The bundle's sounds under their own names; damaged ones are left out.</summary>
    public List<SoundClip> Clips { get; } = [];

    /// <summary>PNG bytes by name.</summary>
    public IReadOnlyDictionary<string, byte[]> Pictures => bundle.Pictures;

    internal IEnumerator LoadClips()
    {
        foreach (var sounds in bundle.Sounds.Chunk(ClipsPerFrame))
        {
            yield return null;
            Clips.AddRange(sounds.Select(sound => SoundClip.FromOgg(sound.Key, sound.Value)).OfType<SoundClip>());
        }

        bundle.Sounds.Clear();
    }
}
