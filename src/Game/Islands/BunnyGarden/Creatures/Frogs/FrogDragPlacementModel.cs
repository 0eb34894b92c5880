namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A frog in the child's hand stops hopping.</summary>
public class FrogDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}
