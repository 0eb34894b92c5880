namespace Marrowvale.Game.WorldMap;

/// <summary>The circle around all fingers on the map: its centre drags and its radius zooms.</summary>
public class CameraSphere
{
    public Vec2 m_Center = TabletInputConstant.Unknown;
    public float m_Radius;
}
