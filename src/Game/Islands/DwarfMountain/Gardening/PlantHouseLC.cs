namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The soil of a plant house: watered nearly full in one go, it brings up a flower.</summary>
public class PlantHouseLC : LiquidContainer
{
    private const int TooDryPercent = 89;

    public PlantHouseIC m_PlantHouse = null!;

    /// <summary>A pot is carried about, a house stays where it is.</summary>
    public override void Init()
    {
        base.Init();
        Run<StandardStaticByPassBehaviourModel>(behaviour =>
            behaviour.Add(PlacementStates.InputDown, typeof(StandardStaticByPassPlacementModel))
        );
    }

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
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
