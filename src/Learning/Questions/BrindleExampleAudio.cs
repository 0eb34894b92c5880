namespace Marrowvale.Learning.Questions;

/// <summary>Shows a game's developer how to follow the learning layer: its sound plays while the game is covered.</summary>
public sealed class BrindleExampleAudio : Component
{
    public SoundSource audioSource = null!;

    public override void OnFirstFrame() => BrindleUI.Instance.UIToggleEvent += HandleAudio;

    public override void OnTearDown() => BrindleUI.Instance.UIToggleEvent -= HandleAudio;

    public void HandleAudio(bool val)
    {
        if (val)
        {
            PlayAudio();
        }
        else
        {
            StopAudio();
        }
    }

    public void PlayAudio()
    {
        EngineLog.Info("Play Audio");
        audioSource.Play();
    }

    public void StopAudio()
    {
        EngineLog.Info("Audio Stopped");
        audioSource.Stop();
    }
}
