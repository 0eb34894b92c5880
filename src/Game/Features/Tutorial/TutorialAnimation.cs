/*
 * Moves one prompt through rest, appear, loop and disappear, with m_Index holding the current
 * phase. StartAnimation and StopAnimation enter a phase through PlayThen, which starts its clip at
 * once and schedules the follow-up. IsShown makes repeated starts or stops harmless.
 */
using System.Globalization;

namespace Marrowvale.Game.Features;

/// <summary>One prompt of the map's tutorial. Its clips have "_0" to "_3" in their names, one for each phase.</summary>
public class TutorialAnimation : AdvancedBehaviour_Old
{
    private const int Resting = 0;
    private const int Appearing = 1;
    private const int Looping = 2;
    private const int Disappearing = 3;
    private const float FadeTime = 0.3f;

    public string m_Key = "";
    public ClipPlayer m_Animation = null!;

    private int m_Index;

    public bool IsShown => m_Index is Appearing or Looping;

    public override void OnCreate() => Rest();

    public string Getkey() => m_Key;

    /// <summary>Fades into a phase, and gives the seconds after which the next one should begin to fade in.</summary>
    public float Play(int index)
    {
        m_Index = index;
        if (ClipOf(index) is not { } clip)
        {
            // Without a clip the phase lasts no time, so the follow-up is scheduled with a zero
            // delay.
            return 0;
        }
        m_Animation.CrossFade(clip, FadeTime);
        // Leaving 0.3 s early lets the next clip fade in over this one's tail: a 1 s clip gives
        // 0.7.
        return m_Animation.LengthOf(clip) - FadeTime;
    }

    public void StartAnimation()
    {
        if (IsShown)
        {
            return;
        }
        if (m_Index == Disappearing)
        {
            Rest();
        }
        PlayThen(Appearing, () => Play(Looping));
    }

    public void StopAnimation()
    {
        if (IsShown)
        {
            PlayThen(Disappearing, Rest);
        }
    }

    private void PlayThen(int phase, NoArgumentDelegate next)
    {
        // Cancels the earlier follow-up; otherwise a pending Rest could cut off a prompt that has
        // just been started again.
        StopAllRoutines();
        StartRoutine(DelayedMethod(next, Play(phase)));
    }

    private void Rest()
    {
        m_Index = Resting;
        m_Animation.Stop();
        if (ClipOf(Resting) is { } clip)
        {
            m_Animation.Play(clip);
        }
    }

    private string? ClipOf(int phase)
    {
        var mark = "_" + phase.ToString(CultureInfo.InvariantCulture);
        return m_Animation.Clips.Find(clip => clip.Name.Contains(mark, StringComparison.Ordinal))?.Name;
    }
}
