/*
 * Decides at each ActionStay whether the hand is rubbing something, and switches foam and dragging
 * sound to match. It must have moved far enough since the last call and touch a body other than
 * its own. Lifting the finger or loading a game stops the foam.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A polishing hand, which foams and squeaks while it is rubbed over something.</summary>
public class RovidavCleanHand : LoopSoundWhileDragging
{
    private const float ZoneRadius = 2;

    public PhysicsBody m_PhysicsBody = null!;
    public Node m_SimulationZoneCenter = null!;
    public ParticleEmitter[] m_Particles = [];

    public override void PostLoad() => EnableInteraction(false);

    public override void ActionStay(Vec3 mousePosition)
    {
        // Depth is dropped, so only movement across the picture counts.
        var step = (Node.Position - m_LastPosition).WithZ(0);
        var cleans = step.Length > StillDistance && IsOverSomething();
        EnableInteraction(cleans);
        Drag(cleans ? step : Vec3.Zero);
        m_LastPosition = Node.Position;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        EnableInteraction(false);
    }

    public void EnableInteraction(bool e)
    {
        foreach (var foam in m_Particles)
        {
            foam.Emitting = e;
        }
    }

    private bool IsOverSomething()
    {
        m_PhysicsBody.Refresh();
        var bodies = PhysicsBroadphase.Instance;
        // The zone has to exist before the collision queries and go after them, or zones would
        // pile up with each check.
        var zone = bodies.AddSimulationZone(
            new(m_SimulationZoneCenter.Position.XY, ZoneRadius, PhysicsBodyType.Others)
        );
        var found = Touches(PhysicsBodyType.CleanHand) || Touches(PhysicsBodyType.Click);
        bodies.RemoveSimulationZone(zone);
        return found;
    }

    /// <summary>
    /// Bodies under the hand's own root are left out, or it could clean itself.
    /// </summary>
    private bool Touches(PhysicsBodyType type) =>
        PhysicsBroadphase.Instance.GetCollisionsList(m_PhysicsBody, type).Exists(body => body.GetRoot() != Node);
}
