namespace Marrowvale.Game.Foundation;

/// <summary>Scrolls the texture of a shared material, and so of everything drawn with it.</summary>
public class MoveUV : Component
{
    public Direction m_MoveDirection = Direction.V;
    public float m_Speed;
    public float m_Offset;
    public Material? m_Material;

    public enum Direction
    {
        U,
        V,
    }

    public override void OnFirstFrame() => m_Material = Get<Drawable>()?.Material;

    public override void OnFrame()
    {
        m_Offset = (m_Offset + Clock.Delta * m_Speed) % 1;
        m_Material?.TextureOffset = (m_MoveDirection == Direction.U ? Vec2.Right : Vec2.Up) * m_Offset;
    }
}
