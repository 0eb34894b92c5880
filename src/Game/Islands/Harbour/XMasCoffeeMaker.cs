namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A machine that fills any cup under its spout, held or not.</summary>
public class XMasCoffeeMaker : LiquidUnlimitedGiveContainer
{
    public ParticleEmitter Particles = null!;

    public override void OnActivate()
    {
        base.OnActivate();
        this.AtEndOfFrame(WatchForCups);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        WatchForCups();
    }

    public override bool MustGiveLiquid(LiquidContainer other) =>
        Parameters.m_CanGiveTo.Contains(other.Parameters.m_ContainerType)
        && other.Parameters.m_CanTakeFrom.Contains(Parameters.m_ContainerType)
        && GetLiquidFillRate() > 0
        && other.GetLiquidFillRate() < Full;

    public override void StartPour(LiquidContainer receiver)
    {
        base.StartPour(receiver);
        Particles.Emitting = true;
        Particles.StartColour = m_LiquidColor;
    }

    public override void EndPour()
    {
        base.EndPour();
        Particles.Emitting = false;
    }

    public override void ResetState()
    {
        base.ResetState();
        Particles.Emitting = false;
    }

    /// <summary>A cup looks out for contacts only while it is held, so the machine does it too.</summary>
    private void WatchForCups() => m_PhysicsBody.StartCollisionTracking(PhysicsBodyType.DynamicInteraction);
}

/// <summary>A cup that steams while it is more than a third full.</summary>
public class XmasCupLC : LiquidContainerVisual
{
    private const float SteamsAbove = 0.33f;

    public ParticleEmitter m_ParticlesSteam = null!;

    public override void RefreshLiquidLevelVisual()
    {
        base.RefreshLiquidLevelVisual();
        m_ParticlesSteam.Emitting = (float)m_LiquidValue / PerUnit / Parameters.m_MaxValue > SteamsAbove;
    }
}
