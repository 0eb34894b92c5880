/*
 * Moves a chick along its path in Update and picks its next state in FixedUpdate: food first, then
 * a resting hen, a dragged one, and last home. Derived states set a goal with RunTo and react in
 * EndPointReached, which is called once per path. The seed state reserves food, runs beside it,
 * pecks, and leaves when one of two countdowns in FixedUpdate runs out.
 */
using static Marrowvale.Game.Islands.BunnyGarden.VikingsChickenChildBehviourModel;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick on its feet: it runs along its path if it has one, and decides where to go.</summary>
public class VikingsChickenChildAutoPlacementModel : StandardIdlePlacementModel
{
    private const float Speed = 1.7f;
    private const float LeastStepToTurn = 0.01f;
    private const int FramesPerGroundQuery = 5;
    private const int FramesPerRefresh = 10;
    private const float UnknownDepth = float.MinValue;

    protected GroundPathPath? m_Path;
    protected bool m_EndReached;

    /// <summary>Spreads the chicks' periodic work over the frames.</summary>
    protected int m_Hash;
    protected Vec3 m_PrevPosition;
    protected float m_Zet = UnknownDepth;

    protected VikingsChickenChildBehviourModel Chick => (VikingsChickenChildBehviourModel)m_Parent;

    public override void Construct()
    {
        if (this.IsOnCurrentFloor())
        {
            GetTransform().SetParent(FindGround().Parent);
        }

        base.Construct();
        SetProcessing(true);
        m_Hash = GetHashCode();
        m_PrevPosition = GetTransform().Position.XY;
        this.PlayChickClip(AnimalSteps.IdleClip);
    }

    public override void Update()
    {
        // The floor test comes before Move, so a chick off the current floor keeps its place on
        // the path.
        if (m_Path is not { } path || !this.IsOnCurrentFloor() || !path.Move(Speed * Clock.Delta))
        {
            return;
        }

        // With m_Hash 7, frame 3 gives 10 and both the height query and the body refresh fall due;
        // frame 8 gives 15 and only the query does.
        var frame = AdvancedTime.Instance.m_Frame + m_Hash;
        if (m_Zet == UnknownDepth || frame % FramesPerGroundQuery == 0)
        {
            m_Zet = FindGround().Position.Z;
        }

        StepTo(path.GetPosition());
        if (frame % FramesPerRefresh == 0)
        {
            RefreshOwnBodies();
        }

        NoticeEndOfPath();
    }

