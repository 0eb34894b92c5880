/*
 * Turns the brush's particles and sound on while at least one body with a BoilPistolMarker touches
 * it. The collider callbacks keep the set of touching bodies, and each change to it goes through
 * Refresh, which sets emission and sound from the same count. The pointer callbacks separately
 * create, move and stop the contact simulations, which OnTearDown clears.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A lacquer brush, which sparkles and swishes while it is on a marked hull.</summary>
public class LakBrush : LoopSoundWhileDraggingWithInteractionTargets
{
    private const PhysicsBodyType Contact = PhysicsBodyType.DynamicInteraction;
    private const float Range = 3;

    public Node m_ParticlesTransform = null!;

    private readonly List<DynamicSimulationEntity> m_DynamicSimulations = [];
    /// <summary>
    /// A set, so a body that enters twice counts once and a single exit removes it.
    /// </summary>
    private readonly HashSet<PhysicsBody> m_Bodies2 = [];

    public override void OnCreate()
    {
        SetType(typeof(BoilPistolMarker));
        m_DynamicSimulations.Add(new(Contact, Contact, onlySelfTracking: false, Range));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_DynamicSimulations.ForEach(simulation => simulation.Create(mousePosition.XY, Node));
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_DynamicSimulations.ForEach(simulation => simulation.Stop(mousePosition.XY, Node));
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        foreach (var simulation in m_DynamicSimulations)
        {
            simulation.Update(mousePosition.XY);
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.Node.Has<BoilPistolMarker>())
        {
            m_Bodies2.Add(p);
            Refresh();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        // Unmarked bodies were never added, so Remove returns false for them and nothing is
        // refreshed.
        if (m_Bodies2.Remove(p))
        {
            Refresh();
        }
    }

    public override void PostLoad() => Refresh();

    public override void OnTearDown()
    {
        base.OnTearDown();
        m_DynamicSimulations.ForEach(simulation => simulation.Clear());
    }

    /// <summary>
    /// Hides the inherited method and does not override it: the calls in this class come here, but
    /// a call through the base type runs the base version.
    /// </summary>
    public new void Refresh()
    {
        var onHull = m_Bodies2.Count > 0;
        StaticRunChilds<ParticleEmitter>(m_ParticlesTransform, emitter => Misc.EnableEmission(emitter, onHull));
        SetSoundEnable(onHull);
    }
}

/// <summary>Marks a hull that is there to be lacquered.</summary>
public class LakBrushMarker : Component;
