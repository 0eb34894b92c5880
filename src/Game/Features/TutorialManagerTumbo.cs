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
    private Prompt m_State;

    /// <summary>Seconds until the next prompt.</summary>
    private float m_TutorialTime;

    /// <summary>Seconds until the prompt on screen gives up.</summary>
    private float m_TutorialTime2;
    private float m_MoveDistance;
    private float m_ZoomDistance;
    private bool m_Run;

    public enum Prompt
    {
        None,
        ZoomButton,
        Move,
        Zoom,
    }

    private Prompt FirstMissing =>
        !m_ZoomButtonPressed ? Prompt.ZoomButton
        : !m_Moved ? Prompt.Move
        : !m_Zoomed ? Prompt.Zoom
        : Prompt.None;

    public static string KeyOf(Prompt prompt) => "TutorialMap" + prompt.ToString("D");

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame()
    {
        if (m_TutorialTime > 0 && (m_TutorialTime -= Clock.Delta) <= 0)
        {
            if (FirstMissing != Prompt.None)
            {
                m_State = FirstMissing;
                Show(KeyOf(m_State), true);
            }
            m_TutorialTime2 = LongestPrompt;
        }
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
        if (zoomdif != 0 && (m_ZoomDistance += MathF.Abs(zoomdif)) > EnoughZoom)
        {
            Complete(Prompt.Zoom, nextAfter: 0);
        }
    }

    public void A_ZoomButton() => Complete(Prompt.ZoomButton, PauseBetweenPrompts);

    public void A_Stop()
    {
        StopAnimations();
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
        if (m_State == gesture)
        {
            StopAnimations();
            m_State = Prompt.None;
            m_TutorialTime = nextAfter;
        }
    }
}
