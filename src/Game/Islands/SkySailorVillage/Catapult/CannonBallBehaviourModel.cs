namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A ball whose fuse lights whenever it comes to rest, and which goes up in smoke unless it is picked up in time.</summary>
public class CannonBallBehaviourModel : StandardDynamicBehaviourModel
{
    public const string FuseClip = "CannonBall";
    public const float FuseSeconds = 5;

    private const float EffectSeconds = 2;

    private static readonly string[] m_IdleList =
    [
        PlacementStates.IdleGround,
        PlacementStates.IdlePool,
        PlacementStates.IdleOcean,
        PlacementStates.IdleClouds,
    ];

    public ClipPlayer m_Animation = null!;

    private bool m_CannonActivated;
    private float m_Timer;
    private AudioElement? m_TimerAudio;

    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        PutOut();
        if (m_IdleList.Contains(type))
        {
            m_CannonActivated = true;
            m_Timer = FuseSeconds;
            m_TimerAudio = Node.PlaySound(RovidavSounds.TimeBomb);
            m_Animation.Play(FuseClip);
        }

        return base.CreatePlacementModel(type, session, parameters);
    }

    // The fuse waits while its floor is away, and has to show again how much of it is left.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_CannonActivated)
        {
            m_Animation.Play(FuseClip);
            m_Animation[FuseClip]?.Time = FuseSeconds - m_Timer;
        }
    }

    public override void OnFrame()
    {
        if (m_CannonActivated && (m_Timer -= Clock.Delta) < 0)
        {
            Explode();
        }
    }

    public override void PreSave()
    {
        if (m_CannonActivated)
        {
            PutOut();
            SceneObjectHelper.SafeDestroyObject(Node);
        }

        base.PreSave();
    }

    public void Explode()
    {
        m_CannonActivated = false;
        ParticleManager.CreateEffect(ParticleType.KalveCreation, Node.Position, EffectSeconds);
        ParticleManager.CreateEffect(ParticleType.MNT_CannonSmoke, Node.Position, EffectSeconds);

        // Unattached, or the bang would end with the ball.
        var bang = SoundManager.Instance.CreateAudio(
            CastleSounds.Floor3.CannonFire,
            0,
            loop: false,
            null,
            inGame: true
        );
        bang?.GetObject()?.Position = Node.Position;
        SceneObjectHelper.SafeDestroyObject(Node);
    }

    private void PutOut()
    {
        m_CannonActivated = false;
        m_Animation.Sample(FuseClip, 0);
        m_Animation.Stop();
        m_TimerAudio?.Stop();
        m_TimerAudio = null;
    }
}
