namespace Marrowvale.Game.WorldMap;

/// <summary>Marks a node whose children form a line, for tools that draw it. It does nothing in play.</summary>
public class MapDebugLine : Component
{
    public bool m_DoNotLoop;
}
