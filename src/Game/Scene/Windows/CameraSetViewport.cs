namespace Marrowvale.Game.Scene;

/// <summary>Shows another place in a box of the world, and shifts its camera as the box leaves the screen.</summary>
public class CameraSetViewport : Component
{
    public float m_Mul;

    /// <summary>The camera's size and aspect while the whole box is on screen.</summary>
    public float m_Size;
    public float m_Aspect;
    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;
    public Camera m_Camera = null!;

    private Camera? m_MainCamera;
    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.Position;

    public override void OnLateFrame()
    {
        m_MainCamera = m_MainCamera.OrNull() ?? Camera.Main;
        if (m_MainCamera == null)
        {
            return;
        }
        var box = Rect.FromCorners(
            m_MainCamera.WorldToViewport(m_LeftBottom.Position).XY,
            m_MainCamera.WorldToViewport(m_RightTop.Position).XY
        );
        var visible = box.Intersection(new(0, 0, 1, 1));
        m_Camera.Viewport = visible.IsEmpty ? default : visible;
        if (visible.IsEmpty)
        {
            return;
        }

        var share = new Vec2(visible.Width / box.Width, visible.Height / box.Height);
        var side = new Vec2(box.Right > 1 ? -1 : 1, box.Top > 1 ? -1 : 1);
        m_Camera.FixedAspect = share.X * m_Aspect / share.Y;
        m_Camera.Size = share.Y * m_Size;
        Node.Position = m_InitialPosition + side * (Vec2.One - share) * (m_Mul * m_Aspect);
    }
}
