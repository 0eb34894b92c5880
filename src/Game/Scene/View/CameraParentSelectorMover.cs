/*
 * Moves the camera's parent node, not the camera, between height zero and m_YDisplacement, either
 * by a tween or at once. The tweened way holds a TopsManager key from the call until the tween's
 * end.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Lowers the view while the character tray is open, so that the tray does not hide the ground.</summary>
public class CameraParentSelectorMover : AdvancedBehaviour_Old
{
    private const float Seconds = 0.7f;
    private const float OpeningDelay = 0.4f;

    public float m_YDisplacement = -2;

    private Node CameraParent => Get<CameraControllBase>()!.GetCamera().Node.Parent!;

    public virtual void TweenMainCamera(bool value)
    {
        TopsManager.Instance.Set(true, TopsManager.PanelKey);
        var tween = CameraParent.GetOrAdd<TweenPosition>();
        tween.m_From = Shift(!value);
        tween.m_To = Shift(value);
        tween.duration = Seconds;
        // Opening starts 0.4 seconds late and so ends 1.1 seconds after the call; closing starts
        // at once and takes 0.7.
        tween.delay = value ? OpeningDelay : 0;
        tween.onFinished = () => TopsManager.Instance.Set(false, TopsManager.PanelKey);
        tween.Reset();
        tween.Play(forward: true);
    }

    public virtual void TweenMainCameraInstant(bool value)
    {
        var tween = CameraParent.GetOrAdd<TweenPosition>();
        tween.Reset();
        tween.Enabled = false;
        CameraParent.Position = Shift(value);
    }

    private Vec3 Shift(bool open) => new(0, open ? m_YDisplacement : 0);
}
