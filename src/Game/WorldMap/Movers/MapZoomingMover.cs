namespace Marrowvale.Game.WorldMap;

/// <summary>The zoom button's move between the near and the far view.</summary>
public class MapZoomingMover : MapCameraMoverWithInstaDrag
{
    public virtual void StartMoving(float zoom)
    {
        m_ZoomTarget = zoom;
        HoldFrameRate();
        MapGui.ShowZoomButton(true);
    }

    public override void OnFrame() =>
        EaseZoomThenDrag(rampRate: 1.2f, MapZoom.Speed(ZoomGap, rate: 1.1f, sharpness: 5));

    public override void OnTearDown()
    {
        base.OnTearDown();
        MapGui.ShowZoomButton(false);
    }
}
