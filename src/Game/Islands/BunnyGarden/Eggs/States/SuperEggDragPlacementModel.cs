namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg in the hand stops whatever it was doing.</summary>
public class SuperEggDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}
