/*
 * Soaps and sponges at work on a body are tracked here, and the slot that each round of work
 * should change is chosen. Tools are registered through Adder and Remover; the two GetMinDistance
 * methods then ask which tools are due and return the closest suitable slot, leaving the change
 * itself to the caller. DirtBodyEffect adds particles: SetParticles switches them, and
 * ParticlesUpdate moves the emitters among the patches of its kind while they are on.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The soaps and sponges that are at work on one kind of patch of one body.</summary>
public class BodyEffect
{
    protected bool m_ParticlesOn;

    private readonly List<SoapingObject> m_Adders = [];
    private readonly List<SpongingObject> m_Removers = [];

    public virtual void Adder(bool add, SoapingObject soap) => Keep(m_Adders, soap, add);

    public virtual void Remover(bool add, SpongingObject sponge) => Keep(m_Removers, sponge, add);

    public virtual void Reset()
    {
        m_Adders.Clear();
        m_Removers.Clear();
    }

    public virtual void SetParticles(bool e, BubblesEffect body) => m_ParticlesOn = e;

    public virtual void ParticlesUpdate(BubblesEffect body, Putos[] slots) { }

    public int GetActivitiesCount() => m_Adders.Count + m_Removers.Count;

    /// <summary>The nearest free slot in reach of a soap whose turn it is or, failing that, the nearest of another kind.</summary>
    public Putos? GetMinDistanceAdderEntity(Putos[] slots, PutosSpriteType kind)
    {
        // Asking a tool uses up its turn, so the due soaps are gathered once into a list that both
        // searches share. A second query would find them no longer due. The turn is spent even if
        // no slot is in reach.
        var due = m_Adders.FindAll(IsDue);
        return Nearest(due, soap => soap.GetCenterPosition(), slots.Where(slot => !slot.IsOn()))
            ?? Nearest(
                due,
                soap => soap.Node.Position,
                slots.Where(slot => slot.GetSpriteType() != kind && slot.IsOn())
            );
    }

    /// <summary>The nearest patch in reach of a sponge whose turn it is.</summary>
    public Putos? GetMinDistanceRemoverEntity(Putos[] slots) =>
        Nearest(m_Removers.FindAll(IsDue), sponge => sponge.GetCenterPosition(), slots.Where(slot => slot.IsOn()));

    private static bool IsDue(BathTool tool) => tool != null && tool.UpdateAddTest();

    /// <summary>
    /// Keeps a tool in the list at most once, so repeated reports do not inflate
    /// GetActivitiesCount. Removing one that is absent does nothing.
    /// </summary>
    private static void Keep<T>(List<T> tools, T tool, bool kept)
    {
        if (!kept)
        {
            tools.Remove(tool);
        }
        else if (!tools.Contains(tool))
        {
            tools.Add(tool);
        }
    }

    /// <summary>
    /// Compares every tool with every slot by distance in X and Y, ignoring depth. With radius 1,
    /// slots at 0.4 and 0.9 are in reach and the first wins, while one at exactly 1 is not. Gives
    /// null when nothing is in reach.
    /// </summary>
    private static Putos? Nearest(
        IEnumerable<BathTool> tools,
        Func<BathTool, Vec3> placeOf,
        IEnumerable<Putos> slots
    ) =>
        (
            from tool in tools
            from slot in slots
            let distance = Vec2.Distance(placeOf(tool).XY, slot.Node.Position.XY)
            where distance < tool.m_Radius
            orderby distance
            select slot
        ).FirstOrDefault();
}

/// <summary>A kind of patch that gives off particles, from wherever on the body it shows.</summary>
public class DirtBodyEffect<T>(PutosSpriteType kind) : BodyEffect
    where T : ParticlesController
{
    private const float Scatter = 0.3f;
    private const float InFront = 0.2f;
    private const int RatePerPatch = 2;

    private readonly PutosSpriteType m_ConcreteType = kind;

    public override void SetParticles(bool e, BubblesEffect body)
    {
        base.SetParticles(e, body);
        body.RunChildsObjectScope<T>(particles => particles.Enable(e, silent: false));
    }

    /// <summary>
    /// Does nothing until SetParticles has switched the particles on.
    /// </summary>
    public override void ParticlesUpdate(BubblesEffect body, Putos[] slots)
    {
        if (m_ParticlesOn)
        {
            var patches = Array.FindAll(slots, slot => slot.GetSpriteType() == m_ConcreteType);
            body.RunChildsObjectScope<T>(particles =>
                particles.Run<ParticleEmitter>(emitter => Follow(emitter, patches))
            );
        }
    }

    /// <summary>
    /// An emitter has one position, so each call picks a random patch, and repeated calls spread
    /// the particles over them all.
    /// </summary>
    private static void Follow(ParticleEmitter emitter, Putos[] patches)
    {
        if (patches.Length > 0)
        {
            var patch = Rng.Pick(patches).Node.Position;
            // A random direction in the XY plane, cut to length 1 so that Scatter alone sets the
            // distance from the patch.
            var way = (new Vec3(Rng.Range(-1000, 1000), Rng.Range(-1000, 1000)) / 1000).Normalized;
            emitter.ShapePosition = emitter.Node.ToLocal(patch + way * Scatter + Vec3.Back * InFront);
        }

        // Three patches give a rate of 6; with none the rate falls to 0 and the emitter stays
        // where it was.
        Misc.EmitionRateOverTime(emitter, RatePerPatch * patches.Length);
    }
}
