namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A master bird hovers, and its chicks circle it.</summary>
public class ComplexBirdIdleFlyPlacementModel : LeviathanInertionIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.RunClip);
        this.PublishFlight(true);
    }

    public override void Destruct()
    {
        this.PublishFlight(false);
        base.Destruct();
    }
}
