namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Keeps an endless can dry while it is in the tray.</summary>
public class WaterCanSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        base.SetGui();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(false));
    }

    public override void SetGame()
    {
        base.SetGame();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(true));
    }
}
