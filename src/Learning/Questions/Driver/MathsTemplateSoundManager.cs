/*
 * Plays the sounds of a question run through two sources, which can sound at the same time. The
 * first carries nearly everything; the second takes the solution voice, and the counter sound when
 * the first is busy. The play methods end in Play, which replaces whatever its source held. The
 * solution voice is downloaded from the first frame on.
 */
namespace Brindle.MathsTemplate;

/// <summary>Plays every sound of a question run. A new sound replaces the one before, so voices never overlap.</summary>
public sealed class MathsTemplateSoundManager : Component
{
    /// <summary>
    /// Set by the first instance in OnCreate. The intro and outro screens use it without a null
    /// check, so it must exist before they are shown.
    /// </summary>
    public static MathsTemplateSoundManager m_instance = null!;

    public SoundClip? correctOptionSound;
    public SoundClip? wrongOptionSound;
    public SoundClip? correctMascotSound;
    public SoundClip? wrongMascotSound;
    public SoundClip? pokeMascotSound;
    public SoundClip? impatientMascotSound;
    public SoundClip? questionCounterSound;
    public SoundClip? introScreenSound;
    public SoundClip? outroScreenSound;

    /// <summary>The voice that introduces a solution, once it has been downloaded.</summary>
    public SoundClip? correctAnswerHintSound;
    public SoundSource m_audioSource = null!;
    public SoundSource m_audioSource2 = null!;

    public override void OnCreate()
    {
        // A second instance removes its whole node and leaves the first in place.
        if (m_instance != null)
        {
            Node.Destroy();
            return;
        }
        m_instance = this;
    }

    public override void OnFirstFrame() => GetCorrectHintVoiceOver();

    public void PlayCorrectSound(float vol) => Play(m_audioSource, correctOptionSound, vol);

    public void PlayWrongSound(float vol) => Play(m_audioSource, wrongOptionSound, vol);

    public void PlayCorrectMascotSound(float vol) => Play(m_audioSource, correctMascotSound, vol);

    public void PlayWrongMascotSound(float vol) => Play(m_audioSource, wrongMascotSound, vol);

    public void PlayPokeSound(float vol) => Play(m_audioSource, pokeMascotSound, vol);

    public void PlayImpatientSound(float vol) => Play(m_audioSource, impatientMascotSound, vol);

    /// <summary>
    /// Moves to the second source while the first is playing, so counting the badges does not cut
    /// off the intro sound.
    /// </summary>
    public void PlayCounterSound(float vol) =>
        Play(m_audioSource.IsPlaying ? m_audioSource2 : m_audioSource, questionCounterSound, vol);

    public void PlayIntroScreenSound(float vol)
    {
        Play(m_audioSource, introScreenSound, vol);
        BrindleAudioManager.Instance.Play("Intro_Ollop_Short");
    }

    public void PlayOutroScreenSound(float vol) => Play(m_audioSource, outroScreenSound, vol);

    public void PlayQuestionClip(SoundClip m_clip, float vol) => Play(m_audioSource, m_clip, vol);

    public void PlayCorrectAnswerHintVO(float vol)
    {
        // Without a clip this call stays silent and starts a download; a later call can play the
        // voice once it has arrived.
        if (correctAnswerHintSound is null)
        {
            GetCorrectHintVoiceOver();
            return;
        }
        Play(m_audioSource2, correctAnswerHintSound, vol);
    }

    public void StopAllSounds()
    {
        m_audioSource.Stop();
        m_audioSource2.Stop();
    }

    /// <summary>
    /// Returns before the clip is there: the routine fills correctAnswerHintSound when the download
    /// reports back. The address is looked up as localized text on each call.
    /// </summary>
    public void GetCorrectHintVoiceOver()
    {
        var address = Facade.LocalizeText(BrindleDynamicJsonKeys.VoiceOver_Solution_Text);
        StartRoutine(AudioUtility.DownloadAudioClip(address, clip => correctAnswerHintSound = clip));
    }

    private static void Play(SoundSource source, SoundClip? clip, float volume)
    {
        source.Volume = volume;
        source.Clip = clip;
        source.Play();
    }
}
