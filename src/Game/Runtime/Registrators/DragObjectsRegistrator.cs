namespace Marrowvale.Game.Runtime;

/// <summary>The drags under way, so that what is held can stay under its finger while the camera moves.</summary>
public class DragObjectsRegistrator : RegisterManagerModuleBase<StandardDraggingPlacementModel>
{
    public int Count => m_ObjectsDic.Count;

    /// <summary>The drags by age, for those who look in every frame.</summary>
    public StandardDraggingPlacementModel At(int index) => m_ObjectsDic.GetAt(index).Value;

    public void Positioning(Vec2 displacement)
    {
        foreach (var drag in GetObjectsArrayCopy())
        {
            drag.Displace(displacement);
        }
    }
}

/// <summary>Remembers where things were lately picked up or dropped, so that animals nearby can notice.</summary>
public class ObjectDropRegistrator : RegisterManagerModuleBase<Vec3>
{
    private const int KeptDrops = 19;

    private readonly List<Vec3> m_Positions = [];
    private readonly List<int> m_Frame = [];
    private int m_Hash;

    public override bool Register(string key, Vec3 position)
    {
        m_Hash++;
        m_Positions.Add(position);
        m_Frame.Add(AdvancedTime.Instance.m_Frame);
        if (m_Positions.Count > KeptDrops)
        {
            m_Positions.RemoveAt(0);
            m_Frame.RemoveAt(0);
        }

        return true;
    }

    /// <summary>Counts every drop there has been.</summary>
    public int GetHash() => m_Hash;

    /// <summary>A number that changes when something is dropped near a point.</summary>
    public int GetHashInRange(Vec3 position, float range, int fromFrame) =>
        m_Positions
            .Where((drop, i) => m_Frame[i] >= fromFrame && Vec2.Distance(drop.XY, position.XY) < range)
            .Aggregate(0, (sum, drop) => unchecked(sum + (Bits(drop.X) ^ Bits(drop.Y) << 2 ^ Bits(drop.Z) >> 2)));

    private static int Bits(float value) => value == 0 ? 0 : BitConverter.SingleToInt32Bits(value);
}
