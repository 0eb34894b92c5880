/*
 * Keeps two linked spouts in step. A touch on one marks the other as pressed too, and a change of
 * level goes through the base class first and is then copied to the partner as a finished state.
 * The copy does not call back, so control passes one way for each change.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>One of two spouts that share their water.</summary>
public class WaterCanSyncedLCV : WaterCanLCV
{
    public WaterCanSyncedLCV m_SyncedLCV = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_SyncedLCV.m_Pressed = true;
        m_SyncedLCV.RefreshPouringFromSynced();
        base.ActionDown(mousePosition, index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        m_SyncedLCV.m_Pressed = false;
        base.ActionUp(mousePosition);
    }

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        var applied = base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
        // Sends the level that the base class arrived at, not the delta, so both sides end with
        // the same value.
        m_SyncedLCV.ForcedLCVSync(m_LiquidValue, m_LiquidColor, parameters);
        return applied;
    }

    /// <summary>
    /// Writes the fields directly, because ChangeLiquidLevel would sync back and two spouts that
    /// point at each other would recurse without end.
    /// </summary>
    public void ForcedLCVSync(int value, Rgba color, LiquidParameters? parameters)
    {
        m_LiquidValue = value;
        m_LiquidColor = color;
        m_LiquidParameters = parameters;
        RefreshLiquidLevelVisual();
    }
}
