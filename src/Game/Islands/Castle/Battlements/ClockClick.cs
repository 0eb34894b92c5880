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
