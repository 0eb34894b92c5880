namespace Marrowvale.Game.Scene;

/// <summary>The island's camera.</summary>
public class CameraControll : CameraControllBase
{
    private const float TrayShare = 0.3f;

    public static CameraControll Instance = null!;

    public Node m_ButtonsParent = null!;

    /// <summary>Trees that ride with the camera and whose bodies are brought up to date at every touch.</summary>
    public Node[] m_MomentalAutoRefreshTransforms = [];

    /// <summary>The same, whenever the camera is dragged or zooms.</summary>
    public Node[] m_ContinuesAutoRefreshTransforms = [];

    public float m_SwitchSpeed = 1;

    public CameraFloorer Floorer => Get<CameraFloorer>()!;

    /// <summary>The camera's height when it rests on the current floor.</summary>
    public float Baseline => Floorer.GetCurrentFloorRect().Y + m_InitialOrthoSize;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        base.OnCreate();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void SetLocalPosition(Vec3 position) => base.SetLocalPosition(position.WithZ(GetLocalPosition().Z));

    public override void PreLoad()
    {
        InputProcess.Instance.EnableInputs(true);
        FloorsManager.Instance.EnableSingleFloor(Floorer.GetCurrentFloor());
    }

    public override void PreSave()
    {
        Run<CameraMoverBase>(mover => mover.PreSave());
        TopsManager.Instance.Set(false, TopsManager.CameraKey);
    }

    public override void PostSave() => Run<CameraMoverBase>(mover => mover.PostSave());

    public Node GetButtonsParent() => m_ButtonsParent;

    /// <summary>Whether a point is on screen sideways, with a margin given as a share of the screen's width.</summary>
    public bool IsInScreen(Vec3 WorlsPos, float borderX) =>
        m_Camera.WorldToScreen(WorlsPos).X / Screen.Width is var x && x > borderX && x < 1 - borderX;

    /// <summary>Whether a point lies on the open tray.</summary>
    public bool IsInSelectorArea(Vec3 WorlsPos) =>
        CharacterSelection.Instance is { m_Opened: true }
        && m_Camera.WorldToScreen(WorlsPos).Y / Screen.Height < TrayShare;

    public void SwitchFloor(int floor, float position, bool instant)
    {
        if (floor != Floorer.GetCurrentFloor())
        {
            Log.Info($"Going a floor {(floor > Floorer.GetCurrentFloor() ? "up" : "down")}. Current floor {floor}.");
        }
        ChangeMover<CameraFloorMover>().SwitchFloor(floor, position, instant, m_SwitchSpeed);
    }

    public void RefreshMomentalPhysics()
    {
        PhysicsButtons.Instance.RefreshButtons();
        RefreshBodiesUnder(m_MomentalAutoRefreshTransforms);
    }

    public void RefreshContinuesPhysics() => RefreshBodiesUnder(m_ContinuesAutoRefreshTransforms);

    private static void RefreshBodiesUnder(Node[] roots)
    {
        foreach (var root in roots)
        {
            StaticRunChilds<PhysicsBody>(root, body => body.Refresh());
        }
    }
}

/// <summary>Owns a camera, and changes how it behaves by swapping the mover and the zoomer on its own node.</summary>
public class CameraControllBase : InteractableObject
{
    public Camera m_Camera = null!;
    public float m_MoveSpeed;

    protected float m_CameraAspectRatio;
    protected float m_InitialOrthoSize;

    public override void OnCreate()
    {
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

/// <summary>On the island's camera: puts things in their order of depth just before it draws.</summary>
public class PrePostRender : AdvancedBehaviour_Old
{
    public override void OnBeforeRender() => SafeRun(() => RegisterManager.Find<ZetArrangerRegistrator>()?.PreRender());
}
