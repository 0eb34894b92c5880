/*
 * Starts at the closest zoom over the given island, holds still for a moment, then eases out until
 * the zoom arrives or a touch hands the camera to the player.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Pulls back from the island that the player has just left.</summary>
public class MapCameraFromGameMapMover : MapCameraMoverWithInstaDrag
{
    private float m_Time = 0.1f;

    public void StartMoving(Vec3 position)
    {
        Rig.SetLocalPosition(position);
        Rig.SetZoom(MapCameraControll.ClosestZoom);
        m_ZoomTarget = MapStartComponent.NormalZoom;
        MapGui.ShowZoomButton(false);
        HideButtons();
        HoldFrameRate();
    }

    public override void OnFrame()
    {
        if (m_Time > 0)
        {
            m_Time -= Clock.Delta;
            return;
        }
        // The low floor lets the last stretch slow to 0.0065 zoom units a second.
        EaseZoomThenDrag(rampRate: 1, MapZoom.Speed(ZoomGap, rate: 0.65f, floor: 0.01f));
    }
}
