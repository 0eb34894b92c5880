/*
 * Ties a particle stream to the pouring of an unlimited container: it runs from StartPour to
 * EndPour, and ResetState cuts it off.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The kettle, which never runs dry and pours in a stream of drops.</summary>
public class KettleLC : LiquidUnlimitedGiveContainer
{
    public ParticleEmitter Particles = null!;

    public override void StartPour(LiquidContainer receiver)
    {
        base.StartPour(receiver);
        EnableParticles(true);
    }

    public override void EndPour()
    {
        base.EndPour();
        EnableParticles(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        EnableParticles(false);
    }

    public void EnableParticles(bool on)
    {
        Misc.EnableEmission(Particles, on);
        // The colour is read from the liquid at each switch-on; switching off leaves it as it was.
        if (on)
        {
            Misc.SetStartColor(Particles, m_LiquidColor);
        }
    }
}
