/*
 * Runs the map tutorial as a small state machine driven by two countdowns. A_Start arms
 * m_TutorialTime; when it runs out, OnFrame shows the first gesture still missing and arms
 * m_TutorialTime2. The gesture itself, reported through A_ZoomButton, A_Hold or A_Zoom, or the
 * second countdown running out, leads to Complete, which hides the prompt and arms the first
 * countdown again. A_Stop stores the tutorial as passed once no gesture is missing. Prompts are
 * found by key among the TutorialAnimation components on the stage.
 */
using System.Globalization;

namespace Marrowvale.Game.Features;

/// <summary>Teaches the map's three gestures, one prompt at a time: the zoom button, the drag and the pinch.</summary>
public class TutorialManagerTumbo : AdvancedBehaviour_Old
{
    public const string MapTutorial = "MapTutorial";

    private const string SettingPrefix = "Tutorial_";
    private const float PauseBetweenPrompts = 1.5f;
    private const float LongestPrompt = 12;
    private const float EnoughMove = 9;
    private const float EnoughZoom = 0.35f;

    public static TutorialManagerTumbo Instance = null!;

    private bool m_ZoomButtonPressed;
    private bool m_Zoomed;
    private bool m_Moved;
    /// <summary>
    /// The prompt on screen, or None between prompts. A_Pause leaves it set, so that A_Resume knows
    /// a prompt was interrupted.
    /// </summary>
    private Prompt m_State;

    /// <summary>Seconds until the next prompt.</summary>
    private float m_TutorialTime;

    /// <summary>Seconds until the prompt on screen gives up.</summary>
    private float m_TutorialTime2;
    private float m_MoveDistance;
    private float m_ZoomDistance;
    /// <summary>
    /// True from the A_Start of a tutorial not yet passed until A_Stop; pausing, resuming and
    /// saving do nothing without it.
    /// </summary>
    private bool m_Run;

    /// <summary>
    /// The order matters: StopAnimations loops from ZoomButton to Zoom, and KeyOf puts the number
    /// into the key.
    /// </summary>
    public enum Prompt
    {
        None,
        ZoomButton,
        Move,
        Zoom,
    }

    /// <summary>
    /// Gestures made before their prompt count too, so a player who has already dragged goes from
    /// the zoom button straight to the pinch.
    /// </summary>
    private Prompt FirstMissing =>
        !m_ZoomButtonPressed ? Prompt.ZoomButton
        : !m_Moved ? Prompt.Move
        : !m_Zoomed ? Prompt.Zoom
        : Prompt.None;

    /// <summary>
    /// Format "D" writes the number, so Move gives "TutorialMap2"; a prompt's m_Key must match
    /// this.
    /// </summary>
    public static string KeyOf(Prompt prompt) => "TutorialMap" + prompt.ToString("D");

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame()
    {
        // The countdown acts only on the frame that takes it from above zero to zero or below, so
        // zero means switched off.
        if (m_TutorialTime > 0 && (m_TutorialTime -= Clock.Delta) <= 0)
        {
            if (FirstMissing != Prompt.None)
            {
                m_State = FirstMissing;
                Show(KeyOf(m_State), true);
            }
            m_TutorialTime2 = LongestPrompt;
        }
        // A prompt that times out counts as done, so the tutorial moves on without the gesture.
        // The check for None matters because this countdown can outlive its prompt.
        if (m_TutorialTime2 > 0 && (m_TutorialTime2 -= Clock.Delta) <= 0 && m_State != Prompt.None)
        {
            Complete(m_State, PauseBetweenPrompts);
        }
    }

    public bool IsTutorialPassed(string key) => StoredSettings.Game.GetInt(SettingPrefix + key) == 1;

    public void SetTutorialPassed(string key)
    {
        StoredSettings.Game.SetInt(SettingPrefix + key, 1);
        StoredSettings.Game.Save();
    }

