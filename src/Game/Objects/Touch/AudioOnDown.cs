/*
 * Answers a finger on an object with sound: one-shot sounds when it lands or lifts, or a loop that
 * runs between the two. The loop is prepared in Init and kept in m_Audio; pressing and releasing
 * only unpause and pause it, while a separate flag decides whether a press may be heard at all.
 */
namespace Marrowvale.Game.Objects;

/// <summary>Answers a touch with a sound, and with one more picked by chance if there is a choice.</summary>
public class AudioOnDown : InteractableObject
{
    private const int Draws = 1_000_000;

    public SoundType m_Sound;
    public SoundType[] m_RandomSoundFromArray = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(m_Sound);
        if (m_RandomSoundFromArray.Length > 0)
        {
            // The remainder turns the draw into a valid index: a draw of 7 among 3 sounds picks
            // index 1.
            Node.PlaySound(m_RandomSoundFromArray[Rng.Range(0, Draws) % m_RandomSoundFromArray.Length]);
        }
    }
}

/// <summary>A sound that runs for as long as the object is held.</summary>
public class AudioLoopOnDown : InteractableObject
{
    public SoundType m_Sound;

    protected AudioElement? m_Audio;
    protected bool m_SoundEnabled;

    public override void Init()
    {
        base.Init();
        Refresh();
        m_SoundEnabled = true;
    }

    public void Refresh() => m_Audio = Node.PrepareLoop(m_Sound);

    public void SetAudio(SoundType t, bool inGame, params AudioParameter?[]? parameters)
    {
        // Stops the old loop before its reference is overwritten. This also clears the enabled
        // flag, which is why the flag is set again below.
        SetNoAudio();
        m_Audio = SoundManager.Instance.CreateAudioLoop(t, Node, inGame, parameters);
        m_SoundEnabled = true;
    }

    public void SetNoAudio()
    {
        m_Audio?.Stop();
        m_Audio = null;
        m_SoundEnabled = false;
    }

    public void SetSoundEnable(bool e)
    {
        m_SoundEnabled = e;
        // Disabling silences the loop at once, but enabling is heard immediately only while the
        // object is held; otherwise the next press starts it.
        if (!e || m_Pressed)
        {
            m_Audio?.Pause(!e);
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_SoundEnabled)
        {
            m_Audio?.Pause(false);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        m_Audio?.Pause(true);
        base.ActionUp(mousePosition);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }
}

/// <summary>Plays a sound when the finger lets go.</summary>
public class AudioOnUp : InteractableObject
{
    public SoundType m_Sound;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Node.PlaySound(m_Sound);
    }
}
