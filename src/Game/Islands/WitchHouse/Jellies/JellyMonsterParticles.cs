namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The jelly monster's glow, which lasts for as long as anybody asks for it.</summary>
public class JellyMonsterParticles : InteractableObject
{
    public const float Calm = 0.5f;
    public const float Lively = 2;

    public ParticleEmitter m_Particles = null!;
    private readonly HashSet<int> m_Enabled = [];

    public override void ResetState()
    {
        base.ResetState();
        m_Enabled.Clear();
        Active(0, false, Calm);
    }

    /// <param name="key">Who asks.</param>
    /// <param name="on">Whether they want the glow.</param>
    /// <param name="emission">Particles a second, if they do.</param>
    public void Active(int key, bool on, float emission)
    {
        if (on)
        {
            m_Enabled.Add(key);
            Misc.EmitionRateOverTime(m_Particles, emission);
        }
        else
        {
            m_Enabled.Remove(key);
        }
        Misc.EnableEmission(m_Particles, m_Enabled.Count > 0);
    }
}
