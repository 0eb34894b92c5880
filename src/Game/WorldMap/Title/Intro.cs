namespace Marrowvale.Game.WorldMap;

/// <summary>The title screen: its entrances, its music and the play button that leads to the map.</summary>
public class Intro : GUIComponent
{
    public const string FirstScreen = "FirstScreen";
    public const string FromIslandsToIntro = "FromIslandsToIntro";
    public const string IntroEnd = "IntroEnd";

    private const float NoPendingHide = -1;
    private const float HideDelay = 2;
    private const float NumbernookDelay = 2;
    private const float MusicFadeTime = 1.5f;

    public static Intro Instance = null!;

    public StateAnimator m_Animator = null!;

    /// <summary>Everything that is seen, below this component's node.</summary>
    public Node m_Intro = null!;
    public UiButton m_PlayButton = null!;
    public SoundClip m_IntroAudio = null!;

    /// <summary>The way into the learning layer's maths area.</summary>
    public Node numbernook = null!;

    private float m_TimeToDisable = NoPendingHide;
    private AudioElement? m_Audio;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        m_PlayButton.Clicked.Add(OnPlay);
        SceneObjectHelper.SetLocalPositionX(m_PlayButton.Node, 0);
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        InstanceStop(ref Instance);
    }

    public override void OnFrame()
    {
        if (m_TimeToDisable > 0 && (m_TimeToDisable -= Clock.Delta) <= 0)
        {
            m_Intro.SetActive(false);
        }
    }

    public void Enable(GameStateAnimationValue startValue)
    {
        m_TimeToDisable = NoPendingHide;
        m_Intro.SetActive(true);
        if (startValue == GameStateAnimationValue.BackInAnimation)
        {
            m_Animator.Play(FromIslandsToIntro);
        }
        else if (startValue == GameStateAnimationValue.StartInAnimation)
        {
            m_Animator.Play(FirstScreen);
            Fader.Instance.FadeOut(null);
        }

        Offset(Node.Parent!, m_Intro);
        PlayMusic();
        StartRoutine(ActivateNumbernook());
    }

    /// <summary>Switches all the title's buttons. They stay in sight.</summary>
    public void TakeTaps(bool value) => m_Intro.Get<UiGroup>()?.Interactable = value;

    public void Disable(bool instant)
    {
        m_TimeToDisable = instant ? NoPendingHide : HideDelay;
        if (instant)
        {
            m_Intro.SetActive(false);
        }

        m_Audio?.Pause(true);
    }

    public void OnPlay()
    {
        // The button can still be hit while the title is leaving.
        if (StateManager.Current is not IntroState)
        {
            return;
        }

        m_Animator.Play(IntroEnd);
        GuiSounds.Click();
        StateManager.Instance.SetState(new MapStateFromIntro());
    }

    private void PlayMusic()
    {
        if (m_Audio is null)
        {
            m_Audio = SoundManager.Instance.CreateAudioLoop(
                m_IntroAudio,
                Node,
                false,
                new PauseStopTime(MusicFadeTime)
            );
            m_Audio.GetObject()?.Add<AudioMuteController>();
        }

        m_Audio.Pause(false);
    }

    private IEnumerator ActivateNumbernook()
    {
        yield return Wait.Seconds(NumbernookDelay);
        numbernook.SetActive(true);
    }
}

/// <summary>Lets an event of the title's entrance set the play button's own animation going.</summary>
public class IntroButtonColoring : Component
{
    public ClipPlayer m_ButtonAnimation = null!;
    public int m_Index = 1;

    public void UpdateLastColor() => m_ButtonAnimation.Play();
}

/// <summary>The title screen with a second button, which leads straight to Santa's workshop.</summary>
public class IntroXmas2021 : Intro
{
    public UiButton m_XmasButton = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        m_PlayButton.Clicked.Add(OnPlay);
        m_XmasButton.Clicked.Add(OnXmas);
    }

    public void OnXmas()
    {
        GuiSounds.Click();
        (StateManager.Current as IntroState)?.XmasJump();
    }
}
