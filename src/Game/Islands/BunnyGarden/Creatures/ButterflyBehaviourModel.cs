namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly, which settles on a flower or a tree near where it is let go, or else flutters there.</summary>
public class ButterflyBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string Auto = "Auto";
    public const string Marker = "Marker";
    public const string MarkerIdle = "MarkerIdle";
    public const float FlowerRange = 2;

    private Vec3 m_HomePosition;

    public ButterflyBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ButterflyDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(ButterflyPostDragPlacementModel));
        Add(Auto, typeof(ButterflyAutoFlyPlacementModel));
        Add(Marker, typeof(ButterflyMarkerPlacementModel));
        Add(MarkerIdle, typeof(ButterflyMarkerIdlePlacementModel));
        Add(BeeBehaviourModel.Flower, typeof(ButterflyFlowerPlacementModel));
        Add(BeeBehaviourModel.FlowerIdle, typeof(ButterflyFlowerIdlePlacementModel));
    }

    public void SetHomePosition(Vec3 position) => m_HomePosition = position;

    public Vec3 GetHomePosition() => m_HomePosition;

    public override StateMicroSaveData? GetState() =>
        new ButterflyBehaviourModelMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
            m_HomePosition = m_HomePosition,
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ButterflyBehaviourModelMicroSaveData saved)
        {
            m_HomePosition = saved.m_HomePosition;
        }
        base.ApplyState(data);
    }
}
