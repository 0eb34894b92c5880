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
