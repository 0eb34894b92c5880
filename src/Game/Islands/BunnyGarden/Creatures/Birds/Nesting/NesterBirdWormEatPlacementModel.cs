namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird eats its worm, and takes to the air again.</summary>
public class NesterBirdWormEatPlacementModel : PeckingPlacementModel
{
    protected override float MealSeconds => 2;

    protected override string NextState => ComplexBirdBehaviourModel.PostDragFly;

    public override void Construct()
    {
        base.Construct();
        if (this.Nester().GetWorm() is { } worm)
        {
            this.PeckUp(worm.Node);
        }
    }

    public override void Finalization() { }
}
