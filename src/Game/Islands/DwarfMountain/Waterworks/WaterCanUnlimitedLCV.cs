/*
 * Reports and draws a full can whatever m_LiquidValue holds. PostLoad has to set the colour before
 * it refreshes, since the refresh reads it.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A watering can that is always full.</summary>
public class WaterCanUnlimitedLCV : WaterCanLCV
{
    public override void PostLoad()
    {
        base.PostLoad();
        m_LiquidColor = Waterer.WaterColour;
        RefreshLiquidLevelVisual();
    }

    public override int GetLiquidFillRate() => Full;

    public override void RefreshLiquidLevelVisual()
    {
        SetLiquidColor(m_LiquidColor);
        m_Animation.SetF(1);
    }
}
