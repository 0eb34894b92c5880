namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A snail peeps out in the child's hand, and is back in its shell when it is put down.</summary>
public class SnailDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Animate(SnailBehaviourModel.HideInClip);
    }
}
