namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>An endless can slides into a hand, and starts to spray.</summary>
public class WaterCanMountSnapPlacementModel : StandardMountSnapPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(true));
    }
}
