namespace Marrowvale.Game.WorldMap;

/// <summary>A free island that grows as a whole when the camera pulls away.</summary>
public class MapIslandButton : MapIslandButtonBase
{
    private const float Growth = 0.29f;

    private Vec3 m_InitialLocalScale;

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialLocalScale = Node.LocalScale;
    }

    public override void Do() => SailHere();

    public override void SetZoom(float zoom) => Node.LocalScale = MapZoom.Grown(m_InitialLocalScale, zoom, Growth);
}
