namespace Marrowvale.Game.Props;

/// <summary>What last happened to a kit part.</summary>
public enum CompositorObjectBehaviourModelState
{
    None = 0,
    Drag = 1,
    Snap = 2,
}

/// <summary>The states of a kit part, which either sits in a slot or shrinks away.</summary>
public class CompositorObjectBehaviourModel : BehaviourModelBase
{
    private static readonly Dictionary<string, Type> m_DefaultDynamicModels = new()
    {
        [PlacementStates.InputDown] = typeof(CompositorObjectDraggingPlacementModel),
        [PlacementStates.PostDrag] = typeof(CompositorPostDragPlacementModel),
        [PlacementStates.MountSnap] = typeof(StandardMountSnapPlacementModel),
        [PlacementStates.Snap] = typeof(CompositorObjectSnapPlacementModel),
        [PlacementStates.SnapJumpIn] = typeof(StandardSnapJumpyInPlacementModel),
        [PlacementStates.UnMountForced] = typeof(StandardForcedUnmountPlacementModel),
        [PlacementStates.IdleAfterSnap] = typeof(CompositorObjectIdleAfterSnapPlacementModel),
        [PlacementStates.ShrinkDestroy] = typeof(StandardMoveShrinkDestroyPlacementModel),
    };

    public bool m_RunIdleAnimationAfterSnap = true;

    private Compositor? m_Compositor;
    private CompositorObjectBehaviourModelState m_State;

    public CompositorObjectBehaviourModel() => m_Creators = m_DefaultDynamicModels;

    public override void Add(string key, Type t, PlacementModelBaseParams? prm = null)
    {
        StopSharing(m_DefaultDynamicModels);
        base.Add(key, t, prm);
    }

    /// <summary>Lets every part at or below a node fall off its build.</summary>
    public static void DropAll(Node under)
    {
        foreach (var part in under.GetAllBelow<CompositorObjectBehaviourModel>())
        {
            // A part that is still sliding into its slot would refuse, and hang in the air for good.
            part.InstantFinalization();
            part.Node.SetParent(null);
            part.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    public void SetCompositor(Compositor? c) => m_Compositor = c;

    /// <summary>The station, while it is open.</summary>
    public Compositor? GetCompositor() => m_Compositor.OrNull();

    public bool MustIdleAnimationAfterSnap() => m_RunIdleAnimationAfterSnap;

    public CompositorObjectBehaviourModelState GetBehaviourState() => m_State;

    public void SetBehaviourState(CompositorObjectBehaviourModelState state)
    {
        var previous = m_State;
        m_State = state;
        if (previous == CompositorObjectBehaviourModelState.Drag && state == CompositorObjectBehaviourModelState.Snap)
        {
            Node.PlaySound(CastleSounds.Snap);
        }
    }

    /// <summary>Sets the part's own small animators going, or holds them still.</summary>
    public void Animate(bool lively)
    {
        var clip = lively ? CharacterAnimations.Idle : CharacterAnimations.IdleStatic;
        RunChildsObjectScope<ColorDragonSmallAnimator>(animator => animator.Play(clip));
    }
}

/// <summary>A kit part on a finger: its slots light up, and the station shows its type.</summary>
public class CompositorObjectDraggingPlacementModel : StandardDraggingPlacementModel
{
    protected CompositorObjectBehaviourModel Part => (CompositorObjectBehaviourModel)m_Parent;

    public override void Construct()
    {
        InputProcess.Instance.ForceAllUpSoft();

        // What another finger has just been made to let go of may have pushed this part out of its slot.
        if (m_Destructed)
        {
            return;
        }
        var station = Part.GetCompositor();
        station?.GetComposition()?.Register(Part);
        Run<CompositorSnapper>(snapper => snapper.SetAvailable(true));
        base.Construct();
        Part.Animate(lively: false);
        Part.SetBehaviourState(CompositorObjectBehaviourModelState.Drag);
        station?.SetActiveType(Part.Get<CompositorObjectTypeBase>()?.GetObjectTypeInt() ?? 0);
    }

    public override void InstantFinalization()
    {
        base.InstantFinalization();
        Run<ObjectBase>(saved => saved.DestroyNow());
        SceneObjectHelper.SafeDestroyObject(GetTransform());
    }

    public override void Destruct()
    {
        Part.GetCompositor()?.GetComposition().OrNull()?.Unregister(Part);
        Run<CompositorSnapper>(snapper => snapper.SetAvailable(false));
        base.Destruct();
    }

    public override void MoveCamera(Vec3 worldPos) { }
}

/// <summary>A kit part that no slot took: it sinks, shrinks to nothing and is gone.</summary>
public class CompositorPostDragPlacementModel : StandardStandardPostDragPlacementModel
{
    private const float ShrinkSeconds = 1;
    private const float TurnSeconds = 0.15f;
    private const float SinkSpeed = 5;

    protected Vec3 m_Rotation = Vec3.Zero;
    protected bool m_Locked;

    public override void Construct()
    {
        GetTransform().SetParent(DestinationManager.Instance.m_GameWorldTransform);
        FreshTween()
            .LocalScale(Vec3.Zero, ShrinkSeconds)
            .LocalRotation(m_Rotation, TurnSeconds)
            .FinishMethod(Finalization)
            .Go();
        SetProcessing(true);
    }

    public override void InstantFinalization() => Finalization();

    /// <summary>Slots bid for the part in the frame of its release, so it is locked only afterwards.</summary>
    public override void FixedUpdate()
    {
        if (m_Parent.GetCurModel() == this && !m_Locked)
        {
            Lock();
        }
    }

    public override void Update() => GetTransform().Position += Vec3.Down * (SinkSpeed * Clock.Delta);

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public virtual void Lock()
    {
        m_Parent.LockBySession($"Gravity_{this}_{this.HashKey()}");
        m_Locked = true;
    }

    public virtual void Finalization() => SceneObjectHelper.SafeDestroyObject(GetTransform());
}

/// <summary>A kit part sliding into its slot.</summary>
public class CompositorObjectSnapPlacementModel : StandardSnapPlacementModel;

/// <summary>A kit part at rest in its slot.</summary>
public class CompositorObjectIdleAfterSnapPlacementModel : PlacementModelBase
{
    public override void Construct()
    {
        var part = (CompositorObjectBehaviourModel)m_Parent;
        part.Animate(part.MustIdleAnimationAfterSnap());
        part.SetBehaviourState(CompositorObjectBehaviourModelState.Snap);
    }
}

/// <summary>Says what kind of part of a construction kit an object is.</summary>
public class CompositorObjectTypeBase : AdvancedBehaviour_Old
{
    public virtual int GetObjectTypeInt() => 0;

    /// <summary>Whether it is a ghost that marks an empty slot.</summary>
    public new virtual bool IsTemplatePart() => false;
}
