namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly under a finger; where it is let go becomes its home.</summary>
public class ButterflyDragPlacementModel : LeviathanInertionDragPlacementModel
{
    public override void Finalization()
    {
        ((ButterflyBehaviourModel)m_Parent).SetHomePosition(GetTransform().Position);
        base.Finalization();
    }
}
