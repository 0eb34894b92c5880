/*
 * Keeps simulation zones, which are areas that refresh the bodies of one role lying in them.
 * Adding a zone runs Recover on the zones whose role is marked in m_Rezoning, and Recover covers
 * each nearby body, which makes it refresh its place in the grid. Filing a body in the grid or
 * taking it out marks its role too, and the marks wait until the next zone is added.
 */
namespace Marrowvale.Game.Runtime;

public partial class PhysicsBroadphase
{
    private readonly List<PhysicsSimulationZone> m_Zones = [];
    private readonly HashSet<PhysicsBodyType> m_Rezoning = [];

    /// <summary>Refreshes the bodies of the zone's role that were last seen near it.</summary>
    /// <returns>The zone, or null when it was in place already.</returns>
    public PhysicsSimulationZone? AddSimulationZone(PhysicsSimulationZone? zone)
    {
        if (zone is null || m_Zones.Contains(zone))
        {
            return null;
        }

        m_Zones.Add(zone);
        RezoneByType(zone.GetBodyType());
        for (var i = m_Zones.Count - 1; i >= 0; i--)
        {
            if (m_Rezoning.Contains(m_Zones[i].GetBodyType()))
            {
                Recover(m_Zones[i]);
            }
        }

        m_Rezoning.Clear();
        return zone;
    }

    public void RemoveSimulationZone(PhysicsSimulationZone? zone)
    {
        if (zone is null || !m_Zones.Remove(zone))
        {
            return;
        }

        // Goes by the zone's present cells, so the zone must not have moved since it was added.
        foreach (var body in BodiesIn(zone.GetMin(), zone.GetMax(), zone.GetBodyType()))
        {
            body.Cover(false, zone);
        }

        RezoneByType(zone.GetBodyType());
    }

    /// <summary>Takes a zone along with a finger, refreshing what lies at its new place.</summary>
    public void MoveSimulationZone(PhysicsSimulationZone zone, Vec2 pos)
    {
        // Removal has to precede the new position, or the bodies at the old place would stay
        // covered.
        RemoveSimulationZone(zone);
        zone.SetPosition(pos);
        AddSimulationZone(zone);
    }

    /// <summary>A <see cref="Ray"/> inside a zone of its own, so that bodies which have moved a little are found.</summary>
    public List<PhysicsBody> FreshRay(Vec2 pos, float radius, PhysicsBodyType type)
    {
        var zone = AddSimulationZone(new PhysicsSimulationZone(pos, radius, type));
        // Adding the zone has already refreshed the bodies, so the lookup sees their new places.
        var found = Ray(pos, type);
        RemoveSimulationZone(zone);
        return found;
    }

    public void RezoneByType(PhysicsBodyType type) => m_Rezoning.Add(type);

    private void Recover(PhysicsSimulationZone zone)
    {
        var near = BodiesIn(zone.GetMin(), zone.GetMax(), zone.GetBodyType());
        // Sharing a cell is not enough; the bounding circles must overlap too.
        near.RemoveAll(body => !body.Collides(zone));

        var covered = zone.GetNewactivities();
        var left = zone.GetOldActivities();
        covered.Clear();
        foreach (var body in near)
        {
            covered.Add(body);
            left.Remove(body);
        }

        // What remains was covered in the last pass but is no longer near.
        foreach (var body in left)
        {
            body.Cover(false, zone);
        }

        // Walks the separate list because covering can refile a body, which takes it out of the
        // zone's sets.
        foreach (var body in near)
        {
            body.Cover(true, zone);
        }

        zone.SwapActivities();
    }

    private void RemoveFromZones(PhysicsBody body)
    {
        var min = body.GetMin();
        var max = body.GetMax();
        foreach (var zone in m_Zones)
        {
            if (zone.GetBodyType() != body.m_BodyType)
            {
                continue;
            }

            // Cell ranges that share a border cell count as overlapping: 2 to 4 meets 4 to 5.
            if (
                zone.GetMin().x <= max.x
                && zone.GetMax().x >= min.x
                && zone.GetMin().y <= max.y
                && zone.GetMax().y >= min.y
            )
            {
                body.Cover(false, zone);
            }

            zone.GetOldActivities().Remove(body);
            zone.GetNewactivities().Remove(body);
        }
    }
}
