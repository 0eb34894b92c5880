namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A thing that moves for as long as a finger is on it.</summary>
public class PlayAnimationLoopOnDown : InteractableObject
{
    public ClipPlayer m_AnimationToPlay = null!;
    public string m_AnimName = "";

    public override void OnActivate()
    {
        if (!m_Pressed)
        {
            Stop();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_AnimationToPlay.Play();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Stop();
    }

    public override void ResetState()
    {
        base.ResetState();
        Stop();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Stop();
    }

    private void Stop()
    {
        m_AnimationToPlay.Sample(m_AnimName, 0);
        m_AnimationToPlay.Stop();
    }
}

/// <summary>A thing that gives off an effect for as long as a finger is on it.</summary>
public class CreateParticlesOnDown : InteractableObject
{
    private const float SecondsToDieDown = 1;

    public ParticleType m_ParticleType;
    public Node m_ParticlePosition = null!;
    private Node? m_Particle;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);

        // A second finger would leave the first one's effect running for ever.
        EndEffect();
        m_Particle = ParticleManager.CreateEffect(m_ParticleType, Vec3.Zero, m_ParticlePosition, 0);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        EndEffect();
    }

    private void EndEffect()
    {
        if (m_Particle != null)
        {
            m_Particle.Get<ParticleEmitter>()?.Stop();
            m_Particle.Destroy(SecondsToDieDown);
        }
        m_Particle = null;
    }
}
