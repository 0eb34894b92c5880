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
