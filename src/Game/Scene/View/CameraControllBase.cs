/*
 * Wraps a camera and remembers the size it started with, against which zoom is measured. Movement
 * and zooming live in separate components on the same node, and ChangeMover and ChangeZoomer
 * replace them one for one.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Owns a camera, and changes how it behaves by swapping the mover and the zoomer on its own node.</summary>
public class CameraControllBase : InteractableObject
{
    public Camera m_Camera = null!;
    public float m_MoveSpeed;

    protected float m_CameraAspectRatio;
    protected float m_InitialOrthoSize;

    public override void OnCreate()
    {
        // Read once, before any zoom, because GetOrthoFinalScale divides this by the current size.
        // Size 10 zoomed in to 5 gives 2.
        m_InitialOrthoSize = m_Camera.Size;
        m_CameraAspectRatio = Screen.Aspect;
    }

    public Camera GetCamera() => m_Camera;

    public float GetMoveSpeed() => m_MoveSpeed;

    public float GetInitialOrthoSize() => m_InitialOrthoSize;

    public float GetAspectRation() => m_CameraAspectRatio;

    public float GetOrthoSize() => m_Camera.Size;

    /// <summary>How much larger than usual things look: above 1 when zoomed in.</summary>
    public float GetOrthoFinalScale() => m_InitialOrthoSize / m_Camera.Size;

    public void Enable() => m_Camera.Enabled = true;

    public void Disable() => m_Camera.Enabled = false;

    public Vec3 ScreenToWorldPoint(Vec3 point) => m_Camera.ScreenToWorld(point);

    public Ray ScreenPointToRay(Vec3 point) => m_Camera.RayThrough(point.XY);

    public Vec3 WorldToViewportPoint(Vec3 point) => m_Camera.WorldToViewport(point);

    public virtual void SetLocalPosition(Vec3 position) => m_Camera.Node.LocalPosition = position;

    public virtual Vec3 GetLocalPosition() => m_Camera.Node.LocalPosition;

    public T ChangeMover<T>()
        where T : CameraMoverBase, new()
    {
        // The old mover goes at once, before the new one is added, so that a lookup by base type
        // can't find the old one. With no mover yet, this does nothing.
        Get<CameraMoverBase>()?.DestroyNow();
        return Node.Add<T>();
    }

    public T ChangeZoomer<T>()
        where T : CameraZoomerBase, new()
    {
        Get<CameraZoomerBase>()?.DestroyNow();
        return Node.Add<T>();
    }
}
