namespace Marrowvale.Game.Objects;

/// <summary>The state in which an object follows a finger, pushing the camera along at the screen's edges.</summary>
public class StandardDraggingPlacementModel : StandardDynamicPlacementModel
{
    /// <summary>As far as a child's finger wanders while it only taps.</summary>
    public const float StillWithin = 0.2f;

    protected const float PoseSeconds = 0.3f;

    private const float CentringPerSecond = 3;
    private const float OffsetEasePerSecond = 10;
    private const float EdgeShare = 0.1f;

    /// <summary>Besides those on the ground, which has states of its own for some.</summary>
    private static readonly string[] Lying =
    [
        PlacementStates.IdlePool,
        PlacementStates.IdleOcean,
        PlacementStates.IdleClouds,
    ];

    /// <summary>From 0, held where it was grabbed, to 1, centred on the finger.</summary>
    protected float m_CentrisingFactor;
    protected Vec2 m_DragOffsetCur;
    protected Vec2 m_StartDragPosition;
    protected Vec2 m_StartDragObjectPosition;
    protected Node? m_DragParent;
    protected bool m_Down;
    protected Vec2 m_LastPosition;

    /// <summary>How it lay, until the finger carries it off.</summary>
    private PutBackPlacementModelParams? _lay;

    public DraggingPlaceModelParams DragParameters => (DraggingPlaceModelParams)m_Parameters!;

    protected string FrameKey => "object_drag_" + this.HashKey();

    public override void Construct()
    {
        m_Parent.LockBySession(DragParameters.LockSession);
        var rotation = m_Parent.GetAll<DynamicObject>().LastOrDefault()?.m_DragRotation ?? Vec3.Zero;
        FreshTween()
            .LocalRotation(rotation, PoseSeconds)
            .LocalScale(Vec3.One, PoseSeconds, fastFlips: true)
            .FinishMethod(AllTweensFinished)
            .Go();
        FrameManager.Instance.Register(FrameKey);
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        m_Down = true;
        m_LastPosition = worldPos;
        m_DragParent = CreateDragParent($"Drag_{AdvancedTime.Instance.m_Frame}_{GetDragTypeString()}");

        var node = GetTransform();
        var was = m_Parent.LastModelType;
        var isAtRest = was.StartsWith(PlacementStates.IdleGround, StringComparison.Ordinal) || Lying.Contains(was);
        _lay = isAtRest ? new(node.Position, node.LocalAngles) : null;
        node.SetParent(m_DragParent);
        node.LocalPosition = node.LocalPosition.WithZ(0);
        m_StartDragObjectPosition = node.LocalPosition.XY;
        m_StartDragPosition = worldPos;

        Run<InteractableObject>(part => part.ActionDown(worldPos, index));
        Run<DynamicObject>(movable => movable.ObjectPick());
        if (!m_Destructed)
        {
            RegisterInputDragging();
        }
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        m_LastPosition = worldPos;
        _lay = Vec2.Distance(worldPos, m_StartDragPosition) > StillWithin ? null : _lay;
        ProcessMovement(worldPos, instant: false);
        RefreshOwnBodies();
        Run<InteractableObject>(part => part.ActionStay(worldPos));
        MoveCamera(worldPos);
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        m_Down = false;
        if (!m_Destructed)
        {
            Finalization();
        }

        // The object is in "PostDrag" by now, whose resolver takes the offers that these calls bring.
        Run<InteractableObject>(part => part.ActionUp(worldPos));
        // What was only tapped stays as it lay.
        if (_lay is null)
        {
            Run<BehaviourModelBase>(behaviour => behaviour.GetCurModel()?.GetPostDragResolver()?.ResolvePostDrag());
        }
        m_StartDragPosition = Vec2.Zero;
    }

    /// <summary>Lets go and lands at once. Offers made now find no resolver, so this never snaps.</summary>
    public override void InstantFinalization()
    {
        if (m_Parent == null)
        {
            Log.Error("Instant finalization parent == null");
            return;
        }

        if (m_Down)
        {
            Run<InteractableObject>(part => part.ActionUp(m_LastPosition));
            m_Down = false;
        }

        StopOwnTween();
        Finalization();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        DestroyDragObject();
        RegisterManager.Find<DragObjectsRegistrator>()?.Unregister(this.HashKey());
        FrameManager.Instance?.Unregister(FrameKey);
    }

