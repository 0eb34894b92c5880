namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The glide of a master bird that was let go in the air.</summary>
public class ComplexBirdGravityBehaviourModel : LeviathanInertionGravityPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.PublishFlight(true);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.PublishFlight(false);
    }
}
