namespace Marrowvale.Game.Scene;

/// <summary>Makes the sound on its object obey the player's music switch.</summary>
public sealed class AudioMuteController : Component
{
    // Looked up each time, since the switch can be thrown before this component's first frame.
    private AudioController m_AudioController => Get<AudioController>()!;

    public override void OnFirstFrame() => SoundEnabledChanged(SoundManager.Instance.IsMusicEnabled());

    /// <summary>Switching off silences at once; after switching on, the owner has to resume its sound.</summary>
    public void SoundEnabledChanged(bool value)
    {
        m_AudioController.SetMuted(!value);
        if (value)
        {
            m_AudioController.ResumeAudio();
        }
    }
}
