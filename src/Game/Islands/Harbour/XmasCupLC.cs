namespace Marrowvale.Game.Islands.Harbour;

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
