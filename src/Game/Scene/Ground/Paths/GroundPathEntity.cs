namespace Marrowvale.Game.Scene;

/// <summary>One box of a walking area, and the boxes that can be reached from it.</summary>
public class GroundPathEntity : AdvancedBehaviour_Old
{
    public BoxCollider m_Collider = null!;
    public List<GroundPathEntity> m_Connections = [];

    // During a search, the distance to its target.
    private float m_Weight;
    private Vec2 m_Position;

    public override void OnCreate()
    {
        m_Position = Node.Position.XY;
        foreach (var neighbour in m_Connections.FindAll(other => !other.m_Connections.Contains(this)))
        {
            neighbour.m_Connections.Add(this);
        }
    }

    public BoxCollider GetCollider() => m_Collider;

    public List<GroundPathEntity> GetConnections() => m_Connections;

    public Vec2 GetPosition() => m_Position;

    public float GetWeight() => m_Weight;

    public void SetWeight(float weight) => m_Weight = weight;

    public void ClearWeight() => m_Weight = float.MaxValue;
}
