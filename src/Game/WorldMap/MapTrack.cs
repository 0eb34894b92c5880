/*
 * Turns a distance sailed into a place and a height on a route, and shows the ship there. The
 * route measures its points once on creation, and both lookups share one search, so place and
 * height come from the same leg. A route needs at least one point; with a single point, each
 * distance gives that point, which serves as a mooring.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>A route of the ship, through its node's children. A child's x scale is the height there.</summary>
public class MapTrack : AdvancedBehaviour_Old
{
    public int m_ToProjectIndex;

    private Vec3[] m_Path = [];
    private float[] m_Height = [];
    private float m_Length;

    public override void OnCreate()
    {
        m_Path = [.. Node.Children.Select(point => point.Position)];
        m_Height = [.. Node.Children.Select(point => point.LocalScale.X)];
        m_Length = m_Path.Zip(m_Path.Skip(1), Vec3.Distance).Sum();
    }

    public float GetLength() => m_Length;

    public int GetProjectIndex() => m_ToProjectIndex;

    public Vec3 GetPosition(float l)
    {
        var (from, to, share) = Locate(l);
        return Vec3.Lerp(m_Path[from], m_Path[to], share);
    }

    public float GetHeight(float l)
    {
        var (from, to, share) = Locate(l);
        return Maths.Lerp(m_Height[from], m_Height[to], share);
    }

    /// <summary>The two points between which a distance along the route lies.</summary>
    private (int From, int To, float Share) Locate(float distance)
    {
        if (distance <= 0)
        {
            return (0, 0, 0);
        }
        var last = m_Path.Length - 1;
        var left = distance;
        // With legs of 3 and 4, distance 5 leaves 2 on the second leg, giving points 1 and 2 and a
        // share of 0.5. A distance at or past the full length skips the loop and gives the last
        // point.
        for (var point = 0; point < last && distance < m_Length; point++)
        {
            var leg = Vec3.Distance(m_Path[point], m_Path[point + 1]);
            if (left <= leg)
            {
                return (point, point + 1, left / leg);
            }
            left -= leg;
        }
        return (last, last, 0);
    }
}

/// <summary>The player's ship on the map, which sails on the water and flies above it.</summary>
public class MapShip : AdvancedBehaviour_Old
{
    private const float LeastFlyingHeight = 0.01f;

    public Node m_ShipTopWater = null!;
    public Node m_ShipTopAir = null!;

    public Vec3 GetPosition() => Node.Position;

    public void SetPosition(Vec3 position, float height)
    {
        var onWater = height < LeastFlyingHeight;
        // Compared before the node moves, as the old x shows the heading. A move straight up or
        // down, or through the air, keeps the last facing.
        if (onWater && position.X != Node.Position.X)
        {
            Node.LocalScale = Node.LocalScale.WithX(MathF.CopySign(Node.LocalScale.X, position.X - Node.Position.X));
        }
        Node.Position = position;
        m_ShipTopWater.SetActive(onWater);
        m_ShipTopAir.SetActive(!onWater);
    }
}
