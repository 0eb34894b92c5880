/*
 * Eases the zoom back to normal without a pan, restoring the labels and the tutorial that the zoom
 * in had put aside, then hands over to the player.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Takes back the zoom into an island.</summary>
public class MapCameraIslandZoomOutMover : MapCameraMoverWithInstaDrag
{
    public void StartMoving()
    {
        GuiSounds.Play(MapSounds.Map_IslandOut, Node);
        m_ZoomTarget = MapStartComponent.NormalZoom;
        MapStartComponent.Instance.SetLabels(true);
        HideButtons();
        HoldFrameRate();
        Tutorial.A_Resume();
    }

    public override void OnFrame() => EaseZoomThenDrag(rampRate: 2, MapZoom.Speed(ZoomGap, rate: 0.65f));
}
