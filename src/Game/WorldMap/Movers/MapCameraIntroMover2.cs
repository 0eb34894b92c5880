/*
 * Pans to the resting place while the zoom eases to slightly further out than normal, and brings
 * in the island buttons on the way. Arrival or a touch gives the player control.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>The flight in from the title for a player who knows the map.</summary>
public class MapCameraIntroMover2 : MapCameraMoverWithInstaDrag
{
    private float m_ShowButtonsTime = 1.3f;

    public void StartMoving(Vec3 to)
    {
        PanTo(to, time: 0.7f, smoothOut: 0.03f, delay: 0.4f);
        m_ZoomTarget = MapStartComponent.NormalZoom + 0.1f;
        HoldFrameRate();
        MapGui.ShowStateElements(true);
    }

    public override void OnFrame()
    {
        if (RunsOut(ref m_ShowButtonsTime))
        {
            SetButtons(true, false, 0);
        }
        EaseZoomThenDrag(rampRate: 1, MapZoom.Speed(ZoomGap, rate: 0.4f));
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        // A touch can end the flight before the countdown does, so the buttons are shown here as
        // well.
        SetButtons(true, false, 0);
    }
}
