namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A master bird under a finger, with its chicks flying after it.</summary>
public class ComplexBirdDragPLacementModel : LeviathanInertionDragPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        this.PublishFlight(true);
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        this.PublishFlight(true);
        base.ProcessMovement(mousePosition, instant);
    }

    public override void Destruct()
    {
        this.PublishFlight(false);
        base.Destruct();
    }
}
