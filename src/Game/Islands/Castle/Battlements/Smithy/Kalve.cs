namespace Marrowvale.Game.Islands.Castle;

/// <summary>The forge's fire, which flares up over whatever is thrown into it.</summary>
public class Kalve : SnapperHolderDestroy
{
    private const float LoopVolume = 0.3f;

    public ParticleEmitter m_FlamesBurst = null!;
    public ParticleEmitter m_FlamesTopBurst = null!;
    public ParticleEmitter? m_Sparks;

    /// <summary>Never started: the crackle of the smithy belongs to its floor.</summary>
    [Transient]
    public AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.FireplaceBurn, new Volume(LoopVolume));
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        BurstFlames();
    }

    public void BurstFlames()
    {
        Node.PlaySound(CastleSounds.FireSnapAdditive);
        m_FlamesBurst.Play();
        m_FlamesTopBurst.Play();
        m_Sparks.OrNull()?.Play();
    }
}

/// <summary>The bellows: a touch blows into the forge and makes it flare.</summary>
public class Dumples : InteractableObject
{
    public const string ClickTrigger = "Click";

    private const float SecondsBetweenBlows = 1.5f;
    private const float EffectSeconds = 2;

    public Node m_ParticlePosition = null!;
    public StateAnimator m_Animator = null!;
    public Kalve m_Kalve = null!;

    private float m_LastTime;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (Clock.Time - m_LastTime > SecondsBetweenBlows)
        {
            PlayAnimation();
            m_LastTime = Clock.Time;
        }
    }

    public void PlayAnimation()
    {
        m_Animator.SetTrigger(ClickTrigger);
        Node.PlaySound(CastleSounds.Floor3.Dumples);
        ParticleManager.CreateEffect(ParticleType.SteamForce, Vec3.Zero, m_ParticlePosition, EffectSeconds);
        m_Kalve.BurstFlames();
    }
}

/// <summary>The forge's hearth: the bed of coals on which metal is heated.</summary>
public class KalveSH : Kaitlente
{
    private const float HissVolume = 0.3f;

    /// <summary>The hearth goes by tags and names like any holder, and not by the hot plate's rule.</summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => IsListed(snapper);

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        if (snapper.Node.Tag == Metal.Tag)
        {
            snapper.Node.PlaySound(CastleSounds.Floor3.KalveMetalHeating, 0, new Volume(HissVolume));
        }
    }
}
