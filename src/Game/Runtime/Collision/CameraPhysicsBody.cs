/*
 * Keeps the camera's view as a four-point polygon in world space, filed in the physics grid. While
 * active it tracks bodies of the Animation role, and the resulting enter and exit reports reach
 * components such as AnimationTracker. Each frame compares one corner of the view with the last
 * one seen, and a change rebuilds and refreshes the polygon.
 */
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
        // Disabling the body ends its tracking, so each activation has to start it again.
        StartCollisionTracking(PhysicsBodyType.Animation);
        EnableBy(true, EnableKey);
    }

    public override void OnDeactivate()
    {
        // Reports an exit for each contact still held, so the animations in view stop with the
        // camera body.
        StopCollisionTracking();
        EnableBy(false, EnableKey);
    }

    public override void OnFrame()
    {
        var corner = m_Camera.ScreenToWorld(Vec3.Zero).XY;
        if (corner != m_Position)
        {
            // The points must be current before Refresh works out which grid cells the body
            // reaches.
            ConvertPolygon();
            Refresh();
            m_Position = corner;
        }
    }

    public override void ConvertPolygon()
    {
        // Two opposite screen corners give the whole rectangle: (0, 0) and (4, 3) become (0, 0),
        // (4, 0), (4, 3), (0, 3).
        var a = m_Camera.ScreenToWorld(Vec3.Zero).XY;
        var b = m_Camera.ScreenToWorld(new Vec3(Screen.Width, Screen.Height, 0)).XY;
        m_Points[0] = a;
        m_Points[1] = new Vec2(b.X, a.Y);
        m_Points[2] = b;
        m_Points[3] = new Vec2(a.X, b.Y);
        CalcRadius();
    }
}

/// <summary>Plays its node's animation only while the node's animation body is in view.</summary>
public class AnimationTracker : InteractableObject
{
    private ClipPlayer? m_Animation;
    private StateAnimator? m_Animator;

    public override void Init()
    {
        base.Init();
        m_Animation = Get<ClipPlayer>();
        m_Animator = Get<StateAnimator>();
        Play(false);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) => Play(true);

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) => Play(false);

    public override void ResetState() => Play(false);

    private void Play(bool playing)
    {
        if (m_Animation != null)
        {
            m_Animation.Enabled = playing;
        }

        if (m_Animator != null)
        {
            m_Animator.Enabled = playing;
        }
    }
}
