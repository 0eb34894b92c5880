namespace Marrowvale.Game.WorldMap;

/// <summary>Pulls away from the map while the title returns.</summary>
public class MapCameraBackToIntroMapMover : MapCameraMoverBase
{
    public void StartMoving()
    {
        m_ZoomTarget = MapCameraControll.FarthestZoom;
        HoldFrameRate();
        Tutorial.A_Stop();
    }

    public override void OnFrame() => EaseZoom(rampRate: 2, speed: 1);
}
