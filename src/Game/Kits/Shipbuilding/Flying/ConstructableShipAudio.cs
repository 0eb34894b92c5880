namespace Marrowvale.Game.Kits;

/// <summary>The engine of a built ship, heard while it flies.</summary>
public class ConstructableShipAudio : InteractableObject
{
    private const float FadeSeconds = 1.5f;
    private const float Level = 0.3f;

    public SoundType m_Sound;

    private AudioElement? m_Audio;
    private bool m_On;

    public override void Init()
    {
        base.Init();
        SetAudio(m_Sound, inGame: true, new PauseStopTime(FadeSeconds), new Volume(Level));

        // A loaded ship may be hovering before it has a sound.
        EnableAudio(m_On);
    }

    public void SetAudio(SoundType sound, bool inGame, params AudioParameter?[]? parameters)
    {
        m_Audio?.Stop();
        m_Audio = SoundManager.Instance.CreateAudioLoop(sound, Node, inGame, parameters);
    }

    public void EnableAudio(bool on)
    {
        m_On = on;
        m_Audio?.Pause(!on);
    }
}
