namespace Marrowvale.Game.Scene;

/// <summary>Lets a clip's event play one of a list of sounds.</summary>
public class SoundsFromAnim : Component
{
    public SoundType[] m_Sounds = [];
    public Node m_Position = null!;

    public void PlaySoundFromAnim(int n) => m_Position.PlaySound(m_Sounds[n]);
}
