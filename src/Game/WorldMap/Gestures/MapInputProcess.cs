namespace Marrowvale.Game.WorldMap;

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
