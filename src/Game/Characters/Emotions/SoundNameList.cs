namespace Marrowvale.Game.Characters;

/// <summary>The takes of one expression by resource name, loaded as they come up.</summary>
public class SoundNameList
{
    public List<string> m_Sounds = [];
    public int m_Index;

    public SoundClip? GetSound() =>
        SoundList.Next(m_Sounds, ref m_Index) is { Length: > 0 } name
            ? Catalog.Load<Template>("Audio/" + name)?.Get<SoundSource>()?.Clip
            : null;
}
