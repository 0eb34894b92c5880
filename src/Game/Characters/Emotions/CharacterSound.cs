/*
 * Finds a clip for an expression in the character's parameters, plays it and tells the caller how
 * long it lasts. PlaySound remembers the playing element so that StopAllSounds can reach it later,
 * and both first drop the elements that have finished. Whose turn it is among the takes is counted
 * in the sound lists, not in the voice.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A character's voice: the next take of an expression, which a later expression can cut short.</summary>
public class CharacterSound : InteractableObject
{
    protected const float FadeSeconds = 0.4f;

    public float m_InitialPitch = 1;

    protected readonly List<AudioElement> m_AudioElement = [];
    protected float m_Pitch = 1;

    protected float Pitch => m_Pitch * m_InitialPitch;

    public void SetPitch(float p) => m_Pitch = p;

    public override void ResetState()
    {
        base.ResetState();
        // Must come before Clear, which drops the references that stopping goes through.
        StopAllSounds();
        m_AudioElement.Clear();
        StopAllRoutines();
    }

    /// <returns>The seconds that the sound lasts; 1 when there is none.</returns>
    public float PlaySound(ExpressionType type, bool loop = false)
    {
        var clip = NextClip((int)type);
        ForgetFinished();
        if (clip is null)
        {
            return 1;
        }

        m_AudioElement.Add(CreateAudio(clip, loop));
        // A higher pitch plays faster: a 3-second clip at pitch 1.5 lasts 2 seconds.
        return loop ? CharacterEmotions.Endless : clip.Length / Pitch;
    }

    public void StopAllSounds()
    {
        ForgetFinished();
        m_AudioElement.ForEach(element => element.Stop());
    }

    public virtual AudioElement CreateAudio(SoundClip clip, bool loop) =>
        SoundManager.Instance.CreateAudio(
            clip,
            0,
            loop,
            Node,
            inGame: true,
            new PauseStopTime(FadeSeconds),
            new AudioPitch(Pitch)
        );

    private void ForgetFinished() => m_AudioElement.RemoveAll(element => element.IsFinished());

    private SoundClip? NextClip(int expression)
    {
        try
        {
            var data = Get<CharacterBase>()?.Parameters;
            // An expression beyond the array, an empty slot and an empty list all give null, and
            // so fall through to the names.
            return data?.m_EmotionSound.ElementAtOrDefault(expression)?.GetSound()
                ?? data?.m_EmotionSoundNames.ElementAtOrDefault(expression)?.GetSound();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Target", Name + " getting clip");
            return null;
        }
    }
}

/// <summary>The takes of one expression, given out in turn from the second on.</summary>
public class SoundList
{
    public List<SoundClip> m_Sounds = [];
    public int m_Index;

    public SoundClip? GetSound() => Next(m_Sounds, ref m_Index);

    internal static T? Next<T>(List<T> takes, ref int index)
        where T : class
    {
        // Steps before reading: with three takes and index 0, successive calls give takes 1, 2 and
        // 0.
        index++;
        return takes.Count == 0 ? null : takes[index % takes.Count];
    }
}

/// <summary>The takes of one expression by resource name, loaded as they come up.</summary>
public class SoundNameList
{
    public List<string> m_Sounds = [];
    public int m_Index;

    /// <summary>
    /// An empty name, or a template without a sound source, gives no clip, though the turn has
    /// moved on.
    /// </summary>
    public SoundClip? GetSound() =>
        SoundList.Next(m_Sounds, ref m_Index) is { Length: > 0 } name
            ? Catalog.Load<Template>("Audio/" + name)?.Get<SoundSource>()?.Clip
            : null;
}
