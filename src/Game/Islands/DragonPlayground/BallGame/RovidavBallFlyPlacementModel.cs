/*
 * Flies a thrown ball step by step under gravity. Construct takes the speed from the ball's
 * behaviour model; each FixedUpdate then moves the ball, slows it, tests for landing, bounces it
 * off characters and then obstacles, and may send a keeper after it. Update only draws, blending
 * the last two physics positions and turning the picture. m_Position and m_PrevPosition carry the
 * flight between steps, and m_Inertion is handed back to the ball in Destruct. The flight ends by
 * creating another placement model, after which the step must return at once.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A throw of the ball: it falls, bounces and scores, until it lands or somebody catches it.</summary>
public class RovidavBallFlyPlacementModel : LeviathanPostDragPlacementModel
{
    private const float TopSpeed = 1.1f;
    private const float LeastSpeedX = 0.001f;
    private const float TopSpin = 400;
    private const float Gravity = 0.5f;
    private const float KeptSideways = 0.87f;
    private const float KeptUpwards = 0.8f;
    private const float LandingDistance = 0.3f;
    private const int CharacterSweeps = 10;
    private const int ObstacleSweeps = 20;
    private const float CharacterZone = 3;
    private const float SecondsBetweenHits = 1;
    private const float LeastGoalSpeed = 0.01f;
    private const float Clearance = 0.05f;

    /// <summary>
    /// Where the last step began, used both as the start of the sweeps and for the blend in Update.
    /// Zero means that no step has run yet.
    /// </summary>
    private Vec3 m_PrevPosition;

    /// <summary>The ball's speed, in units a physics step.</summary>
    private Vec2 m_Inertion;
    private float m_Rotation;
    /// <summary>
    /// Set once a keeper has been sent and not cleared during this flight, so there is one catch
    /// attempt at most, and goals no longer count after it.
    /// </summary>
    private bool m_Catching;
    private bool m_CatchingAvailable;
    /// <summary>
    /// Set by a hit on any obstacle that deflects the ball, not only a goal; IsLanding then also
    /// accepts ground marked with RovidavBallSkipTillCollision.
    /// </summary>
    private bool m_GatesTouch;

    /// <summary>When each character last hit the ball.</summary>
    private readonly Dictionary<int, float> m_Collisions = [];

    private RovidavBallBehaviourModel Ball => (RovidavBallBehaviourModel)m_Parent;

    private Vec3 HoverPoint => GravityManager.Instance.GetLeviathationPosition(this, OwnGroundMask).Position;

    public override void Construct()
    {
        m_Inertion = Ball.GetInertionVector().LimitedTo(TopSpeed);
        base.Construct();
        FrameManager.Instance.Register(this.HashKey());
        if (m_Inertion.X == 0)
        {
            // A sideways speed of exactly zero would leave the ball without spin, let it pass
            // through every obstacle, as Stops needs a sign, and match no catching zone.
            m_Inertion.X = LeastSpeedX;
        }

        // The spin is between 200 and 400 a second, and its sign follows the sideways direction of
        // the throw.
        m_Rotation = Rng.Range(0.5f, 1f) * MathF.Sign(m_Inertion.X) * TopSpin;
        m_CatchingAvailable = Ball.MustCatch();
    }

    public override void FixedUpdate()
    {
        // The flight is kept within the current floor, so a ride to another would snatch the ball along.
        if (
            !this.IsOnCurrentFloor()
            && RovidavBallDownPlacementModel.ReturnBall(clearInertion: true, m_Parent) is not null
        )
        {
            return;
        }

        base.FixedUpdate();
        RefreshOwnBodies();
        // Speed is counted per step while gravity is scaled by the step's length: a step of 0.02
        // seconds takes 0.01 off the upward speed.
        m_Inertion.Y -= Gravity * Clock.PhysicsDelta;
        m_PrevPosition = m_Position;
        // Starts from m_Position and not from the node's own place, which Update has overwritten
        // with a blended one. HoverPoint is read only after the move, since it is found for the
        // ball's new place.
        OwnGamePosition = m_Position + (Vec3)m_Inertion;
        m_Position = HoverPoint;
        SlowInTheAir();
        // A rising ball cannot land, so a throw that starts near the ground gets away from it.
        // Landing is tested before the bounces, and the return keeps them from acting on a ball
        // that has already changed its model.
        if (m_Inertion.Y < 0 && IsLanding())
        {
            m_Parent.CreatePlacementModel(RovidavBallBehaviourModel.Down);
            return;
        }

        // Characters come first, and their bounce resets m_PrevPosition, so the obstacle sweep
        // starts from the corrected place. Catching comes last and therefore sees the direction
        // after both bounces.
        CollideCharacters();
        Collide();
        if (m_CatchingAvailable)
        {
            Catching();
        }
    }

    public override void Update()
    {
        var picture = Ball.GetBallRotationTransform();
        picture.LocalAngles = new(0, 0, picture.LocalAngles.Z + m_Rotation * Clock.Delta);
        // Before the first step there is nothing to blend, and the ball would be drawn towards the
        // origin.
        if (m_PrevPosition != Vec3.Zero)
        {
            OwnGamePosition =
                m_Position * AdvancedTime.Instance.GetCur() + m_PrevPosition * AdvancedTime.Instance.GetPrev();
        }
    }

    /// <summary>The glide that the first step starts ends nothing.</summary>
    public override void AllTweensFinished() { }

    public override void Finalization() { }

    public override void Destruct()
    {
        base.Destruct();
        // The remaining speed goes back to the ball, where the next model can read it.
        Ball.SetInertionVector(m_Inertion);
        FrameManager.Instance.OrNull()?.Unregister(this.HashKey());
    }

    private void SlowInTheAir()
    {
        // Overlapping zones add up, so one of each kind frees both directions. Outside them the
        // sideways speed falls to 0.87 of itself each step, which leaves about a quarter after ten
        // steps.
        var freeSideways = false;
        var freeUpwards = false;
        foreach (var body in PhysicsBroadphase.Instance.Ray(m_Position.XY, PhysicsBodyType.Others))
        {
            if (body.GetRoot().Get<RovidavBallFlyMarker>() is { } zone)
            {
                freeSideways |= zone.IsXLimitation();
                freeUpwards |= !zone.IsXLimitation();
            }
        }

        m_Inertion.X *= freeSideways ? 1 : KeptSideways;
        // Only a rise is damped, from 0.5 to 0.4 in one step for instance; a fall keeps its full
        // speed.
        m_Inertion.Y *= freeUpwards || m_Inertion.Y <= 0 ? 1 : KeptUpwards;
    }

    private bool IsLanding()
    {
        var fall = GravityManager.Instance.GetGravityFallPosition(this, OwnGroundMask);
        var start = GravityManager.Instance.GetStartPosition(
            this,
            leviathan: false,
            ObjectBottomType.Ground,
            OwnGroundMask
        );
        // Without ground below there is no landing. Otherwise the ball's start point must be
        // within 0.3 of the ground found, and marked ground counts only after an obstacle was hit.
        return fall.Collider != null
            && Vec2.Distance(start.XY, fall.ColliderPosition) < LandingDistance
            && (m_GatesTouch || !fall.Collider.Node.Has<RovidavBallSkipTillCollision>());
    }

    private void Catching()
    {
        if (m_Catching || CatchingZone() is not { } zone)
        {
            return;
        }

        var keepers = zone.Hub.Children.Where(CanCatch).ToList();
        // Leaves before anything changes, so the ball keeps its speed and a later step may try
        // again. It also keeps the remainder below from dividing by zero.
        if (keepers.Count == 0)
        {
            return;
        }

        m_Inertion /= 2;
        m_Catching = true;
        var keeper = keepers[Rng.Range(0, 100_000) % keepers.Count];
        // Whatever the keeper holds or carries is let go before the catch begins, so the arms are
        // free for the ball.
        AdvancedBehaviour_Old.StaticRunChildsObjectScope<CharacterTriggerBody>(keeper, arms => arms.UnMountForcedAll());
        AdvancedBehaviour_Old.StaticRunChildsObjectScope<CharacterTriggerHand>(keeper, hand => hand.UnMountForcedAll());
        keeper
            .Get<BehaviourModelBase>()
            ?.CreatePlacementModel(
                CharacterBehaviourModel.BallCatching,
                parameters: new LeviathanInertionCatchPlacementModelParams(m_Parent.Get<DynamicObject>()!)
            );
    }

    private RovidavBallCatchingMarker? CatchingZone()
    {
        RovidavBallCatchingMarker? last = null;
        foreach (var body in PhysicsBroadphase.Instance.Ray(m_Position.XY, PhysicsBodyType.Others))
        {
            // The zone has to match the direction of flight, so a ball coming back out of it is
            // ignored. If several match, the last one found wins.
            if (body.Get<RovidavBallCatchingMarker>() is { } zone && (zone.Right ? m_Inertion.X > 0 : m_Inertion.X < 0))
            {
                last = zone;
            }
        }

        return last;
    }

    private static bool CanCatch(Node keeper)
    {
        var hasArms = false;
        AdvancedBehaviour_Old.StaticRunChildsObjectScope<CharacterTriggerBody>(keeper, _ => hasArms = true);
        // Arms are required, but the other two tests only rule keepers out: one without a dragon
        // model or without a decision component passes them.
        return hasArms
            && keeper.Get<ColorDragonBehaviourModel>()?.GetCurModel() is not ColorDragonFlyIdlePlacementModel
            && keeper.Get<BehaviourDecisionBase>()?.IsOn<StonedDecisionType>() != true;
    }

    // Bounces off players and obstacles, found by sweeping the ball's own body along the last step.

    /// <summary>The push that takes a ball at <paramref name="oP"/> away from a contact at <paramref name="aP"/>.</summary>
    public static Vec3 BouncePlane(Vec2 oP, Vec2 aP, float radiusSum)
    {
        // Both points must differ, because the direction of the push comes from the line between
        // them.
        var away = oP - aP;
        var push = away * (1 - away.Length / radiusSum);
        return push + push.Normalized * Clearance;
    }

    /// <summary>Turns the ball, found at <paramref name="oP"/>, away from a circle or capsule at full speed.</summary>
    public void ResolveBounce(PhysicsBody h, Vec3 oP, PhysicsSingleCircle body)
    {
        // Shapes other than circles and capsules give no contact, and the ball then keeps its
        // place and speed.
        if (ContactWith(h, oP.XY) is not var (point, normal, radius))
        {
            return;
        }

        OwnGamePosition = oP + BouncePlane(oP.XY, point, radius + body.GetRadius());
        // Both positions are set to the corrected place, so Update does not blend back towards the
        // point before the bounce.
        m_Position = m_PrevPosition = HoverPoint;
        normal = normal.Normalized;
        m_Inertion -= normal * (2 * Vec2.Dot(m_Inertion, normal));
    }

    private static (Vec2 Point, Vec2 Normal, float Radius)? ContactWith(PhysicsBody obstacle, Vec2 ball)
    {
        if (obstacle is PhysicsSingleCircle circle)
        {
            return (circle.Node.Position.XY, ball - circle.Node.Position.XY, circle.GetRadius());
        }

        if (obstacle is not PhysicsCapsule capsule)
        {
            return null;
        }

        var a = capsule.GetA().Position.XY;
        var b = capsule.GetB().Position.XY;
        var nearest = Segments.PointDistanceToSegment(a, b, ball);
        var normal = nearest.Proc is < 0 or > 1 ? ball - nearest.Position : (b - a).Perpendicular;
        return (nearest.Position, normal, capsule.GetRadius());
    }

    private void CollideCharacters()
    {
        var centre = Ball.GetBallCollisionPhysicsBody().GetRoot().Position.XY;
        // The zone is added around the ball before the sweep and removed after it, so an early
        // return between the two would leave it behind.
        var zone = PhysicsBroadphase.Instance.AddSimulationZone(new(centre, CharacterZone, PhysicsBodyType.Click));
        if (Sweep(PhysicsBodyType.Click, CharacterSweeps) is var (player, at))
        {
            // The key is the hash code of the CharacterBase, the same that Deflects looks up; a
            // hit at second 12 keeps that character from deflecting the ball until second 13.
            m_Collisions[player.GetRoot().Get<CharacterBase>()!.GetHashCode()] = Clock.Time;
            ResolveBounce(player, at, Ball.GetBallCollisionPhysicsBody());
            GetTransform().PlaySound(RovidavSounds.BallBounce);
        }

        PhysicsBroadphase.Instance.RemoveSimulationZone(zone);
    }

    private void Collide()
    {
        if (Sweep(PhysicsBodyType.BallCollider, ObstacleSweeps) is not var (obstacle, at))
        {
            return;
        }

        var counts = !m_Catching && MathF.Abs(m_Inertion.X) >= LeastGoalSpeed;
        ResolveBounce(obstacle, at, Ball.GetBallCollisionPhysicsBody());
        // The marker is there because Deflects accepts an obstacle only if it has one. This comes
        // after the mirroring, which alone would keep the full speed.
        m_Inertion *= obstacle.Get<RovidavBallColliderMarker>()!.Reflection;
        m_GatesTouch = true;
        if (counts && obstacle.Get<RovidavBallGatesMarker>() is { } goal)
        {
            goal.HitMade();
        }
        else
        {
            GetTransform().PlaySound(RovidavSounds.BallBounce);
        }
    }

    /// <summary>The first body of a role that the ball met in this step, and where the ball was then.</summary>
    private (PhysicsBody Body, Vec3 At)? Sweep(PhysicsBodyType type, int steps)
    {
        var body = Ball.GetBallCollisionPhysicsBody();
        var root = body.GetRoot();
        var rest = root.LocalPosition;
        var end = root.Position;
        (PhysicsBody, Vec3)? hit = null;
        for (var i = 1; i <= steps && hit is null; i++)
        {
            // Small steps keep a fast ball from jumping over a thin body: at the top throwing
            // speed of 1.1, twenty steps are about 0.055 apart.
            root.Position = Vec2.Lerp(m_PrevPosition.XY, end.XY, (float)i / steps).WithZ(end.Z);
            body.Refresh();
            foreach (var other in PhysicsBroadphase.Instance.GetCollisionsList(body, type))
            {
                if (other is PhysicsSingleCircle or PhysicsCapsule && Deflects(other))
                {
                    hit = (other, root.Position);
                    break;
                }
            }
        }

        // The local position is restored even after a hit; the place of contact travels in the
        // result, and ResolveBounce moves the ball.
        root.LocalPosition = rest;
        body.Refresh();
        return hit;
    }

    private bool Deflects(PhysicsBody body) =>
        body.GetBodyType() == PhysicsBodyType.BallCollider
            ? body.Get<RovidavBallColliderMarker>()?.Stops(m_Inertion.X) == true
            : body.GetRoot().Get<CharacterBase>() is { m_Pressed: true } player
                && !(
                    m_Collisions.TryGetValue(player.GetHashCode(), out var last)
                    && Clock.Time - last < SecondsBetweenHits
                );
}
