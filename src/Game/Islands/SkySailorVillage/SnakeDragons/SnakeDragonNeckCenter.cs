namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Decides where the snake dragon's head is, between its clip and the dragging point, and works its jaw.</summary>
public class SnakeDragonNeckCenter : AdvancedBehaviour_Old
{
    private const float DragSpeed = 100;
    private const float BlendPerSecond = 1;
    private const int StepsBetweenRefreshes = 5;

    public Node m_AnimationTarget = null!;
    public Node m_DragTarget = null!;
    public SnakeDragonNeckPosition m_NeckPosition = null!;
    public ParticleEmitter m_Fire = null!;
    public Node m_MouthTransform = null!;

    private readonly List<PhysicsBody> _bodies = [];
    private Vec3 m_Position;

    /// <summary>From 0, at the dragging point, to 1, where the clip wants the head.</summary>
    private float m_AnimationFactor;
    private float m_AnimationFactorTarget;
    private AudioElement? m_FireAudio;

    public override void OnFirstFrame()
    {
        m_FireAudio = Node.PrepareLoop(MountainSounds.Floor2.DragonFire, new AudioPitch(1.6f), new Volume(0.5f));
        SetFire(false);
        m_Position = m_DragTarget.Position;
    }

    public override void OnLateFrame()
    {
        m_Position = Vec3.MoveTowards(m_Position, m_DragTarget.Position, DragSpeed * Clock.Delta);
        m_AnimationFactor = Maths.MoveTowards(m_AnimationFactor, m_AnimationFactorTarget, BlendPerSecond * Clock.Delta);
        m_NeckPosition.SetPositionOnUpdate(GetFinalNeckPosition());
        if (AdvancedTime.Instance.GetFixedFrame() % StepsBetweenRefreshes == 0)
        {
            _bodies.Clear();
            Node.CollectBelow(_bodies);
            _bodies.ForEach(body => body.Refresh());
        }
    }

    /// <summary>A drag or an approach starts from where the head is.</summary>
    public void SetAnimationAsTarget(bool follow)
    {
        m_AnimationFactorTarget = follow ? 1 : 0;
        if (!follow)
        {
            m_DragTarget.Position = m_NeckPosition.Node.Position;
            m_DragTarget.LocalPosition = m_DragTarget.LocalPosition.WithZ(0);
        }
    }

    public void SetFire(bool on)
    {
        Misc.EnableEmission(m_Fire, on);
        m_FireAudio?.Pause(!on);
    }

    /// <param name="audio">Has no effect.</param>
    public void OpenJaw(bool audio = false) => MoveJaw(face => face.Open());

    /// <inheritdoc cref="OpenJaw"/>
    public void CloseJaw(bool audio = false) => MoveJaw(face => face.Close());

    public Vec3 GetFinalNeckPosition() => Vec3.Lerp(m_Position, m_AnimationTarget.Position, m_AnimationFactor);

    private void MoveJaw(Foundation.ComponentRunnerDelegate<SnakeDragonEmotions>.Run move)
    {
        StaticRunChilds<ParticlesLifetime>(m_MouthTransform, crumbs => crumbs.Node.Destroy());
        Run(move);
    }
}
