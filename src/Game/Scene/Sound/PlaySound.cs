namespace Marrowvale.Game.Scene;

/// <summary>Lets a clip's event play the sound that it names.</summary>
public class PlaySound : Component
{
    public Node m_Position = null!;

    /// <summary>Not read: the event names the sound.</summary>
    public SoundType? m_Type;

    public void PlaySoundEffect(string soundType) => m_Position.PlaySound(soundType);
}

/// <summary>Lets a clip's event play one of a list of sounds.</summary>
public class SoundsFromAnim : Component
{
    public SoundType[] m_Sounds = [];
    public Node m_Position = null!;

    public void PlaySoundFromAnim(int n) => m_Position.PlaySound(m_Sounds[n]);
}
