/*
 * Takes a chick through one meal, from claiming a seed to its next state. Construct reserves the
 * seed and starts the run, EndPointReached hands it to the mouth and starts two countdowns, and
 * FixedUpdate runs them down and switches state. The seed lives in the state's parameters, and
 * clearing it there marks the meal as dealt with.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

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
        set => (m_Parameters as VikingsChickenChildTakeSeedPlacementModelParams)?.Model = value;
    }

    public override void Construct()
    {
        base.Construct();
        Reserve();
        if (Seed is not { } seed || GroundPath.Instance == null)
        {
            // With nothing to run to, the meal countdown alone takes the chick to IdleGround after
            // 3.5 seconds.
            m_FinishTime2 = MealSeconds;
            Seed = null;
            return;
        }

        m_FlipState = Rng.Range(0, 1000) % 2 == 0;
        // A seed at x = 5 sends the chick to 4.6 to face right, or to 5.4 to face left.
        RunTo(seed.Node.Position.XY + new Vec2(m_FlipState ? -Beside : Beside, 0));
    }

    public override void EndPointReached()
    {
        this.PlayChickClip(ChickSteps.EatClip);
        if (Seed is { } seed)
        {
            m_Parent.GetAllBelow<MouthEater>().LastOrDefault()?.EatFood(seed.Node, PeckSeconds);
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

        // The peck countdown moves only while the hub holds no reservation for this chick. If that
        // lapses 1 second after arrival, PostDrag comes at 3 seconds; if it lapses at 2, the meal
        // ends first, at 3.5, in IdleGround.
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
            SceneObjectHelper.SafeDestroyObject(seed.Node);
            Seed = null;
        }

        m_Parent.CreatePlacementModel(PlacementStates.IdleGround)?.InstantFinalization();
    }

    /// <summary>
    /// Zero means not started, so this is true only on the step that uses up the time.
    /// </summary>
    private static bool RunsOut(ref float seconds) => seconds > 0 && (seconds -= Clock.PhysicsDelta) <= 0;

    private void Reserve()
    {
        if (FoodHub.Instance != null)
        {
            // The hub's answer replaces the seed passed in, even with null; food this chick has
            // already reserved comes first.
            Seed = FoodHub.Instance.ReserveFood(m_Parent, float.MaxValue, Chick.Appetite)?.Get<BehaviourModelBase>();
        }
        else if (Seed is { } seed)
        {
            GroundPath.Instance.ReserveSeed(seed, 1);
        }
    }
}
