namespace Marrowvale.Game.Islands.Castle;

/// <summary>A state of the fairy that nothing enters: the clock's own clip carries her out.</summary>
public class FairyClockLeavePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        EngineLog.Info("placement model");
        base.Construct();
    }
}
