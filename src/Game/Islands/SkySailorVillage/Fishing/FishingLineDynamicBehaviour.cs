namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of a fishing hook: dragged, cast, floating, bitten and on its way home.</summary>
public class FishingLineDynamicBehaviour : StandardStaticBehaviourModel
{
    public const string GroundIdle = "GroundIdle";
    public const string WaterIdle = "WaterIdle";
    public const string SnappedFish = "SnappedFish";

    public Node m_Origin = null!;
    public float m_Distance;
    public DynamicVerletSystem m_System = null!;
    public int m_CollisionMask = SemiDynamicObject.GroundAndOffshore;
    public Node m_HomeTransform = null!;
    public PhysicsBody m_Collider = null!;
    public Node m_AnimationTransform = null!;
    public Node m_HookTransform = null!;
    public StaticPosition m_PositioningObject = null!;
    public Node[] m_ZetMovableTransforms = [];

    public override void Init()
    {
        Add(
            PlacementStates.InputDown,
            typeof(FishingLineDragPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, [])
        );
        Add(PlacementStates.PostDrag, typeof(FishingLinePostDragPlacementModel));
        Add(GroundIdle, typeof(FishingLineReturnBackPlacementModel));
        Add(WaterIdle, typeof(FishingLineWaterPlacementModel));
        Add(SnappedFish, typeof(FishingLineSnappedPlacementModel));
    }

    public override void PostLoad()
    {
        CreatePlacementModel(GroundIdle);
        m_System.SetActivity(false);
        m_System.SetActivity(true);
        SetDepth(0);
    }

    public int GetMask() => m_CollisionMask;

    public PhysicsBody GetCollider() => m_Collider;

    public Vec3 GetHomePosition() => m_HomeTransform.Position;

    public Vec3 GetAnimationLocalPosition() => m_AnimationTransform.LocalPosition;

    public Node GetHookTransform() => m_HookTransform;

    public StaticPosition GetPositioner() => m_PositioningObject;

    public Node[] GetZetMovingTransforms() => m_ZetMovableTransforms;

    public void SetDepth(float z)
    {
        foreach (var node in GetZetMovingTransforms())
        {
            node.Position = node.Position.WithZ(z);
        }
    }
}
