namespace Marrowvale.Game.Runtime;

/// <summary>Covers what the camera sees and wakes the animations in it. Its node stays at the world's origin.</summary>
public class CameraPhysicsBody : PhysicsPolygon
{
    private const string EnableKey = "enable";

    public Camera m_Camera = null!;

    private Vec2 m_Position;

    public override void Init()
    {
        m_Points = new Vec2[4];
        m_Polugons = [new PolygonConvex(m_Points)];
    }

    public override void OnActivate()
    {
        StartCollisionTracking(PhysicsBodyType.Animation);
        EnableBy(true, EnableKey);
    }

    public override void OnDeactivate()
    {
        StopCollisionTracking();
        EnableBy(false, EnableKey);
    }

    public override void OnFrame()
    {
        var corner = m_Camera.ScreenToWorld(Vec3.Zero).XY;
        if (corner != m_Position)
        {
            ConvertPolygon();
            Refresh();
            m_Position = corner;
        }
    }

    public override void ConvertPolygon()
    {
        var a = m_Camera.ScreenToWorld(Vec3.Zero).XY;
        var b = m_Camera.ScreenToWorld(new Vec3(Screen.Width, Screen.Height, 0)).XY;
        m_Points[0] = a;
        m_Points[1] = new Vec2(b.X, a.Y);
        m_Points[2] = b;
        m_Points[3] = new Vec2(a.X, b.Y);
        CalcRadius();
    }
}
