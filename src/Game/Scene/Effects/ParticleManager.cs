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

/// <summary>The template of one effect, or failing that its name under "Particles/".</summary>
public class EffectData
{
    public ParticleType m_EffectType;
    public Template? m_Template;
    public string m_TemplateString = "";
}

/// <summary>The table from effect to template.</summary>
public class DataParticleManager : Asset
{
    public List<EffectData> m_Particles = [];

    public Template? GetEffect(ParticleType type) =>
        m_Particles.Find(entry => entry.m_EffectType == type) is { } found
            ? found.m_Template ?? Catalog.Load<Template>("Particles/" + found.m_TemplateString)
            : null;
}

/// <summary>Ends an effect's emission and then removes it. A time of 0 never runs out.</summary>
public class ParticlesLifetime : AdvancedBehaviour_Old
{
    public float m_Emition;
    public float m_Destruction;

    public void Set(float emition, float destruction)
    {
        m_Emition = emition;
        m_Destruction = destruction;
    }

    public override void OnFrame()
    {
        if (RunsOut(ref m_Emition))
        {
            RunChilds<ParticleEmitter>(emitter => Misc.EnableEmission(emitter, false));
        }
        if (RunsOut(ref m_Destruction))
        {
            Node.Destroy();
        }
    }

    private static bool RunsOut(ref float seconds) => seconds > 0 && (seconds -= Clock.Delta) <= 0;
}

/// <summary>Lets a clip's event strike sparks.</summary>
public class PlayParticle : Component
{
    private const float Lifetime = 2;

    public Node m_Position = null!;

    /// <summary>Not read: the effect is always sparks.</summary>
    public ParticleType m_Type;

    public void PlayParticleEffect() =>
        ParticleManager.CreateEffect(ParticleType.SparksHit, m_Position.Position, Vec3.One, null, Lifetime);
}
