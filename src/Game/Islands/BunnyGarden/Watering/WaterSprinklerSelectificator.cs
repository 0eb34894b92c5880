namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Switches a sprinkler off when it goes into the tray.</summary>
public class WaterSprinklerSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        base.SetGui();
        RunChilds<WaterSprinkler>(sprinkler => sprinkler.SetSprinklerState(false, silent: true));
    }
}
