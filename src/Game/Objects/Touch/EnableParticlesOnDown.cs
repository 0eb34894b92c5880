namespace Marrowvale.Game.Objects;

/// <summary>Lets particles out for as long as the object is held.</summary>
public class EnableParticlesOnDown : InteractableObject
{
    /// <summary>Left empty, the emitter on the same node.</summary>
    public ParticleEmitter m_Particles = null!;

    public override void Init()
    {
        base.Init();
        m_Particles = m_Particles.OrNull() ?? Get<ParticleEmitter>()!;
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Misc.EnableEmission(m_Particles, true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Misc.EnableEmission(m_Particles, false);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Misc.EnableEmission(m_Particles, false);
    }
}

/// <summary>Answers a touch with a burst of particles and a sound.</summary>
public class FireParticlesOnClick : InteractableObject
{
    private const float EffectSeconds = 2;
    private const float BeyondCamera = 1;
    private const float InFrontOfObject = 0.05f;

    public ParticleType m_Particles;
    public SoundType m_Sound;

    /// <summary>The burst is at the object, not under the finger.</summary>
    public bool m_UseTransformPosition;

    /// <summary>The burst is in front of everything.</summary>
    public bool m_UseNearCameraZ;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var at = m_UseTransformPosition ? Node.Position : mousePosition;
        var z = m_UseNearCameraZ
            ? CameraControll.Instance.GetCamera().Node.Position.Z + BeyondCamera
            : Node.Position.Z - InFrontOfObject;
        ParticleManager.CreateEffect(m_Particles, at.WithZ(z), EffectSeconds);
        Node.PlaySound(m_Sound);
    }
}
