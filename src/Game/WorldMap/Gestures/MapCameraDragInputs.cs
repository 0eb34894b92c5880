namespace Marrowvale.Game.WorldMap;

/// <summary>Reduces the fingers on the map to one circle, and drives the camera's mover with it.</summary>
public class MapCameraDragInputs : CameraDragInputs
{
    private const float ZoomPerPixel = 0.0023f;
    private const float ZoomPerNotch = 0.12f;
    private const float WheelEasing = 12;
    private const float LeastWheelSpeed = 0.1f;
    private const int PinchFingers = 2;

    private readonly CameraSphere m_CameraSphere = new();
    private float m_LastRadius;

    /// <summary>The zoom that the wheel has asked for and that is still to be made.</summary>
    private float _wheelZoom;

    private static CameraMoverBase? Mover => MapCameraControll.Instance.OrNull()?.Mover;

    private int FingerCount => m_CameraDragPositions.Count;

    public override void ButtonDown(int index, Vec3 worldPos)
    {
        if (m_CameraDragPositions.ContainsKey(index))
        {
            return;
        }
        if (FingerCount > 0)
        {
            Mover?.ProcessCameraInputsUp();
        }
        m_CameraDragPositions[index] = worldPos;
        RestartGesture();
    }

    public override void ButtonUp(int index)
    {
        Mover?.ProcessCameraInputsUp();
        m_CameraDragPositions.Remove(index);
        RestartGesture();
    }

    public override void AllUp()
    {
        if (FingerCount > 0)
        {
            Mover?.ProcessCameraInputsUp();
        }
        m_CameraDragPositions.Clear();
        RestartGesture();
    }

    /// <summary>The mouse's pinch: turning the wheel away from the player comes closer.</summary>
    public void TurnWheel(float notches)
    {
        if (notches != 0)
        {
            (Mover as MapCameraMoverWithInstaDrag)?.SwitchToDrag();
            _wheelZoom -= notches * ZoomPerNotch;
        }
    }

    public override void Process()
    {
        var drag = Mover as MapCameraUserDragMover;
        drag?.SetFingesCount(_wheelZoom == 0 ? FingerCount : PinchFingers);
        FollowWheel(drag);
        if (FingerCount == 0)
        {
            return;
        }
        CalculateSphere();
        var zoomdif = (m_LastRadius - m_CameraSphere.m_Radius) * ZoomPerPixel;
        m_LastRadius = m_CameraSphere.m_Radius;
        Mover?.ProcessCameraInputsHold(m_CameraSphere.m_Center, zoomdif);
    }

    public void CalculateSphere()
    {
        m_CameraSphere.m_Center = TabletInputConstant.Unknown;
        m_CameraSphere.m_Radius = 0;
        if (FingerCount == 0)
        {
            return;
        }
        var min = TabletInputConstant.LimitVector;
        var max = -TabletInputConstant.LimitVector;
        foreach (var finger in m_CameraDragPositions.Values)
        {
            min = Vec2.Min(min, finger.XY);
            max = Vec2.Max(max, finger.XY);
        }
        m_CameraSphere.m_Center = (min + max) / 2;
        m_CameraSphere.m_Radius = m_CameraDragPositions.Values.Max(finger =>
            Vec2.Distance(m_CameraSphere.m_Center, finger.XY)
        );
    }

    private void RestartGesture()
    {
        CalculateSphere();
        m_LastRadius = m_CameraSphere.m_Radius;
        if (FingerCount > 0)
        {
            Mover?.ProcessCameraInputsDown(GetAveragePosition().XY);
        }
    }

    /// <summary>Spreads the wheel's notches over a few frames, so that it zooms as smoothly as fingers do.</summary>
    private void FollowWheel(MapCameraUserDragMover? drag)
    {
        if (_wheelZoom == 0)
        {
            return;
        }
        var speed = MathF.Max(MathF.Abs(_wheelZoom) * WheelEasing, LeastWheelSpeed);
        var step = Maths.MoveTowards(0, _wheelZoom, speed * Clock.Delta);
        _wheelZoom -= step;
        drag?.PassZoom(step, Pointer.Position);
    }
}

/// <summary>The circle around all fingers on the map: its centre drags and its radius zooms.</summary>
public class CameraSphere
{
    public Vec2 m_Center = TabletInputConstant.Unknown;
    public float m_Radius;
}

/// <summary>The values that stand for "no finger".</summary>
public static class TabletInputConstant
{
    public const int UndefinedIndex = -1;

    public static readonly Vec2 Unknown = new(-1000, -1000);

    /// <summary>Beyond any point of the screen.</summary>
    public static readonly Vec2 LimitVector = new(5000, 5000);
}

/// <summary>Gives the touches and the mouse wheel on the map to its camera, in screen coordinates.</summary>
public class MapInputProcess : InputProcessBase
{
    public static MapInputProcess Instance = null!;

    private readonly MapCameraDragInputs _fingers = new();

    private static bool IsCovered =>
        UiEventSystem.Current is not { } events || UiEventSystem.IsPointerOverUi || events.FirstSelected != null;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        m_Drag = _fingers;
    }

    public override void OnDeactivate() => ForceAllUpHard();

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void CaptureMouseStates()
    {
        if (!IsCovered)
        {
            base.CaptureMouseStates();
            _fingers.TurnWheel(Pointer.Wheel);
            return;
        }

        // A finger lifted over a button would otherwise stay down, and turn every later drag into a pinch.
        foreach (var touch in Touches.All)
        {
            if (touch.IsOver && m_Touch.Remove(touch.Id))
            {
                MouseUp(touch.Id, touch.Position);
            }
        }
    }
}

/// <summary>Marks the node that carries the map's camera in and out.</summary>
public class MapZoomComponent : AdvancedBehaviour_Old
{
    public static MapZoomComponent Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