    public void A_Start()
    {
        Reset();
        if (IsTutorialPassed(MapTutorial))
        {
            // With nothing missing and both countdowns at zero, no prompt appears.
            m_ZoomButtonPressed = m_Moved = m_Zoomed = true;
            return;
        }
        m_Run = true;
        m_TutorialTime = PauseBetweenPrompts;
    }

    public void A_Pause()
    {
        if (m_Run)
        {
            StopAnimations();
            m_TutorialTime = m_TutorialTime2 = 0;
        }
    }

    public void A_Resume()
    {
        if (m_Run)
        {
            m_TutorialTime2 = m_MoveDistance = m_ZoomDistance = 0;
            // The interrupted prompt returns after 1.5 s, chosen afresh by FirstMissing.
            m_TutorialTime = m_State == Prompt.None ? 0 : PauseBetweenPrompts;
        }
    }

    public void A_Hold(float dif)
    {
        if ((m_MoveDistance += dif) > EnoughMove)
        {
            Complete(Prompt.Move, PauseBetweenPrompts);
        }
    }

    public void A_Zoom(float zoomdif)
    {
        // Both directions add up: 0.2 followed by -0.2 makes 0.4, which passes 0.35.
        if (zoomdif != 0 && (m_ZoomDistance += MathF.Abs(zoomdif)) > EnoughZoom)
        {
            // No pause is needed, since the pinch is prompted last and nothing follows it.
            Complete(Prompt.Zoom, nextAfter: 0);
        }
    }

    public void A_ZoomButton() => Complete(Prompt.ZoomButton, PauseBetweenPrompts);

    public void A_Stop()
    {
        StopAnimations();
        // Must come before Reset, which clears the flags FirstMissing reads. A tutorial left
        // halfway is not stored and starts over next time.
        if (m_Run && !IsTutorialPassed(MapTutorial) && FirstMissing == Prompt.None)
        {
            SetTutorialPassed(MapTutorial);
        }
        Reset();
        m_Run = false;
    }

    public void Show(string key, bool on)
    {
        foreach (var prompt in Stage.FindAll<TutorialAnimation>().Where(prompt => prompt.Getkey() == key))
        {
            if (on)
            {
                prompt.StartAnimation();
            }
            else
            {
                prompt.StopAnimation();
            }
        }
    }

    public void StopAnimations()
    {
        for (var prompt = Prompt.ZoomButton; prompt <= Prompt.Zoom; prompt++)
        {
            Show(KeyOf(prompt), false);
        }
    }

    public void Reset()
    {
        m_ZoomButtonPressed = m_Moved = m_Zoomed = false;
        m_State = Prompt.None;
        m_TutorialTime = m_TutorialTime2 = m_MoveDistance = m_ZoomDistance = 0;
    }

    /// <summary>Counts a gesture as done, and takes its prompt away if that is the one on screen.</summary>
    private void Complete(Prompt gesture, float nextAfter)
    {
        m_ZoomButtonPressed |= gesture == Prompt.ZoomButton;
        m_Moved |= gesture == Prompt.Move;
        m_Zoomed |= gesture == Prompt.Zoom;
        // A gesture made early only sets its flag; the prompt on screen and its countdown carry
        // on.
        if (m_State == gesture)
        {
            StopAnimations();
            m_State = Prompt.None;
            m_TutorialTime = nextAfter;
        }
    }
}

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
        // Set even when the phase has no clip, so IsShown follows the phase and not the clip.
        m_Index = index;
        if (ClipOf(index) is not { } clip)
        {
            return 0;
        }
        m_Animation.CrossFade(clip, FadeTime);
        return m_Animation.LengthOf(clip) - FadeTime;
    }

    public void StartAnimation()
    {
        if (IsShown)
        {
            return;
        }
        // A prompt called back while leaving is first put to rest, so that it appears from the
        // resting pose.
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
        StopAllRoutines();
        // Play runs while the arguments are evaluated, so the phase begins now and only the
        // follow-up waits.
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
        // The first clip whose name contains the mark wins, wherever the mark stands in the name.
        return m_Animation.Clips.Find(clip => clip.Name.Contains(mark, StringComparison.Ordinal))?.Name;
    }
}