    public override void FixedUpdate()
    {
        // InterruptWithFood has already switched the state when it returns true, so nothing below
        // may switch it again.
        if (!this.IsOnCurrentFloor() || InterruptWithFood(Chick, TakeSeed))
        {
            return;
        }

        if (GroundPath.Instance == null)
        {
            Log.Debug("other island");
        }
        else if (Chick.IsMasterIdleInPerimeter)
        {
            m_Parent.CreatePlacementModel(MasterIdle);
        }
        else if (Chick.IsMasterDraggedInPerimeter)
        {
            m_Parent.CreatePlacementModel(MasterDrag);
        }
        else if (CanGoHome())
        {
            m_Parent.CreatePlacementModel(AnimalStates.Home);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    /// <summary>
    /// Asked only after food and both hen tests have failed; ChickenSlaveIdleGroundPlacementModel
    /// narrows it to a home whose IsGroundHome is true.
    /// </summary>
    public virtual bool CanGoHome() => true;

    public virtual void EndPointReached() { }

    protected void RunTo(Vec2 goal)
    {
        m_Path = GroundPath.Instance.GetPath(GetTransform().Position.XY, goal);
        m_EndReached = false;
        this.PlayChickClip(AnimalSteps.RunClip);
    }

    protected void NoticeEndOfPath()
    {
        if (m_Path?.IsOnEnd() == true && !m_EndReached)
        {
            // Raised before the call, so an EndPointReached that starts a new run leaves the flag
            // cleared for the new path.
            m_EndReached = true;
            EndPointReached();
        }
    }

    private GravityManager.GravityFinalPosition FindGround() =>
        StandardGravityPlacementModel.GetFallPositionNoShip(this, m_Parent.Get<DynamicObject>(), leviathan: false);

    private void StepTo(Vec2 point)
    {
        var sideways = point.X - m_PrevPosition.X;
        // Moves on even when the step is too small to turn, so a chick running almost straight up
        // or down keeps its facing.
        m_PrevPosition = point;
        if (MathF.Abs(sideways) > LeastStepToTurn)
        {
            m_Parent.Get<FlipObjectDragger>()?.SetFlip(sideways > 0);
        }

        var onGround = new Vec3(point.X, point.Y, m_Zet);
        // The correction gets a copy, which counts only if the method returns true; otherwise the
        // plain ground height stands.
        var atHome = onGround;
        OwnGamePosition = GroundPath.Instance.InsideHomeCorrectionZet(ref atHome) ? atHome : onGround;
    }
}

/// <summary>The seed that a chick is after.</summary>
public class VikingsChickenChildTakeSeedPlacementModelParams(BehaviourModelBase? model) : PlacementModelBaseParams
{
    public BehaviourModelBase? Model = model;
}

/// <summary>A chick runs to a seed and pecks it up.</summary>
public class VikingsChickenChildTakeSeedPlacementModel : VikingsChickenChildAutoPlacementModel
{
    private const float Beside = 0.4f;
    private const float PeckSeconds = 2;
    private const float MealSeconds = 3.5f;

    private float m_WaitAfterEat;
    private float m_FinishTime2;

    /// <summary>The chick stands to the left of the seed and looks right.</summary>
    private bool m_FlipState;

    private BehaviourModelBase? Seed
    {
        get => (m_Parameters as VikingsChickenChildTakeSeedPlacementModelParams)?.Model.OrNull();
        // Without parameters of this type the assignment has no effect, and reading gives null.
        set => (m_Parameters as VikingsChickenChildTakeSeedPlacementModelParams)?.Model = value;
    }

    public override void Construct()
    {
        base.Construct();
        // Must run before Seed is read, because the hub's answer, which can be null, replaces the
        // seed from the parameters.
        Reserve();
        if (Seed is not { } seed || GroundPath.Instance == null)
        {
            // With no seed or no walking area the chick waits 3.5 seconds; FixedUpdate then wants
            // Seed to be null before it returns to IdleGround.
            m_FinishTime2 = MealSeconds;
            Seed = null;
            return;
        }

        m_FlipState = Rng.Range(0, 1000) % 2 == 0;
        // For a seed at x = 5 the goal is 4.6 when m_FlipState is set, and 5.4 when it is not.
        RunTo(seed.Node.Position.XY + new Vec2(m_FlipState ? -Beside : Beside, 0));
    }

    public override void EndPointReached()
    {
        this.PlayChickClip(ChickSteps.EatClip);
        if (Seed is { } seed)
        {
            m_Parent.GetAllBelow<MouthEater>().LastOrDefault()?.EatFood(seed.Node, PeckSeconds);
            // Clearing Seed lets the meal countdown end this state and keeps InstantFinalization
            // from destroying the node handed to the eater.
            Seed = null;
            m_WaitAfterEat = PeckSeconds;
        }

        this.Face(right: m_FlipState);
        m_FinishTime2 = MealSeconds;
    }

    public override void FixedUpdate()
    {
        if (!this.IsOnCurrentFloor())
        {
            return;
        }

        // The peck countdown runs only while the hub reports the reservation as invalid, and then
        // ends in PostDrag after 2 seconds. Without a hub the comparison is false, so the 3.5
        // second countdown alone decides.
        if (FoodHub.Instance.OrNull()?.IsFoodReserveValid(m_Parent) == false && RunsOut(ref m_WaitAfterEat))
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
        }
        else if (RunsOut(ref m_FinishTime2) && Seed == null)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
    }

    public override void InstantFinalization()
    {
        base.InstantFinalization();
        if (Seed is { } seed)
        {
            // A seed not yet pecked goes too, since skipping ahead leaves no meal to use it up.
            SceneObjectHelper.SafeDestroyObject(seed.Node);
            Seed = null;
        }

        m_Parent.CreatePlacementModel(PlacementStates.IdleGround)?.InstantFinalization();
    }

    /// <summary>
    /// Zero means not started, so this is true just on the step that uses up the time: 0.01 left
    /// and a step of 0.02 give true, and the next call false.
    /// </summary>
    private static bool RunsOut(ref float seconds) => seconds > 0 && (seconds -= Clock.PhysicsDelta) <= 0;

    private void Reserve()
    {
        if (FoodHub.Instance != null)
        {
            Seed = FoodHub.Instance.ReserveFood(m_Parent, float.MaxValue, Chick.Appetite)?.Get<BehaviourModelBase>();
        }
        else if (Seed is { } seed)
        {
            GroundPath.Instance.ReserveSeed(seed, 1);
        }
    }
}
