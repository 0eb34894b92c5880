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

/// <summary>Marks the hub of a ground as gold sand, on which the Dragon falls asleep.</summary>
public class DragonSleepMarker : Component;

/// <summary>What body and wings do for one main animation, and how long the wings take to change.</summary>
public record WingedPose(string Body, string Wings, float FadeSeconds = WingedAnimator.SettleSeconds);

/// <summary>The animator of a four-legged creature whose wings have a player of their own.</summary>
public abstract class WingedAnimator : HorseAnimator
{
    public const float SettleSeconds = 0.4f;

    protected const float TakeOffSeconds = 0.6f;

    /// <summary>The wings' player.</summary>
    public ClipPlayer m_AltAnimation = null!;

    [Transient]
    public string m_LastAnimationNameAlt = "";

    /// <summary>Any other name is ignored.</summary>
    protected abstract IReadOnlyDictionary<string, WingedPose> Poses { get; }

    public override void OnActivate()
    {
        // The base repeats the body's animation, which alone does not tell what the wings were doing.
        var wings = m_LastAnimationNameAlt;
        base.OnActivate();
        SetAltAnimation(wings, SettleSeconds);
    }

    public override void SetMainAnimation(string animation)
    {
        if (!string.IsNullOrEmpty(animation) && Poses.TryGetValue(animation, out var pose))
        {
            base.SetMainAnimation(pose.Body);
            SetAltAnimation(pose.Wings, pose.FadeSeconds);
        }
    }

    public void SetAltAnimation(string name, float time)
    {
        m_LastAnimationNameAlt = name;
        if (name.Length > 0 && m_AltAnimation.IsRunning)
        {
            m_AltAnimation.CrossFade(name, time);
        }
    }
}

/// <summary>Moves the Dragon's body and, in step with it, its wings.</summary>
public class DragonAnimator : WingedAnimator
{
    public const string Sleep = "Sleep";

    /// <summary>Lying awake.</summary>
    public const string Spot = "Spot";

    private static readonly Dictionary<string, WingedPose> DragonPoses = new()
    {
        ["Fly"] = new("Fly", "WingsFly", TakeOffSeconds),
        ["Idle"] = new("Idle", "WingsIdle"),
        ["IdleStatic"] = new("IdleStatic", "WingsIdle"),
        ["Dancing"] = new("Dancing", "WingsIdle"),
        ["Lay"] = new("Lay", "WingsLay"),
        [Sleep] = new("Lay", "WingsSleep"),
        [Spot] = new("Lay", "WingsSpot"),
    };

    protected override IReadOnlyDictionary<string, WingedPose> Poses => DragonPoses;
}
