namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The cradle in the hand, where it stops rocking.</summary>
public class BabyBedDraggingPlacementModel : InputObjForGUIDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<BabyBedBehaviourModel>(bed => bed.Drag());
    }
}
