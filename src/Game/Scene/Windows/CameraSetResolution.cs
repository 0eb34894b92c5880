/*
 * Cuts the main camera's view in the world down to the box between two corner nodes, then sets the
 * second camera's position, size and viewport to what is left, so that its picture lines up with
 * the main one. It does so anew in each late frame, as either may have moved.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Fits a second camera to a box of the world, so that it draws into just that part of the screen.</summary>
public class CameraSetResolution : Component
{
    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;
    public Camera m_Camera = null!;

    private Camera? m_MainCamera;
    private Rect m_CameraWorldRect;
    private Vec3 m_CurLeftBottom;
    private Vec3 m_CurRightTop;

    public void SetTransforms(Node l, Node r)
    {
        m_LeftBottom = l;
        m_RightTop = r;
    }

    public override void OnLateFrame()
    {
        m_MainCamera = m_MainCamera.OrNull() ?? Camera.Main;
        if (m_MainCamera == null)
        {
            return;
        }
        // Size is half the view's height: a size of 5 and an aspect of 1.6 make a view of 16 by
        // 10.
        m_CameraWorldRect = Rect.FromCenter(
            m_MainCamera.Node.Position.XY,
            2 * m_MainCamera.Size * new Vec2(m_MainCamera.Aspect, 1)
        );
        m_CurLeftBottom = InsideBox(m_CameraWorldRect.Min);
        m_CurRightTop = InsideBox(m_CameraWorldRect.Max);

        var visible = Rect.FromCorners(m_CurLeftBottom.XY, m_CurRightTop.XY);
        // A box wholly out of view pulls both corners to the same side: a view from 0 to 16 and a
        // box from 20 to 24 give 20 twice. Leaving here also avoids dividing by a zero height.
        if (visible.IsEmpty)
        {
            m_Camera.Viewport = default;
            return;
        }
        m_Camera.Node.Position = (m_CurLeftBottom + m_CurRightTop) / 2;
        m_Camera.FixedAspect = visible.Width / visible.Height;
        m_Camera.Size = visible.Height / 2;
        // A box that starts left of or below the screen has a negative corner, while its visible
        // part starts at 0.
        var corner = Vec2.Max(m_MainCamera.WorldToViewport(m_LeftBottom.Position).XY, Vec2.Zero);
        m_Camera.Viewport = new(
            corner.X,
            corner.Y,
            visible.Width / m_CameraWorldRect.Width,
            visible.Height / m_CameraWorldRect.Height
        );
    }

    private Vec3 InsideBox(Vec2 point)
    {
        var low = m_LeftBottom.Position;
        var high = m_RightTop.Position;
        return new(Maths.Clamp(point.X, low.X, high.X), Maths.Clamp(point.Y, low.Y, high.Y), high.Z);
    }
}
