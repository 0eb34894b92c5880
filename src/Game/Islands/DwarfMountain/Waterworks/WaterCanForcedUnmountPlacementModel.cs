namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>An endless can is knocked out of a hand, and stops spraying.</summary>
public class WaterCanForcedUnmountPlacementModel : StandardForcedUnmountPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        RunChilds<WaterCanUnlimited>(can => can.ToggleSpilling(false));
    }
}
