namespace Marrowvale.Game.WorldMap;

/// <summary>Owns the tilted camera over the map, which pans at one height and zooms along its line of sight.</summary>
public sealed class MapCameraControll : CameraControllBase
{
    public const float ClosestZoom = -0.2f;
    public const float FarthestZoom = 1;

    /// <summary>How far ahead the camera looks for each unit of its height.</summary>
    public const float LookAhead = 0.6f;

    private const float AdvanceAtZoomZero = 7;
    private const float RetreatPerZoom = 30;

    public static MapCameraControll Instance = null!;

    public Node m_CameraMoveTransform = null!;
    public Node m_CameraZoomTransform = null!;

    private float m_Zoom;
    private Vec3 m_InitialLocalPosition;
    private ZoomButton[] m_ZoomButtons = [];

    public CameraMoverBase? Mover => Get<CameraMoverBase>();

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        base.OnCreate();
        m_InitialLocalPosition = GetLocalPosition();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void SetLocalPosition(Vec3 position) => m_CameraMoveTransform.LocalPosition = position;

    public override Vec3 GetLocalPosition() => m_CameraMoveTransform.LocalPosition;

    public Node GetMoveTransform() => m_CameraMoveTransform;

    public Vec3 GetInitialLocalPosition() => m_InitialLocalPosition;

    public float GetZoom() => m_Zoom;

    /// <summary>The pan position that brings a point of the world to the middle of the view.</summary>
    public Vec3 GetLookAtLocalPosition(Vec3 p)
    {
        var local = m_CameraMoveTransform.Parent?.ToLocal(p) ?? p;
        var height = m_InitialLocalPosition.Y;
        return new(local.X, height, local.Z - LookAhead * (height - local.Y));
    }

    public void SetZoom(float zoom)
    {
        m_Zoom = Maths.Clamp(zoom, ClosestZoom, FarthestZoom);
        m_CameraZoomTransform.LocalPosition = new(0, 0, AdvanceAtZoomZero - RetreatPerZoom * m_Zoom);
        Array.ForEach(Stage.FindAll<MapIslandButtonBase>(), button => button.SetZoom(m_Zoom));
        Array.ForEach(Stage.FindAll<MapLabel>(), label => label.SetZoom(m_Zoom));

        // The map's GUI is made anew after every island, and its buttons with it.
        if (m_ZoomButtons.Length == 0 || m_ZoomButtons[0] == null)
        {
            m_ZoomButtons = Stage.FindAll<ZoomButton>();
        }
        Array.ForEach(m_ZoomButtons, button => button.SetPlus(m_Zoom <= MapLoader.ZoomRamp));
    }

    public void SetZoomDif(float dif)
    {
        if (dif != 0)
        {
            SetZoom(m_Zoom + dif);
        }
    }
}
