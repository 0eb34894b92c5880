namespace Marrowvale.Game.WorldMap;

/// <summary>An author's note that a node's position was taken from another. It does nothing in play.</summary>
public class MapTakePositionCopy : Component
{
    public Node? m_Transform;
    public bool m_LocalZetZero = true;
}
