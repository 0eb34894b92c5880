/*
 * Ties the water level to the flower: a change of level that finds the soil above 89 asks
 * m_PlantHouse for one, and a pour that ends at 89 or less loses its water, so small pours don't
 * add up.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The soil of a plant house: watered nearly full in one go, it brings up a flower.</summary>
public class PlantHouseLC : LiquidContainer
{
    private const int TooDryPercent = 89;

    public PlantHouseIC m_PlantHouse = null!;

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        // Reads the level before base applies delta, so the call that lifts it past 89 grows
        // nothing yet; the next one does.
        if (GetLiquidFillRate() > TooDryPercent)
        {
            m_PlantHouse.CreateFlower();
        }
        return base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
    }

    public override void EndToBePoured(LiquidContainer giver)
    {
        base.EndToBePoured(giver);
        if (GetLiquidFillRate() <= TooDryPercent)
        {
            Log.Info("---Reset liquid value");
            m_LiquidValue = 0;
            PassLiquidParameters(null);
        }
    }
}
