namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird stands on the ground, on the lookout for worms.</summary>
public class NesterBirdIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        SetProcessing(true);
    }

    public override void FixedUpdate() => this.Nester().LookForWorm();

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
