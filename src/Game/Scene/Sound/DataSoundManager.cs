namespace Marrowvale.Game.Scene;

/// <summary>The sound asset: the clips of all names, in a list for each table.</summary>
public sealed class DataSoundManager : Asset
{
    public List<CustomSound2> m_Pick = [];
    public List<CustomSound2> m_Drop = [];
    public List<CustomSound2> m_Castle = [];
    public List<CustomSound2> m_CastleF1 = [];
    public List<CustomSound2> m_CastleF2 = [];
    public List<CustomSound2> m_CastleF3 = [];
    public List<CustomSound2> m_Mountain = [];
    public List<CustomSound2> m_MountainF1 = [];
    public List<CustomSound2> m_MountainF2 = [];
    public List<CustomSound2> m_MountainF3 = [];
    public List<CustomSound2> m_Forest = [];
    public List<CustomSound2> m_ForestF1 = [];
    public List<CustomSound2> m_ForestF2 = [];
    public List<CustomSound2> m_RockBand = [];
    public List<CustomSound2> m_Map = [];
    public List<CustomSound2> m_Rovidav = [];
    public List<CustomSound2> m_Vikings = [];
    public List<CustomSound2> m_Gardens = [];
    public List<CustomSound2> m_XmasMarket = [];

    /// <summary>Every entry, in the order in which names are looked up.</summary>
    public IEnumerable<CustomSound2> Entries =>
        new[]
        {
            m_Pick,
            m_Drop,
            m_Castle,
            m_CastleF1,
            m_CastleF2,
            m_CastleF3,
            m_Mountain,
            m_MountainF1,
            m_MountainF2,
            m_MountainF3,
            m_Forest,
            m_ForestF1,
            m_ForestF2,
            m_RockBand,
            m_Map,
            m_Rovidav,
            m_Vikings,
            m_Gardens,
            m_XmasMarket,
        }.SelectMany(list => list ?? []);

    /// <summary>The clip of the template "Audio/" + name, if there is one.</summary>
    public static SoundClip? LoadClip(string? name) =>
        string.IsNullOrEmpty(name) ? null : Catalog.Load<Template>("Audio/" + name)?.Root.Get<SoundSource>()?.Clip;

    /// <summary>The clip of the first entry of this name, even if that has none and a later one has.</summary>
    public SoundClip? GetCustomSound(string name) =>
        Entries.FirstOrDefault(entry => entry?.m_SoundEnum == name) is { } found
            ? found.m_AudioClip ?? LoadClip(found.m_FileName)
            : null;
}

/// <summary>One entry of the sound asset: the clip that stands behind a name.</summary>
public sealed class CustomSound2
{
    public string m_SoundEnum = "";
    public SoundClip? m_AudioClip;

    /// <summary>A template under "Audio/" whose clip is used when the entry has none of its own.</summary>
    public string m_FileName = "";

    /// <summary>For authoring tools; play does not read it.</summary>
    public string m_FileId = "";
}
