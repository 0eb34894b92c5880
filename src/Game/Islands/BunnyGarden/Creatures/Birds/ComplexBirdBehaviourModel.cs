namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An owl, pheasant or parrot, which leads its chicks by noting on the walking area where it is.</summary>
public class ComplexBirdBehaviourModel : LeviathanInertionBehaviourModel, IPathWalker
{
    public const string PostDragFly = "PostDragFly";
    public const string PostDragGround = "PostDragGround";

    public VikingsChickenType m_Type;
    public bool m_HomeBoy;

    public ComplexBirdBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ComplexBirdDragPLacementModel));
        Add(Gravity, typeof(ComplexBirdGravityBehaviourModel));
        Add(PlacementStates.PostDrag, typeof(ComplexBirdPostDragPlacementModel));
        Add(PostDragFly, typeof(ComplexBirdPostDragFlyPlacementModel));
        Add(PostDragGround, typeof(ComplexBirdPostDragGroundPlacementModel));
        Add(PlacementStates.IdleGround, typeof(ComplexBirdIdleGroundPlacementModel));
        Add(Idle, typeof(ComplexBirdIdleFlyPlacementModel));
        Add(AnimalStates.Home, typeof(ComplexBirdHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(ComplexBirdHomeIdlePlacementModel));
    }

    public VikingsChickenType GetChickenType() => m_Type;

    public bool IsHomeBoy() => m_HomeBoy;

    /// <summary>Only its chicks have a home.</summary>
    public virtual AutomaticsGardensHome? GetHome() => null;

    public override bool MustFly() => true;

    public override void OnFrame()
    {
        if (m_Fly)
        {
            UpdateModelPosition();
        }
    }

    public override StateMicroSaveData? GetState() =>
        new HogBehaviourModelMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
            HomeBoy = m_HomeBoy,
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is HogBehaviourModelMicroSaveData saved)
        {
            m_HomeBoy = saved.HomeBoy;
        }
        base.ApplyState(data);
    }
}
