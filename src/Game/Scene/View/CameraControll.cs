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
