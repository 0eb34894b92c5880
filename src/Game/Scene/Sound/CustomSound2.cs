namespace Marrowvale.Game.Scene;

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
