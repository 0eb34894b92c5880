namespace Marrowvale.Game.WorldMap;

/// <summary>Dives at an island whose level button was pressed.</summary>
public class MapZoomInToLevelMover : MapCameraMoverBase
{
    public void StartMoving(Vec3 position)
    {
        m_ZoomTarget = MapCameraControll.ClosestZoom;
        HideButtons();
        PanTo(position, time: 0.08f, smoothOut: 0.1f);
    }

    public override void OnFrame() => EaseZoom(rampRate: 1.2f, MapZoom.Speed(ZoomGap, rate: 1.1f, sharpness: 5));
}
