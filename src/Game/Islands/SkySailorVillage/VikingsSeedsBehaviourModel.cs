namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A bag of seeds, which bursts when it lands.</summary>
public class VikingsSeedsBehaviourModel : StandardDynamicBehaviourModel
{
    public ObjectInstanceCreator m_Creator = null!;
    public int m_Count;

    public override void OnCreate()
    {
        base.OnCreate();
        Add(PlacementStates.InputDown, typeof(VikingsSeedsDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(VikingsSeedsPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(VikingsSeedsPostDragPlacementModel));
    }

    public ObjectInstanceCreator GetCreator() => m_Creator;

    public int GetCount() => m_Count;
}
