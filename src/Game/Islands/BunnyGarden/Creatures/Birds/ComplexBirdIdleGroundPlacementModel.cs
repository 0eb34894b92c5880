namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A master bird stands on the ground, and its chicks gather round.</summary>
public class ComplexBirdIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        if (GetTransform().Parent != null && !this.StandsOn<NoChickenGroundMarker>())
        {
            this.PublishRest(true);
        }
    }

    public override void Destruct()
    {
        this.PublishRest(false);
        base.Destruct();
    }
}
