/*
 * Lights one flame set in flight and neither otherwise, working both out again from m_Fly and
 * m_Giant whenever Init, SetFlyMode or SetGiant runs.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A ride with two sets of exhaust flames, of which the larger burns under a giant.</summary>
public class JetPackBehaviourModel : ScateboardBehaviourModel
{
    public Node m_STransformParticles = null!;
    public Node m_XLTransformParticles = null!;

    [Transient]
    public bool m_Giant;

    public override void Init()
    {
        base.Init();
        ShowFlames();
    }

    public override void SetFlyMode(bool fly)
    {
        // The base stores m_Fly, which ShowFlames reads, so it goes first.
        base.SetFlyMode(fly);
        ShowFlames();
    }

    public void SetGiant(bool giant)
    {
        m_Giant = giant;
        // Flight stays as it was; a giant in mid-air swaps small flames for large.
        SetFlyMode(m_Fly);
    }

    private static void Burn(Node exhaust, bool on)
    {
        foreach (var flame in exhaust.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            Misc.EnableEmission(flame, on);
        }
    }

    private void ShowFlames()
    {
        Burn(m_STransformParticles, m_Fly && !m_Giant);
        Burn(m_XLTransformParticles, m_Fly && m_Giant);
    }
}
