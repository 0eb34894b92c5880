/*
 * Gives a seed its two special placements: a short roll out of the bag, and a rest that either
 * offers it to chicks or counts down to its withering. Registration with GroundPath lasts as long
 * as the rest does.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>One seed out of a burst bag.</summary>
public class VikingsSeedBehaviourModel : StandardDynamicBehaviourModel
{
    public const string SeedsDrop = "SeedsDrop";

    public override void OnCreate()
    {
        base.OnCreate();
        Add(SeedsDrop, typeof(VikingsSeedDropPlacementModel));
        Add(PlacementStates.IdleGround, typeof(VikingsSeedIdlePlacementModel));
    }
}

/// <summary>A seed rolls from its bag to a place beside or in front of it.</summary>
public class VikingsSeedDropPlacementModel : StandardGravityPlacementModel
{
    private const float Sideways = 0.7f;
    private const float Forwards = 0.42f;
    private const float Seconds = 0.4f;

    public override void Construct()
    {
        var way = new Vec2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)).Normalized;
        var start = OwnGamePosition;
        // The base model is built at the destination so that it works out the landing there; the
        // seed is then put back and tweened to m_Position. A way of (0.6, -0.8) shifts it by 0.42
        // and -0.336. The absolute value keeps it from rolling behind the bag.
        OwnGamePosition = start + new Vec3(Sideways * way.X, -Forwards * MathF.Abs(way.Y), 0);
        base.Construct();
        OwnGamePosition = start;
        TweenAdaptive.Begin(GetTransform()).Position(m_Position, Seconds, OwnDepth).Go();
    }
}

/// <summary>A seed at rest: in the walking area it waits for a chick, and anywhere else it soon withers.</summary>
public class VikingsSeedIdlePlacementModel : StandardIdlePlacementModel
{
    private const float ShortestLife = 30;
    private const float LongestLife = 60;
    private const float WitheredScale = 0.05f;

    private bool m_Registered;
    private float m_Time;

    public override void Construct()
    {
        base.Construct();
        if (
            GroundPath.Instance.OrNull()?.IsInPerimeter(GetTransform().Position) == true
            && OwnDepth.IsOnChickenGround()
        )
        {
            GroundPath.Instance.RegisterSeed(m_Parent);
            m_Registered = true;
        }

        m_Time = Rng.Range(ShortestLife, LongestLife);
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        // A registered seed stops at the first test, so its time never runs down. Others wither
        // after 30 to 60 seconds.
        if (m_Registered || (m_Time -= Clock.PhysicsDelta) >= 0)
        {
            return;
        }

        var inPlace = new StandardMoveShrinkDestroyPlacementModelParams(
            null,
            GetTransform().Position,
            Vec3.Zero,
            WitheredScale
        );
        m_Parent.CreatePlacementModel(PlacementStates.ShrinkDestroy, parameters: inPlace);
    }

    public override void Destruct()
    {
        base.Destruct();
        // Only a seed that registered itself is taken off the list, and the path may already be
        // gone by then.
        if (m_Registered)
        {
            GroundPath.Instance.OrNull()?.UnregisterSeed(m_Parent);
        }

        SetProcessing(false);
    }
}
