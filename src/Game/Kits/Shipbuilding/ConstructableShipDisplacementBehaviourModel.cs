/*
 * A touch starts the input state, which moves the ship with the finger up to a limit. Slipping
 * free, letting go or an instant end all go through Finalization, which unlocks the ship and
 * starts the post-drag state that springs it back to the local origin. Both states take the
 * clutches along and share one chain loop, kept by the behaviour model, which each pauses when it
 * ends.
 */
namespace Marrowvale.Game.Kits;

/// <summary>Takes the touches of an unfinished ship, which only rattles in its chains.</summary>
public class ConstructableShipDisplacementBehaviourModel : StandardStaticBehaviourModel
{
    /// <summary>The station's clutch systems are below this node.</summary>
    public Node m_ClutchTransform = null!;

    /// <summary>One for all touches, since a paused loop is never removed.</summary>
    private AudioElement? m_Chains;

    public ConstructableShipDisplacementBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ConstructableShipDisplacementInputPlacementModel));
        Add(PlacementStates.PostDrag, typeof(ConstructableShipDisplacementPostDragPlacementModel));
    }

    public Node GetClutchTransform() => m_ClutchTransform;

    public void DragClutchesAlong() =>
        StaticRunChilds<ShipCompositorClutchSystem>(GetClutchTransform(), static system => system.SyncToShipInstant());

    /// <summary>A clank, and the loop of the chains, playing.</summary>
    public AudioElement? StartRattling()
    {
        Node.PlaySound(CastleSounds.ChestOpen);
        // Made at the first touch and then reused; each call only resumes it.
        m_Chains ??= Node.PrepareLoop(VikingSounds.ChainsRattle);
        m_Chains?.Pause(false);
        return m_Chains;
    }
}

/// <summary>An unfinished ship under a finger: it follows a little way, and then the chains pull it free.</summary>
public class ConstructableShipDisplacementInputPlacementModel : PlacementModelBase
{
    /// <summary>
    /// The limit lies above SlipsAt, so a pull can reach the slipping point: a finger 0.55 away
    /// gives a pull of 0.55 and frees the ship, while one 2 away is cut to 0.6 and does so too.
    /// </summary>
    private const float Slack = 0.6f;
    private const float SlipsAt = 0.5f;
    private const float StillDistance = 0.05f;

    private Vec2 m_StartDragPosition;
    private Vec2 m_LastPosition;
    private AudioElement? m_Audio;

    private ConstructableShipDisplacementBehaviourModel Berth => (ConstructableShipDisplacementBehaviourModel)m_Parent;

    /// <summary>
    /// The state must be created with dragging parameters, since the cast has no fallback. The same
    /// session locks in Construct and unlocks in Finalization.
    /// </summary>
    private string Session => ((DraggingPlaceModelParams)m_Parameters!).LockSession;

    private string FrameKey => "object_drag_" + this.HashKey();

    public override void Construct()
    {
        m_Parent.LockBySession(Session);
        FrameManager.Instance.Register(FrameKey);
        // A new touch may come while the ship is still springing back, and that tween would pull
        // against the finger.
        TweenAdaptive.Begin(GetTransform()).Stop();
        m_Audio = Berth.StartRattling();
    }

    public override void InputActionDown(Vec2 worldPos, int index) => m_StartDragPosition = m_LastPosition = worldPos;

    public override void InputActionStay(Vec2 worldPos)
    {
        var step = Vec2.Distance(m_LastPosition, worldPos);
        m_LastPosition = worldPos;

        // Measured from where the finger went down, not from its last place, so small steps add
        // up.
        var pull = (worldPos - m_StartDragPosition).LimitedTo(Slack);
        GetTransform().LocalPosition = pull;
        // The chains fall silent while the finger moves less than 0.05 between two calls, even if
        // the ship is held off its berth.
        m_Audio?.Pause(step < StillDistance);
        RunChilds<PhysicsBody>(static body => body.Refresh());
        if (pull.Length > SlipsAt)
        {
            Finalization();
        }

        // Runs after a slip too, so that the clutches match the position set above.
        Berth.DragClutchesAlong();
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        // The ship may have slipped free before the finger lifts, and must not be finalized twice.
        if (!m_Destructed)
        {
            Finalization();
        }
    }

    public override void InstantFinalization()
    {
        // Set before the post-drag state starts, so its tween has no distance left to cover.
        GetTransform().LocalPosition = Vec3.Zero;
        Finalization();
    }

    public override void Destruct()
    {
        base.Destruct();
        FrameManager.Instance?.Unregister(FrameKey);
        m_Audio?.Pause(true);
    }

    public virtual void Finalization()
    {
        m_Parent.UnLockBySession(Session);
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        GetTransform().PlaySound(CastleSounds.ChestOpen);
    }
}

/// <summary>An unfinished ship that springs back into its berth, and then rests there.</summary>
public class ConstructableShipDisplacementPostDragPlacementModel : PlacementModelBase
{
    private const float Seconds = 0.4f;

    private AudioElement? m_Audio;

    public override void Construct()
    {
        base.Construct();
        var berth = (ConstructableShipDisplacementBehaviourModel)m_Parent;
        m_Audio = berth.StartRattling();
        TweenAdaptive
            .Begin(GetTransform())
            .Stop()
            .LocalPosition(Vec3.Zero, Seconds)
            .UpdateMethod(berth.DragClutchesAlong)
            .FinishMethod(Quieten)
            .Go();
    }

    public override void Destruct()
    {
        base.Destruct();
        // Covers a state that ends before the tween does, such as when the ship is touched again
        // within 0.4 seconds.
        Quieten();
    }

    private void Quieten() => m_Audio?.Pause(true);
}
