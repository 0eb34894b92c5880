namespace Marrowvale.Game.Creatures;

/// <summary>A ride in the tray, with its motor off.</summary>
public class ScateBoadSelectorPlacementModel : CharacterSelectorPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Flier().SetFlyMode(false);
    }
}
