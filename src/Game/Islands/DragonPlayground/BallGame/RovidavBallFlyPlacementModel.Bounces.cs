/*
 * Bounces the ball off characters and obstacles during a physics step. CollideCharacters and
 * Collide each call Sweep, which walks the ball's body from m_PrevPosition to where it now stands
 * and asks Deflects whether a touched body counts. A hit goes to ResolveBounce, which pushes the
 * ball out and mirrors m_Inertion, and Collide then damps the speed and reports goals. The two
 * share m_Position, m_PrevPosition and m_Inertion, so a bounce off a character changes what the
 * obstacle sweep starts from.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

// Bounces off players and obstacles, found by sweeping the ball's own body along the last step.
public partial class RovidavBallFlyPlacementModel
{
    private const int CharacterSweeps = 10;
    private const int ObstacleSweeps = 20;
    private const float CharacterZone = 3;
    private const float SecondsBetweenHits = 1;
    private const float LeastGoalSpeed = 0.01f;
    private const float Clearance = 0.05f;

    /// <summary>When each character last hit the ball.</summary>
    private readonly Dictionary<int, float> m_Collisions = [];

    /// <summary>The push that takes a ball at <paramref name="oP"/> away from a contact at <paramref name="aP"/>.</summary>
    public static Vec3 BouncePlane(Vec2 oP, Vec2 aP, float radiusSum)
    {
        var away = oP - aP;
        // The push shrinks to nothing as the distance nears radiusSum: at distance 0.8 with a sum
        // of 1 it is 0.8 * 0.2 = 0.16, and the clearance makes it 0.21.
        var push = away * (1 - away.Length / radiusSum);
        return push + push.Normalized * Clearance;
    }

    /// <summary>Turns the ball, found at <paramref name="oP"/>, away from a circle or capsule at full speed.</summary>
    public void ResolveBounce(PhysicsBody h, Vec3 oP, PhysicsSingleCircle body)
    {
        if (ContactWith(h, oP.XY) is not var (point, normal, radius))
        {
            return;
        }

        OwnGamePosition = oP + BouncePlane(oP.XY, point, radius + body.GetRadius());
        m_Position = m_PrevPosition = HoverPoint;
        normal = normal.Normalized;
        // Mirrors the speed without changing its length: (0.3, -0.4) against the normal (0, 1) has
        // a dot product of -0.4 and becomes (0.3, 0.4). The sign of the normal does not matter,
        // but it must have unit length.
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
        // Proc outside 0 to 1 means the ball is past an end of the capsule, which then acts as a
        // circle around that end; in between, the flat side gives the normal.
        var normal = nearest.Proc is < 0 or > 1 ? ball - nearest.Position : (b - a).Perpendicular;
        return (nearest.Position, normal, capsule.GetRadius());
    }

    private void CollideCharacters()
    {
        var centre = Ball.GetBallCollisionPhysicsBody().GetRoot().Position.XY;
        var zone = PhysicsBroadphase.Instance.AddSimulationZone(new(centre, CharacterZone, PhysicsBodyType.Click));
        if (Sweep(PhysicsBodyType.Click, CharacterSweeps) is var (player, at))
        {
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

        // Judged before the bounce, because the damping below could hide a valid goal: 0.015
        // sideways at a Reflection of 0.5 leaves 0.0075, under the limit of 0.01.
        var counts = !m_Catching && MathF.Abs(m_Inertion.X) >= LeastGoalSpeed;
        ResolveBounce(obstacle, at, Ball.GetBallCollisionPhysicsBody());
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
            // The real body is moved, so it has to be refreshed before each query and put back
            // after the loop. Counting starts at 1, so the starting point itself is not tested,
            // while the last step tests the end point.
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

        root.LocalPosition = rest;
        body.Refresh();
        return hit;
    }

    /// <summary>
    /// An obstacle can be one-sided, depending on the sign of the sideways speed. A character
    /// deflects only while m_Pressed is set, and not within a second of its last hit.
    /// </summary>
    private bool Deflects(PhysicsBody body) =>
        body.GetBodyType() == PhysicsBodyType.BallCollider
            ? body.Get<RovidavBallColliderMarker>()?.Stops(m_Inertion.X) == true
            : body.GetRoot().Get<CharacterBase>() is { m_Pressed: true } player
                && !(
                    m_Collisions.TryGetValue(player.GetHashCode(), out var last)
                    && Clock.Time - last < SecondsBetweenHits
                );
}
