namespace Marrowvale.Game.Scene;

/// <summary>The one component on a camera rig that decides where the camera goes.</summary>
public class CameraMoverBase : AdvancedBehaviour_Old
{
    protected Vec3 m_PreSavePosition;

    protected CameraControllBase Controller => Get<CameraControllBase>()!;

    /// <summary>The controller, for movers that only islands use.</summary>
    protected CameraControll Island => Get<CameraControll>()!;

    public virtual void ProcessCameraInputsUp() { }

    public virtual void ProcessCameraInputsDown(Vec2 position) { }

    public virtual void ProcessCameraInputsHold(Vec2 position, float zoomdif) { }

    public virtual void StopCameraInertion() { }

    /// <summary>Something is being dragged at the viewport point <paramref name="v"/>; <paramref name="ec"/> is the edge's width.</summary>
    public virtual void ProcessDragToEgdes(Vec2 v, float ec) { }

    /// <summary>A save holds the camera at rest, wherever it is just now.</summary>
    public virtual void PreSave()
    {
        m_PreSavePosition = GetLocalPosition();
        Controller.SetLocalPosition(
            Island.Floorer.LimitPositionForCamera(m_PreSavePosition.WithY(Island.Baseline), soft: false)
        );
    }

    public virtual void PostSave() => Controller.SetLocalPosition(m_PreSavePosition);

    public virtual Vec3 GetLocalPosition() => Controller.GetLocalPosition();

    /// <summary>One step of at most <paramref name="speed"/> units towards a point.</summary>
    public virtual void DisplaceCamera(Vec3 to, float speed)
    {
        var current = GetLocalPosition();
        Controller.SetLocalPosition(Vec3.MoveTowards(current, to.WithZ(current.Z), MathF.Abs(speed)));
    }
}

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
