namespace Marrowvale.Game.Characters;

/// <summary>The takes of one expression, given out in turn from the second on.</summary>
public class SoundList
{
    public List<SoundClip> m_Sounds = [];
    public int m_Index;

    public SoundClip? GetSound() => Next(m_Sounds, ref m_Index);

    internal static T? Next<T>(List<T> takes, ref int index)
        where T : class
    {
        index++;
        return takes.Count == 0 ? null : takes[index % takes.Count];
    }
}
