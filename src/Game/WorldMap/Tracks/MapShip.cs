namespace Marrowvale.Game.WorldMap;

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
        if (onWater && position.X != Node.Position.X)
        {
            Node.LocalScale = Node.LocalScale.WithX(MathF.CopySign(Node.LocalScale.X, position.X - Node.Position.X));
        }
        Node.Position = position;
        m_ShipTopWater.SetActive(onWater);
        m_ShipTopAir.SetActive(!onWater);
    }
}
