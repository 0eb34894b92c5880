/*
 * Runs a master bird as a set of named states, which the constructor registers and which replace
 * one another through CreatePlacementModel. A released bird enters PostDrag, which sends it either
 * to the ground or into flight. Flying and standing states publish the bird's position to
 * GroundPath under its type and clear it when they end; chicks of that type read it to decide
 * whether and where to follow. Two further states take the bird to its nest box and let it rest
 * there, and PeckingPlacementModel is a timed meal for concrete states to build on.
 */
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

    /// <summary>
    /// The current state's own data is nested as a string, which is empty when there is no current
    /// state.
    /// </summary>
    public override StateMicroSaveData? GetState() =>
        new HogBehaviourModelMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
            HomeBoy = m_HomeBoy,
        };

    /// <summary>
    /// The flag is restored before the base call, so anything the base starts from the data already
    /// sees it. Data of another type leaves the flag unchanged.
    /// </summary>
    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is HogBehaviourModelMicroSaveData saved)
        {
            m_HomeBoy = saved.HomeBoy;
        }
        base.ApplyState(data);
    }
}

/// <summary>A master bird under a finger, with its chicks flying after it.</summary>
public class ComplexBirdDragPLacementModel : LeviathanInertionDragPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        this.PublishFlight(true);
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        // Repeated on each movement, so the chicks follow the drag and not the spot where it
        // began.
        this.PublishFlight(true);
        base.ProcessMovement(mousePosition, instant);
    }

    public override void Destruct()
    {
        this.PublishFlight(false);
        base.Destruct();
    }
}

/// <summary>The glide of a master bird that was let go in the air.</summary>
public class ComplexBirdGravityBehaviourModel : LeviathanInertionGravityPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.PublishFlight(true);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.PublishFlight(false);
    }
}

/// <summary>A bird that is let go lands if its feet are on the ground, and flies otherwise.</summary>
public class ComplexBirdPostDragPlacementModel : StandardDynamicPlacementModel
{
    private const float LandsWithin = 0.1f;

    /// <summary>
    /// The floor test comes first, so gravity is queried only for a bird on the current floor. A
    /// bird that fails either test flies.
    /// </summary>
    public override void Construct() =>
        m_Parent.CreatePlacementModel(
            this.IsOnCurrentFloor() && TouchesGround()
                ? ComplexBirdBehaviourModel.PostDragGround
                : ComplexBirdBehaviourModel.PostDragFly
        );

    /// <summary>
    /// Compares the bird's start point with the point where a fall would end. A gap of 0.08 counts
    /// as standing, one of 0.3 does not, and neither does a fall that meets no collider.
    /// </summary>
    private bool TouchesGround()
    {
        var landing = GravityManager.Instance.GetGravityFallPosition(this, OwnGroundMask);
        var start = GravityManager.Instance.GetStartPosition(
            this,
            leviathan: false,
            ObjectBottomType.Ground,
            OwnGroundMask
        );
        return landing.Collider != null && Vec2.Distance(start.XY, landing.ColliderPosition) <= LandsWithin;
    }
}

/// <summary>A master bird spreads its wings, and goes on to glide.</summary>
public class ComplexBirdPostDragFlyPlacementModel : LeviathanInertionPostDragPlacementModel
{
    public override void Construct()
    {
        this.Animate(AnimalSteps.RunClip);
        this.PublishFlight(true);
        base.Construct();
    }

    /// <summary>
    /// Goes on to Idle, which the constructor maps to the hovering state, after giving back the
    /// lock held under FallSession.
    /// </summary>
    public override void Finalization()
    {
        m_Parent.UnLockBySession(FallSession);
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(LeviathanInertionBehaviourModel.Idle);
    }

    public override void Destruct()
    {
        // A short gap before the next flying state publishes again does not scatter the chicks:
        // their own flying state waits until more than 0.5 seconds have passed without a master.
        this.PublishFlight(false);
        base.Destruct();
    }
}

/// <summary>A bird that was set down settles on the ground.</summary>
public class ComplexBirdPostDragGroundPlacementModel : StandardGravityPlacementModel;

/// <summary>A master bird stands on the ground, and its chicks gather round.</summary>
public class ComplexBirdIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        // A bird without a parent node, or on ground marked with NoChickenGroundMarker, stands
        // there unpublished, so its chicks are not called to that spot.
        if (GetTransform().Parent != null && !this.StandsOn<NoChickenGroundMarker>())
        {
            this.PublishRest(true);
        }
    }

    public override void Destruct()
    {
        // Runs whether or not Construct published a point, so the state need not remember which it
        // was.
        this.PublishRest(false);
        base.Destruct();
    }
}

/// <summary>A master bird hovers, and its chicks circle it.</summary>
public class ComplexBirdIdleFlyPlacementModel : LeviathanInertionIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.RunClip);
        this.PublishFlight(true);
    }

    public override void Destruct()
    {
        this.PublishFlight(false);
        base.Destruct();
    }
}