    /// <summary>The object has its drag pose, which polygon bodies only follow when rebuilt.</summary>
    public override void AllTweensFinished()
    {
        RunChilds<PhysicsPolygon>(polygon => polygon.ConvertPolygon());
        RefreshOwnBodies();
    }

    public virtual Node CreateDragParent(string type)
    {
        var folder = DestinationManager.Instance.m_DraggingFolder;
        var parent = new Node($"{type}{DragParameters.FingerIndex}", folder);
        folder.Get<DragObjectsSorter>()?.Refresh();
        return parent;
    }

    public virtual string GetDragTypeString() => "local_";

    /// <summary>Asks to be carried along when the camera scrolls.</summary>
    public virtual void RegisterInputDragging() =>
        RegisterManager.Find<DragObjectsRegistrator>()?.Register(this.HashKey(), this);

    public virtual void DestroyDragObject()
    {
        if (m_DragParent == null || m_Parent == null)
        {
            return;
        }

        // Whoever took the object from the finger may have given it a new parent already.
        if (GetTransform().Parent == m_DragParent && !m_DragParent.IsDoomed)
        {
            GetTransform().SetParent(null);
        }

        var sorter = m_DragParent.Parent?.Get<DragObjectsSorter>();
        m_DragParent.Destroy();
        m_DragParent = null;
        sorter?.Refresh();
    }

    public virtual void Finalization()
    {
        DestroyDragObject();
        m_Parent.UnLockBySession(DragParameters.LockSession);
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag, "", _lay));
    }

    public virtual void MoveCamera(Vec3 worldPos)
    {
        var camera = CameraControll.Instance;
        var inView = camera.WorldToViewportPoint(worldPos);
        camera.Run<CameraMoverBase>(mover => mover.ProcessDragToEgdes(inView.XY, EdgeShare));
    }

    public virtual void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var touch = DragParameters;
        if (touch.Centrise)
        {
            m_CentrisingFactor = instant
                ? 1
                : Maths.MoveTowards(m_CentrisingFactor, 1, CentringPerSecond * Clock.Delta);
        }

        m_DragOffsetCur = Vec2.Lerp(m_DragOffsetCur, touch.Offset, OffsetEasePerSecond * Clock.Delta);

        var finger = mousePosition.XY;
        var asGrabbed = finger - m_StartDragPosition + m_StartDragObjectPosition;
        var target = Vec2.Lerp(asGrabbed, finger, m_CentrisingFactor) - m_DragOffsetCur;

        // Measured in views, so that the object keeps up equally well at any zoom.
        var step = CameraControll.Instance.GetOrthoSize() * touch.Speed * Clock.Delta;
        var node = GetTransform();
        node.LocalPosition = instant ? target : Vec2.MoveTowards(node.LocalPosition.XY, target, step);
    }

    public virtual void Displace(Vec2 displace) => GetTransform().LocalPosition += (Vec3)displace;
}

/// <summary>The touch that starts an "InputDown" state.</summary>
public class DraggingPlaceModelParams(int index, Vec2 offset, bool centrise, float speed, PhysicsBody? body)
    : PlacementModelBaseParams
{
    public int FingerIndex = index;
    public Vec2 Offset = offset;
    public bool Centrise = centrise;
    public float Speed = speed;
    public PhysicsBody? Body = body;

    /// <summary>The session under which this finger owns what it holds.</summary>
    public string LockSession => $"Drag_Input_{FingerIndex}";
}

/// <summary>Stacks the things that several fingers hold, each at a depth of its own.</summary>
public class DragObjectsSorter : Component
{
    public float ZetIntervals;

    public void Refresh()
    {
        foreach (var (place, parent) in Node.Children.OrderBy(child => child.Name, StringComparer.Ordinal).Index())
        {
            parent.LocalPosition = new Vec3(0, 0, place * ZetIntervals);
        }
    }
}

/// <summary>A drag that leaves the object under its own parent, for things that are pulled along rather than lifted.</summary>
public class StandardStaticdraggingPlacementModel : StandardDraggingPlacementModel
{
    public override Node CreateDragParent(string type) => GetTransform();

    public override void InputActionDown(Vec2 worldPos, int index) =>
        Run<InteractableObject>(part => part.ActionDown(worldPos, index));

    public override void RegisterInputDragging() { }

    public override void DestroyDragObject() { }
}
