namespace Marrowvale.Game.WorldMap;

/// <summary>Puts the camera where the flight in from the title begins.</summary>
public class MapCameraIntroMover1 : MapCameraMoverBase
{
    public void StartMoving(Vec3 to, float zoom)
    {
        Rig.SetLocalPosition(to);
        Rig.SetZoom(zoom);
        MapGui.ShowZoomButton(false);
        HideButtons();
        MapGui.ShowStateElements(false);
    }
}
