namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Lets a clip's events start an effect.</summary>
public class ParticlePlayFromAnimation : Component
{
    public ParticleEmitter[] m_Particles = [];

    public void PlayParticle(int nr) => m_Particles.ElementAtOrDefault(nr)?.Play();
}

/// <summary>Lets a clip's events swap a picture.</summary>
public class AnimSpriteChangeWithEvent : Component
{
    public Sprite[] m_AnimSprites = [];
    public SpriteView m_SpriteRender = null!;

    public void ChangeSprite(int n) => m_SpriteRender.Sprite = m_AnimSprites[n];
}

/// <summary>Switches a whole effect.</summary>
public static class Emission
{
    /// <summary>Switches every emitter on and below a node, but for those on one of them.</summary>
    public static void SetEmitting(this Node effect, bool on, Node? except = null)
    {
        foreach (var emitter in effect.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            if (emitter.Node != except)
            {
                emitter.Emitting = on;
            }
        }
    }
}

/// <summary>Lets a clip's events play one of several bounces.</summary>
public class NetBounceSound : Component
{
    public SoundType[] m_BounceSounds = [];

    public void BounceSound() => Node.PlaySound(m_BounceSounds[Rng.Range(0, m_BounceSounds.Length)]);
}

/// <summary>Lets a clip's events throw a handful of particles.</summary>
public class ParticleEmitFromAnimation : Component
{
    public ParticleEmitter[] m_Particles = [];

    /// <summary>How many particles each emitter throws.</summary>
    public int[] m_EmitCount = [];

    public void EmitParticle(int nr) => m_Particles.ElementAtOrDefault(nr)?.Emit(m_EmitCount[nr]);
}