/// <summary>A bird flies to the hole of its nest box.</summary>
public class ComplexBirdHomePlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float HoleDistance = 0.05f;

    /// <summary>
    /// Looked up afresh on each use, so FixedUpdate notices when the bird loses its box on the way
    /// and interrupts the flight.
    /// </summary>
    private NesterMaster? Box => m_Parent.Get<NesterSlave>()?.GetMaster();

    public override void Construct()
    {
        if (Box is not { } box)
        {
            Interupt(null);
            return;
        }
        m_Target = box.GetHomeOutsideTransform();
        ZigZagConstruct();
    }

    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void FixedUpdate()
    {
        if (Box == null || m_Target == null)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(HoleDistance, m_Target.Position))
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
        }
    }

    /// <summary>
    /// The bird need not be moved to the hole first, since HomeIdle hangs it inside the box itself.
    /// </summary>
    public override void InstantFinalization() => this.FinalizeAs(AnimalStates.HomeIdle);
}

/// <summary>The bird has just come out of its nest box.</summary>
public class NesterBirdHomeIdleOutParams : PlacementModelBaseParams;

/// <summary>A bird rests in its nest box for a while, out of reach.</summary>
public class ComplexBirdHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    private float m_Time;

    public override void Construct()
    {
        // With no box to rest in, the bird leaves for PostDrag at once, before it is made
        // unreachable or given a timer.
        if (m_Parent.Get<NesterSlave>()?.GetMaster() is not { } box)
        {
            InstantFinalization();
            return;
        }
        this.SetReachable(false);
        this.Animate(AnimalSteps.IdleClip);
        GetTransform().SetParent(box.GetHomeInsideTransform());
        this.Face(right: false);
        // The bird now hangs under the inside node, so a local position of zero draws it to that
        // node's place.
        TweenPose(FreshTween().LocalPosition(Vec3.Zero, StandardSnapPlacementModel.Seconds), Vec3.Zero, Vec3.One);
        m_Time = Rng.Range(15f, 25f);
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag, "", new NesterBirdHomeIdleOutParams());
        }
    }

    public override void InstantFinalization() =>
        this.FinalizeAs(PlacementStates.PostDrag, new NesterBirdHomeIdleOutParams());

    /// <summary>
    /// Undoes what Construct set up, so the bird can be reached again however the rest ends.
    /// </summary>
    public override void Destruct()
    {
        base.Destruct();
        this.SetReachable(true);
        SetProcessing(false);
        this.Animate(AnimalSteps.RunClip);
    }
}

/// <summary>How the states of a master bird tell its chicks where it is.</summary>
public static class MasterBirdSteps
{
    /// <summary>
    /// Without a GroundPath nothing is published. Flight and rest are kept as separate points per
    /// type, so clearing one leaves the other alone.
    /// </summary>
    public static void PublishFlight(this PlacementModelBase model, bool flying) =>
        GroundPath.Instance.OrNull()?.SetDragPosition(flying, model.Kind(), model.PointIf(flying));

    public static void PublishRest(this PlacementModelBase model, bool resting) =>
        GroundPath.Instance.OrNull()?.SetIdlePosition(resting, model.Kind(), model.PointIf(resting));

    /// <summary>
    /// Only the states of a master bird may publish, as the cast throws for any other parent.
    /// </summary>
    private static VikingsChickenType Kind(this PlacementModelBase model) =>
        ((ComplexBirdBehaviourModel)model.m_Parent).m_Type;

    /// <summary>
    /// Zero tells the chicks that there is no master to follow: their CanFollowTo rejects it before
    /// looking at the floor.
    /// </summary>
    private static Vec2 PointIf(this PlacementModelBase model, bool set) =>
        set ? model.GetTransform().Position.XY : Vec2.Zero;
}

/// <summary>A bird drops to the ground under it, and pecks there until its meal is over.</summary>
public abstract class PeckingPlacementModel : StandardGravityPlacementModel
{
    private float m_Time;

    /// <summary>
    /// Counted from the start of the state, so the time spent falling is part of the meal.
    /// </summary>
    protected abstract float MealSeconds { get; }

    protected abstract string NextState { get; }

    public override void Construct()
    {
        base.Construct();
        this.Animate(ChickSteps.EatClip);
        m_Time = MealSeconds;
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        m_Time -= Clock.PhysicsDelta;
        // A meal of 3 seconds would last about 150 steps if a physics step were 0.02 seconds.
        if (m_Time <= 0)
        {
            InstantFinalization();
        }
    }

    /// <summary>
    /// Ends the meal both when its time is up and when it is cut short. The timer does not wait for
    /// the fall, so the locks are forced open here in case Finalization has not yet released them.
    /// </summary>
    public override void InstantFinalization()
    {
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(NextState);
    }
}
