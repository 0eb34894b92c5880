namespace Marrowvale.Game.Scene;

/// <summary>
/// Creates splashes, sparks and magic dust by name. An effect stops emitting after its "destroy" seconds and is
/// removed a little later; at 0 it stays. A type without a template gives none.
/// </summary>
public class ParticleManager : AdvancedBehaviour_Old
{
    private const float SecondsToDieDown = 4;

    public static ParticleManager Instance = null!;

    public DataParticleManager m_Parameters = null!;

    public static Node? CreateEffect(ParticleType type, Vec3 position, float destroy) =>
        Instance?.CreateParticle(type, position, destroy);

    public static Node? CreateEffect(ParticleType type, Vec3 position, Node? parent, float destroy) =>
        Instance?.CreateParticle(type, position, parent, destroy);

    public static Node? CreateEffect(ParticleType type, Vec3 position, Vec3 scale, Node? parent, float destroy) =>
        Instance?.CreateParticle(type, position, scale, parent, destroy);

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public DataParticleManager GetParameters() => m_Parameters;

    public Node? CreateParticle(ParticleType type, Vec3 position, float destroy)
    {
        var effect = m_Parameters.GetEffect(type)?.Spawn(position, Quat.Identity);
        if (destroy > 0)
        {
            effect?.Add<ParticlesLifetime>().Set(destroy, destroy + SecondsToDieDown);
        }
        return effect;
    }

    /// <summary>The position is local to the parent. The effect keeps its own size in the world.</summary>
    public Node? CreateParticle(ParticleType type, Vec3 position, Node? parent, float destroy)
    {
        var effect = CreateParticle(type, position, destroy);
        if (effect != null)
        {
            effect.SetParent(parent);
            effect.LocalPosition = position;
            effect.LocalAngles = Vec3.Zero;
        }
        return effect;
    }

    public Node? CreateParticle(ParticleType type, Vec3 position, Vec3 scale, Node? parent, float destroy)
    {
        var effect = CreateParticle(type, position, parent, destroy);
        effect?.LocalScale = scale;
        return effect;
    }

    public Node? CreateParticle(ParticleType type, Vec3 position, Node? parent, float destroy, float delay)
    {
        var effect = CreateParticle(type, position, parent, destroy);
        foreach (var emitter in effect?.GetAllBelow<ParticleEmitter>() ?? [])
        {
            emitter.StartDelay = MathF.Max(delay, 0);
        }
        return effect;
    }

    /// <summary>Creates an effect that lets out a number of particles at once in place of its stream.</summary>
    public Node? EffectEmission(ParticleType type, Vec3 position, int count, float destroy)
    {
        var effect = CreateParticle(type, position, destroy);
        if (effect?.Get<ParticleEmitter>() is { } emitter)
        {
            emitter.Rate = 0;
            emitter.Emit(count);
        }
        return effect;
    }
}
