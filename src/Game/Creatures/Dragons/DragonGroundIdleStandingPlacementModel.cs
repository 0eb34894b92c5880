namespace Marrowvale.Game.Creatures;

/// <summary>The Dragon on the ground. On gold sand it lies down and dozes off, peeping now and then.</summary>
public class DragonGroundIdleStandingPlacementModel : CharacterIdleStandingPlacementModel
{
    private const float SecondsToSleep = 2;
    private const float SecondsShut = 5;
    private const float SecondsPeeping = 3;

    protected bool m_OnGoldSand;
    protected float m_TimeToGoSleep;
    protected bool m_SleepingAnim;
    protected bool m_EyesClosed;
    protected bool m_EyesSleepMode;
    protected float m_EyesChangeTime;

    public override void Construct()
    {
        base.Construct();
        m_OnGoldSand = OwnDepth?.GetHub()?.Node.Has<DragonSleepMarker>() ?? m_OnGoldSand;
        if (m_OnGoldSand)
        {
            m_TimeToGoSleep = SecondsToSleep;
            RefreshActionAnimation();
        }
        SetProcessing(true);
    }

    public override void RefreshActionAnimation()
    {
        if (m_OnGoldSand)
        {
            Sleep(m_SleepingAnim, dragging: false);
        }
        else
        {
            base.RefreshActionAnimation();
        }
    }

    public override void FixedUpdate()
    {
        if (!m_OnGoldSand)
        {
            return;
        }
        if (m_TimeToGoSleep > 0 && (m_TimeToGoSleep -= Clock.PhysicsDelta) <= 0)
        {
            m_SleepingAnim = true;
            RefreshActionAnimation();
        }
        if (m_EyesSleepMode && (m_EyesChangeTime -= Clock.PhysicsDelta) < 0)
        {
            SetEyes(!m_EyesClosed, whenOpen: CharacterEyesState.Specific3);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        if (m_OnGoldSand)
        {
            Sleep(asleep: false, dragging: false);
            Run<Dragon>(dragon => dragon.SpeedUp());
        }
        SetProcessing(false);
    }

    public void Sleep(bool asleep, bool dragging)
    {
        if (!m_OnGoldSand)
        {
            return;
        }
        m_SleepingAnim = m_EyesSleepMode = asleep;
        Run<Dragon>(dragon => dragon.HeadAnimationEnable(!asleep));
        if (!dragging)
        {
            Run<CharacterEmotions>(face => face.PlayExpression(ExpressionType.Default, loop: true, silent: true));
        }
        SetEyes(asleep, whenOpen: CharacterEyesState.Auto);
        Run<DragonBehaviourDecision>(decisions => decisions.SetBusy(asleep));
        Run<CharacterAnimator>(body => body.SetMainAnimation(asleep ? DragonAnimator.Sleep : DragonAnimator.Spot));
    }

    public void HeadDragStarted() => m_EyesSleepMode = false;

    public void HeadDragged() => m_TimeToGoSleep = SecondsToSleep;

    public void HeadDragEnded()
    {
        Sleep(asleep: false, dragging: true);
        m_TimeToGoSleep = SecondsToSleep;
    }

    private void SetEyes(bool closed, CharacterEyesState whenOpen)
    {
        m_EyesClosed = closed;
        m_EyesChangeTime = closed ? SecondsShut : SecondsPeeping;
        Run<CharacterEyes>(eyes => eyes.SetAnimationState(closed ? CharacterEyesState.Closed : whenOpen));
    }
}
