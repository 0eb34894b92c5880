/*
 * Flies a summoned flier to its caller by leaving the motion to a CallFlight. Construct prepares
 * and starts it, then lists the flier as flying. From there Update trades the current momentum for
 * the next and checks for arrival, while FixedUpdate steps the flight. Without a prepared flight
 * Construct returns before the base set-up, so the flier is neither set up nor listed by that
 * call.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Creatures;

/// <summary>A flier on its way to whoever called it: it speeds up, overshoots and swings in.</summary>
public class LeviathanInertionAutoFlyPlacementModel : StandardIdlePlacementModel
{
    private const float PoseSeconds = 0.3f;
    private const float ViewMargin = 3;

    private CallFlight? _flight;

    public static void FlyScaleAndRotation(Node node) =>
        TweenAdaptive
            .Begin(node)
            .Stop()
            .LocalScale(Vec3.One, PoseSeconds, fastFlips: true)
            .LocalRotation(node.Get<DynamicObject>()?.m_IdleRotation ?? Vec3.Zero, PoseSeconds)
            .Go();

    public static Node? StaticGetParent() => Stage.Find<RovidavBallDynamicObjectsMarker>()?.Node;

    /// <summary>Skips the stretch of a flight that nobody would see.</summary>
    public static void FastMoveIfOutside(ref Vec3 position, Vec3 destination)
    {
        var camera = CameraControll.Instance;
        if (camera == null)
        {
            return;
        }

        var centre = camera.Node.Position.X;
        var reach = camera.GetAspectRation() * camera.GetOrthoSize() + ViewMargin;
        if (MathF.Abs(position.X - centre) <= reach)
        {
            return;
        }

        // The jump ends at the edge of the view on the side the flier comes from, and happens only
        // if the destination lies beyond that edge. With centre 0 and reach 10, a flier at -30
        // bound for 5 has 35 to go, 20 of it unseen, and lands at -10.
        var way = destination.X - position.X;
        var direction = way < 0 ? -1 : 1;
        var unseen = MathF.Abs(position.X - (centre - direction * reach));
        if (MathF.Abs(way) > unseen)
        {
            position.X += direction * unseen;
        }
    }

    /// <summary>A restored flight has no caller yet, and starts from <see cref="ApplyState"/>.</summary>
    public override void Construct()
    {
        _flight = CallFlight.Prepare(this);
        if (_flight is null)
        {
            return;
        }

        StandardConstruct();
        _flight.Start();
        this.TakeOff();
    }

    public override void Update()
    {
        // The stored momentum is both the input of the next frame's Fly and what the flier's lean
        // is worked out from.
        this.Flier().SetInertionVector(_flight!.Fly(this.Flier().m_InertionVector));
        _flight.ResolveIfArrived();
    }

    public override void FixedUpdate() => _flight!.Step();

    public override void RefreshActionAnimation() =>
        Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Fly));

    public override void Destruct()
    {
        this.Land();
        base.Destruct();
        SetProcessing(false);
    }

    public override string GetState() => CallFlight.Describe(this);

    public override void ApplyState(string state) => CallFlight.Restore(this, state);
}

/// <summary>Marks the node under which summoned fliers and the ball fly.</summary>
public class RovidavBallDynamicObjectsMarker : RovidavBallMarker;
