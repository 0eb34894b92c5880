/*
 * Runs a wall clock that shows the time, strikes on a tap or on the hour, and carries a fairy out
 * when its doors open. The clip moves the holder she is snapped to; at its forward end she is
 * released and the clip is rewound, so that the spot is back inside for her return. Snapping her
 * in again rewinds the clip and closes the doors. A strike hushes the ticking and makes the hands
 * whirl; the hands, for their part, call the clock when they read a full hour.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The wall clock: a tap strikes it and works its doors, behind which a fairy lives. On means open.</summary>
public class ClockClick : Simple2StateObjectWithActionDown
{
    private const float TickVolume = 0.2f;
    private const float HushedTickVolume = 0.1f;
    private const float SecondsHushed = 3;

    public TweenLocalRotation m_LeftDoorTween = null!;
    public TweenLocalRotation m_RightDoorTween = null!;
    public ClockTime m_ClockTime = null!;
    public SnapperHolder m_FairySH = null!;
    public ClipPlayer m_FaceAnimator = null!;

    /// <summary>Forward carries the fairy out.</summary>
    public OptiTwoStateAnimation m_Animation = null!;

    private AudioElement? m_TickSound;
    /// <summary>
    /// Seconds of hush left; at zero or less the tick is back at its usual volume and there is
    /// nothing to count.
    /// </summary>
    private float m_TimeToReturnTick;
    private AudioElement? m_DingDongAudio;

    private bool HasFairy => m_FairySH.GetAnySnappedSnapper() != null;

    public override void Init()
    {
        base.Init();
        m_TickSound = Node.PrepareLoop(CastleSounds.Floor3.ClockTick, new Volume(TickVolume));
        m_Animation.SetAnimationEndMethod(End);
    }

    public override void PostLoad()
    {
        m_TickSound?.Pause(false);
        RewindFairy();
    }

    public override void PreSave()
    {
        base.PreSave();
        if (m_On && HasFairy)
        {
            m_Animation.Play(true, fast: true);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_DingDongAudio?.Stop();
        m_DingDongAudio = null;
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        // The clip may still be carrying the fairy when the tap comes. She is let go first,
        // because closing rewinds the clip and would take her back in.
        if (m_On)
        {
            End(true);
        }
        base.ActionDown(mousePosition, index);
        PlayDingDongEffect();
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        if (on && HasFairy)
        {
            m_Animation.Play(true, silent);
        }
        else
        {
            RewindFairy();
        }
        m_LeftDoorTween.Play(on);
        m_RightDoorTween.Play(on);
        if (!silent)
        {
            Node.PlaySound(on ? CastleSounds.DoorsOpen : CastleSounds.DoorsClose);
        }
        // The bodies at the fairy's spot follow the doors, so that she cannot be caught hold of
        // while they are shut.
        foreach (var body in m_FairySH.Node.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            body.EnableBy(on, this.HashKey());
        }
    }

    public override void OnPhysicsStep()
    {
        if (m_TimeToReturnTick <= 0)
        {
            return;
        }
        m_TimeToReturnTick -= Clock.PhysicsDelta;
        if (m_TimeToReturnTick <= 0)
        {
            m_TickSound?.SetParameter(new Volume(TickVolume));
        }
    }

    /// <summary>The fairy's clip has ended; if she is out, she is free.</summary>
    public void End(bool direction)
    {
        // A backward run ends with the spot inside, so there is nobody to free.
        if (direction && HasFairy)
        {
            m_FairySH.ReleaseForced();
            RewindFairy();
        }
    }

    public void PlayDingDongEffect()
    {
        m_TickSound?.SetParameter(new Volume(HushedTickVolume));
        m_TimeToReturnTick = SecondsHushed;
        // Quick taps cut the last chime short instead of piling up, and each one restarts the
        // hush.
        m_DingDongAudio?.Stop();
        m_DingDongAudio = Node.PlaySound(CastleSounds.Floor3.ClockDingDong);
        m_ClockTime.RotateArrows();
    }

    public void HourDong()
    {
        PlayDingDongEffect();
        m_FaceAnimator.Play();
    }

    public void BeforeSnap() => RewindFairy();

    public void PostRelease() => RewindFairy();

    public void AfterSnap()
    {
        RewindFairy();
        SetOn(false, silent: false);
    }

    private void RewindFairy() => m_Animation.Play(false, fast: true);
}

/// <summary>The wall clock's hands, which show the real time of day and whirl round at every strike.</summary>
public class ClockTime : InteractableObject
{
    private const int StepsBetweenReadings = 30;
    private const float SecondsBusy = 5;
    private const float HourWhirl = 1440;
    private const float HourWhirlSeconds = 1.6f;
    private const float MinuteWhirl = -1080;
    private const float MinuteWhirlSeconds = 1.7f;

    public Node m_Hours = null!;
    public Node m_Minutes = null!;
    public ClockClick m_Clock = null!;

    private int m_PrevMinutes;
    private float m_RotationBusyTime;

    public override void PostLoad()
    {
        // The first reading after a load thus counts as new and sets the hands, unless it is
        // 00:00, which is minute 0 itself.
        m_PrevMinutes = 0;
        m_RotationBusyTime = 0;
    }

    public override void OnPhysicsStep()
    {
        if (m_RotationBusyTime > 0)
        {
            m_RotationBusyTime -= Clock.PhysicsDelta;
        }
        else if (AdvancedTime.Instance.GetFixedFrame() % StepsBetweenReadings == 0)
        {
            Show(Clock.Now);
        }
    }

    /// <summary>
    /// Later times give more negative angles. At 15:30 the hour hand gets (0.5 + 15) * -30 = -465
    /// degrees, a full turn and 105 more, which is half past three. The minute hand gets 30 * -6 =
    /// -180.
    /// </summary>
    public void SetTime(int hours, int minutes)
    {
        m_Hours.LocalAngles = new(0, 0, (minutes / 60f + hours) * -360 / 12);
        m_Minutes.LocalAngles = new(0, 0, minutes * -360f / 60);
    }

    public void RotateArrows()
    {
        m_RotationBusyTime = SecondsBusy;
        var now = Clock.Now;
        SetTime(now.Hour, now.Minute);
        // Both whirls are whole turns, four one way and three the other, so the hands end on the
        // time just set. They take under two seconds, well within the five for which readings are
        // held off.
        Whirl(m_Hours, HourWhirl, HourWhirlSeconds);
        Whirl(m_Minutes, MinuteWhirl, MinuteWhirlSeconds);
    }

    private static void Whirl(Node hand, float degrees, float seconds) =>
        TweenRotationLinear.Begin(hand, seconds, hand.LocalAngles + new Vec3(0, 0, degrees));

    private void Show(DateTime now)
    {
        var minuteOfDay = now.Hour * 60 + now.Minute;
        if (minuteOfDay == m_PrevMinutes)
        {
            return;
        }
        // Stored before the strike, so that later readings within the same minute neither set the
        // hands nor strike again.
        m_PrevMinutes = minuteOfDay;
        SetTime(now.Hour, now.Minute);
        if (now.Minute == 0)
        {
            m_Clock.HourDong();
        }
    }
}

/// <summary>The states of the clock's fairy, who hovers wherever she is let go.</summary>
public class FairyBehaviourModel : LeviathandCharacterBehaviourModel
{
    public const string ClockLeave = "ClockLeave";

    public FairyBehaviourModel() => Add(ClockLeave, typeof(FairyClockLeavePlacementModel));
}

/// <summary>A state of the fairy that nothing enters: the clock's own clip carries her out.</summary>
public class FairyClockLeavePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        EngineLog.Info("placement model");
        base.Construct();
    }
}

/// <summary>The fairy's place in the clock, whose doors close behind her.</summary>
public class FejaSH : SnapperHolder
{
    public ClockClick m_Clock = null!;

    public override void Snap(Snapper snapper)
    {
        // The clip moves this holder, so it is rewound before the fairy is attached to it.
        m_Clock.BeforeSnap();
        base.Snap(snapper);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);

        // Rewinding the clip moves the spot, and must not pull the fairy back in with it.
        if (snapper.Node.IsWithin(Node))
        {
            snapper.Node.SetParent(null);
        }
        m_Clock.PostRelease();
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Clock.AfterSnap();
    }
}
