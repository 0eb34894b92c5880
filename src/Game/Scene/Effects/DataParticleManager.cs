namespace Marrowvale.Game.Scene;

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
