/*
 * Finds trees near a point for the butterfly states that want a perch. The markers are gathered at
 * the first query, inactive ones included, and kept in m_Markers for later ones. A tree created
 * after that query is therefore not found.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Knows the island's trees on which butterflies may perch.</summary>
public class ButterflyManager : AdvancedBehaviour_Old
{
    private const float BoundRange = 1.5f;

    public static ButterflyManager Instance = null!;

    private ButterflyTreeMarker[]? m_Markers;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public bool HasMarkerInRange(Vec2 point, float distance) => MarkersInRange(point, distance).Length > 0;

    public ButterflyTreeMarker? GetMarkerInRange(Vec2 point, float distance) =>
        MarkersInRange(point, distance) is [_, ..] markers ? markers[Rng.Range(0, 10_000) % markers.Length] : null;

    /// <summary>
    /// A marker must pass both tests, so a distance above BoundRange can't reach beyond 1.5 from
    /// the bounding circle.
    /// </summary>
    private ButterflyTreeMarker[] MarkersInRange(Vec2 point, float distance) =>
        Array.FindAll(
            m_Markers ??= Stage.FindAll<ButterflyTreeMarker>(includeInactive: true),
            marker => marker.GetDistanceToBound(point) < BoundRange && marker.GetDistance(point) < distance
        );
}
