namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird sits in a holder, which it still leaves for a worm.</summary>
public class NesterBirdSnapPlacementModel : PlacementModelBase
{
    public override void Construct() => SetProcessing(true);

    public override void FixedUpdate() => this.Nester().LookForWorm();

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
