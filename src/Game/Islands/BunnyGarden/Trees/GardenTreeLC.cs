/*
 * Trades the water stored at a tree's roots for one fruit once the fill rate is above 90.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A tree's roots, which turn each good watering into a fruit.</summary>
public class GardenTreeLC : LiquidContainer
{
    private const int EnoughForFruit = 90;

    public GardenTreeIC m_TreeIC = null!;

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        // Tests the level from before this change: at 90 the water is still added, at 91 a fruit
        // is tried and this delta is dropped.
        if (GetLiquidFillRate() > EnoughForFruit)
        {
            CreateAndReset();
            delta = 0;
        }

        return base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
    }

    public void CreateAndReset()
    {
        // A full tree keeps its water, so the next change tries again.
        if (m_TreeIC.CreateFruit())
        {
            m_LiquidValue = 0;
            PassLiquidParameters(null);
        }
    }
}
