namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird under a finger; where it is let go becomes its home.</summary>
public class NesterBirdDragPlacementModel : LeviathanInertionDragPlacementModel
{
    public override void Finalization()
    {
        this.Nester().SetHomePosition(GetTransform().Position.XY);
        base.Finalization();
    }
}
