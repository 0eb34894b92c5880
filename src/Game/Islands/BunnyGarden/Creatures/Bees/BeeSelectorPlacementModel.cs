namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee in the tray, where it keeps quiet.</summary>
public class BeeSelectorPlacementModel : CharacterSelectorPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Bee()!.ToggleBuzzSound(false);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Bee()!.ToggleBuzzSound(true);
    }
}
