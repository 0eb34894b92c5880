using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Building;

/// <summary>Where built ships may hover: a long zone on each floor of an island.</summary>
internal static class Airspace
{
    /// <summary>High enough for the faces of what stands below, and low enough for the pilot's.</summary>
    private const float AboveMiddle = 0.1f;
    private const float Radius = 2.3f;
    private const float FromEnds = 4.5f;

    public static void AddTo(Island island)
    {
        // The capsules are only measured, so they stay switched off and out of the collision grid.
        var zones = new Node(nameof(Airspace), island.Managers);
        zones.SetActive(false);
        island.Managers.Add<ConstructableShipManager>();
        island.Managers.Add(() =>
            new ConstructableShipRoot
            {
                m_Limiters = [.. island.Floors.Select(floor => AddZone(zones, floor.WholeArea))],
            }
        );
    }

    private static PhysicsCapsule AddZone(Node zones, Rect floor)
    {
        var y = floor.Center.Y + AboveMiddle;
        var left = new Vec2(floor.Left + FromEnds, y);
        var right = new Vec2(floor.Right - FromEnds, y);
        return Bodies.Capsule(zones, left, right, Radius, PhysicsBodyType.Undefined, zones);
    }
}
