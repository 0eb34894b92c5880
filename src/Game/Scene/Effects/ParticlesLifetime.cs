namespace Marrowvale.Game.Scene;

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
