namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog in the child's hand stops whatever it was doing.</summary>
public class HogDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}
