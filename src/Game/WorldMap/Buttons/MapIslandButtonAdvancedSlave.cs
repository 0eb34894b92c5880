namespace Marrowvale.Game.WorldMap;

/// <summary>A follower: the part of an island that is really tapped, and that passes the tap up to its button.</summary>
public class MapIslandButtonAdvancedSlave : MapClickCollider
{
    private const float Growth = 1.2f;

    public Node? m_AutoScaleTransform;

    private Vec3 m_InitialLocalScale;

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialLocalScale = m_AutoScaleTransform.OrNull()?.LocalScale ?? Vec3.One;
    }

    public override void Do() => GetAbove<MapIslandButtonBase>()?.Do();

    public void SetZoom(float zoom) =>
        m_AutoScaleTransform.OrNull()?.LocalScale = MapZoom.Grown(m_InitialLocalScale, zoom, Growth);
}
