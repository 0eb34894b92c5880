namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of a witch's broom, which flies nose down, with a sound and a trail, while somebody is on it.</summary>
public class BromBehaviourModel : LeviathanInertionBehaviourModel
{
    private const float FadeInSeconds = 1;
    private const float FadeOutSeconds = 0.3f;
    private const float FlyingTilt = -15;
    private const float BobFadePerSecond = 2;
    private const float BobRadiansPerSecond = 2.5f;
    private const float BobHeight = 0.3f;

    public BromAnimController m_AnimController = null!;

    /// <summary>Without it, any bobbing is up to the flight's clip.</summary>
    public bool m_FloatViaCode;
    public SoundType m_StartFlyAudioType;
    public SoundType m_FlyAudioType;
    public ParticleEmitter[] m_FlyParticles = [];
    private AudioElement? m_FlyAudio;

    public BromBehaviourModel() => Add(PlacementStates.Selector, typeof(ScateBoadSelectorPlacementModel));

    public override void Init()
    {
        base.Init();
        m_FlyAudio = Node.PrepareLoop(m_FlyAudioType);
    }

    // Clips stop while their floor is hidden.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_Fly)
        {
            m_AnimController.StartAnim();
        }
    }

    public void StartFly() => Node.PlaySound(m_StartFlyAudioType);

    public override void SetFlyMode(bool fly)
    {
        m_Fly = fly;
        m_FlyAudio?.SetParameter(new PauseStopTime(fly ? FadeInSeconds : FadeOutSeconds));
        m_FlyAudio?.Pause(!fly);
        if (fly)
        {
            m_AnimController.StartAnim();
        }
        else
        {
            m_AnimController.StopAnim();
        }
        ToggleParticles(fly);
    }

    public void ToggleParticles(bool on) => Array.ForEach(m_FlyParticles, trail => Misc.EnableEmission(trail, on));

    public override void UpdateRotatorAngle()
    {
        if (m_RotatorTransform != null)
        {
            m_AngleTarget = m_Fly ? FlyingTilt : 0;
        }
    }

    public override void UpdateModelPosition()
    {
        if (!m_FloatViaCode || m_ModelTransform == null)
        {
            return;
        }

        m_FlyFactor = Maths.MoveTowards(m_FlyFactor, m_Fly && !m_Pressed ? 1 : 0, BobFadePerSecond * Clock.Delta);
        var wave = 0.5f * MathF.Sin(BobRadiansPerSecond * Clock.Time + m_RandomizationTime) + 0.5f;
        m_ModelTransform.LocalPosition = Vec3.Up * (m_FlyFactor * wave * BobHeight);
    }

    public bool GetFloatBool() => m_FloatViaCode;

    public BromAnimController GetBromAnimationController() => m_AnimController;
}

/// <summary>Plays a broom's clip for flying or for lying still.</summary>
public class BromAnimController : Component
{
    public const string Active = "_Active";
    public const string Passive = "_Passive";

    public ClipPlayer m_Anim = null!;
    public string m_AnimPrefix = "";
    public SoundType m_AudioType;

    public void StartAnim() => m_Anim.Play(m_AnimPrefix + Active);

    public void StopAnim() => m_Anim.Play(m_AnimPrefix + Passive);

    /// <summary>For clip events.</summary>
    public void UseAudio() => Node.PlaySound(m_AudioType);
}

/// <summary>Hands a free broom to a character who is not busy, and who gets on it.</summary>
public class BromMount : ScateboardMount
{
    public SnapperHolder m_SnapperHolder = null!;

    public override bool CanBeMounted(CharacterTrigger ct) =>
        m_SnapperHolder.GetAnySnappedSnapper() == null
        && string.IsNullOrEmpty(ct.GetParentObject()?.Get<BehaviourModelBase>()?.GetLockSession())
        && base.CanBeMounted(ct);
}

/// <summary>The rider's place on a broom, which starts up with a sound.</summary>
public class BromSnapperHolder : ScateboardSnapperHolder
{
    public Vec3 m_Displacement;
    public PhysicsBody? m_SnapperBody;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        Run<BromBehaviourModel>(broom => broom.StartFly());
    }

    public override void ForcedRelease(Snapper snapper) => ReleaseForced(snapper);
}
