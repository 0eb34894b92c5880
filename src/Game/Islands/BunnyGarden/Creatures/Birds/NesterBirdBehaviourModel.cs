namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A small bird that circles where it was let go, sits in nest boxes, and hunts the worms under stones.</summary>
public class NesterBirdBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string Worm = "Worm";
    public const string WormEat = "WormEat";

    private const float WormRange = 20;
    private const int StepsPerLook = 10;

    private NesterBirdBehaviourModelMicroSaveData? m_PostLoadModel;
    private Vec3 m_HomePosition;
    private string? _key;

    public NesterBirdBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(NesterBirdDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(NesterBirdPostDragPlacementModel));
        Add(ComplexBirdBehaviourModel.PostDragGround, typeof(ComplexBirdPostDragGroundPlacementModel));
        Add(PlacementStates.IdleGround, typeof(NesterBirdIdleGroundPlacementModel));
        Add(ComplexBirdBehaviourModel.PostDragFly, typeof(NesterBirdAutoFlyPlacementModel));
        Add(PlacementStates.IdleAfterSnap, typeof(NesterBirdSnapPlacementModel));
        Add(Worm, typeof(NesterWormPlacementModel));
        Add(WormEat, typeof(NesterBirdWormEatPlacementModel));
    }

    public void SetHomePosition(Vec2 point) => m_HomePosition = point;

    public Vec2 GetHomePosition() => m_HomePosition.XY;

    /// <summary>The bird's own worm, or a free one in reach, which then is its own.</summary>
    public Worm? GetWorm()
    {
        var worm = RegisterManager
            .Find<WormRegistrator>()
            ?.RegisterBird(_key ??= this.HashKey(), Node.Position.X, Node.Position.Y, WormRange);
        // The last of a worm is still in the beak when the meal is over.
        return worm?.Get<BehaviourModelBase>()?.GetCurModelType() == PlacementStates.ShrinkDestroy ? null : worm;
    }

    public void LookForWorm()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerLook == 0 && GetWorm() != null)
        {
            this.LeaveHolder();
            CreatePlacementModel(Worm);
        }
    }

    public override StateMicroSaveData? GetState() =>
        new NesterBirdBehaviourModelMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
            HomePosition = m_HomePosition,
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is NesterBirdBehaviourModelMicroSaveData saved)
        {
            m_PostLoadModel = saved;
            m_HomePosition = saved.HomePosition;
        }
    }

    public override void PostLoad()
    {
        // A holder calls this a second time for what sits in it.
        if (m_PostLoadModel is { } saved)
        {
            m_PostLoadModel = null;
            base.ApplyState(saved);
        }
    }
}
