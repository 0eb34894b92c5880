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

/// <summary>The drag of a seed bag, which knows nothing of the tray.</summary>
public class VikingsSeedsDragPlacementModel : StandardDraggingPlacementModel;

/// <summary>The fall of a seed bag, at whose end there are only seeds.</summary>
public class VikingsSeedsPostDragPlacementModel : StandardGravityPlacementModel
{
    public override void AllTweensFinished()
    {
        base.AllTweensFinished();
        CreateSubSeeds();
        Vanish();
    }

    public override void InstantFinalization()
    {
        JumpToPose(m_Position, m_Rotation, m_Scale);
        Finalization();
        foreach (var seed in CreateSubSeeds())
        {
            seed.Get<BehaviourModelBase>()?.InstantFinalization();
        }

        Vanish();
    }

    public virtual List<Node> CreateSubSeeds()
    {
        var bag = (VikingsSeedsBehaviourModel)m_Parent;
        var seeds = Enumerable
            .Range(0, Math.Max(bag.GetCount(), 0))
            .Select(_ => bag.GetCreator().CreateObject())
            .ToList();
        var middle = OwnGamePosition;
        foreach (var seed in seeds)
        {
            seed.Get<DynamicPosition>()?.SetGamePosition(middle);
            seed.Get<BehaviourModelBase>()?.CreatePlacementModel(VikingsSeedBehaviourModel.SeedsDrop);
        }

        return seeds;
    }

    /// <summary>The bag even rests by falling, so a save before the frame's end would burst it a second time.</summary>
    private void Vanish()
    {
        m_Parent.CreatePlacementModel(PlacementStates.Destruction);
        SceneObjectHelper.SafeDestroyObject(GetTransform());
    }
}
