namespace Marrowvale.Game.Islands.Castle;

/// <summary>Shuts a chest that goes into the tray.</summary>
public class ChestSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<ChestState>(chest => chest.Close());
}
