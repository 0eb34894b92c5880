namespace Marrowvale.Game.Objects;

/// <summary>Lets a finger drag a rope's handle, which is otherwise a fixed prop.</summary>
public class VerletDynamicBehaviourModel : StandardStaticBehaviourModel
{
    /// <summary>With <see cref="m_Distance"/>, the circle within which the finger can push the camera.</summary>
    public Node m_Origin = null!;
    public float m_Distance;

    /// <summary>Nodes that move with the handle and hear of its touches.</summary>
    public Node[] m_ControllerTransforms = [];

    public override void Init()
    {
        base.Init();
        Add(
            PlacementStates.InputDown,
            typeof(VerletDraggingPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, m_ControllerTransforms)
        );
    }
}

public class VerletDraggingPlacementModelParams(Node o, float d, Node[] transforms) : PlacementModelBaseParams
{
    public Node m_Origin = o;
    public float m_Distance = d;
    public Node[] m_Transforms = transforms;
}

/// <summary>A rope's handle under the finger. It stays in its place in the tree and moves exactly as the finger does.</summary>
public class VerletDraggingPlacementModel : StandardDraggingPlacementModel
{
    protected VerletDraggingPlacementModelParams? Rope => m_CtrParameters as VerletDraggingPlacementModelParams;

    private Node[] Companions => Rope?.m_Transforms ?? [];

    public override void Construct()
    {
        m_Parent.LockBySession(DragParameters.LockSession);
        FrameManager.Instance.Register(FrameKey);
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        m_Down = true;
        m_StartDragPosition = m_LastPosition = worldPos;
        m_StartDragObjectPosition = GetTransform().Position.XY;
        Run<InteractableObject>(part => part.ActionDown(worldPos, index));
        TellCompanions(part => part.ActionDown(worldPos, index));
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        TellCompanions(part => part.ActionStay(worldPos));
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        base.InputActionUp(worldPos);
        TellCompanions(part => part.ActionUp(worldPos));
    }

    // Without this, a save in mid-pull would leave the companions' atoms pinned in the air.
    public override void InstantFinalization()
    {
        if (m_Down)
        {
            TellCompanions(part => part.ActionUp(m_LastPosition));
        }
        base.InstantFinalization();
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        Vec3 step = mousePosition.XY - m_StartDragPosition;
        m_StartDragPosition = mousePosition.XY;
        foreach (var node in Companions.Prepend(GetTransform()))
        {
            node.Position += step;
        }
    }

    public override void MoveCamera(Vec3 worldPos)
    {
        if (Rope is { m_Origin.Position.XY: var origin, m_Distance: var reach })
        {
            worldPos = (origin + (worldPos.XY - origin).LimitedTo(reach)).WithZ(worldPos.Z);
        }
        base.MoveCamera(worldPos);
    }

    /// <summary>For a hose's end: puts it as near to a point as the hose allows, at the depth of its drag parent.</summary>
    protected void JumpWithinReach(Vec2 target)
    {
        var origin = Rope!.m_Origin.Position.XY;
        GetTransform().Position = (origin + (target - origin).LimitedTo(Rope.m_Distance)).WithZ(
            m_DragParent!.Position.Z
        );
    }

    private void TellCompanions(Action<InteractableObject> tell)
    {
        foreach (var node in Companions)
        {
            AdvancedBehaviour_Old.StaticRun<InteractableObject>(node, tell.Invoke);
        }
    }
}
