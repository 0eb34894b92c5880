namespace Marrowvale.Game.WorldMap;

/// <summary>A scripted move that gives way to the player at the first touch.</summary>
public class MapCameraMoverWithInstaDrag : MapCameraMoverBase
{
    public override void ProcessCameraInputsDown(Vec2 position)
    {
        base.ProcessCameraInputsDown(position);
        SwitchToDrag().ProcessCameraInputsDown(position);
    }

    public virtual MapCameraUserDragMover SwitchToDrag()
    {
        MapGui.ShowStateElements(true);
        return HandOver();
    }

    /// <summary>One frame of the zoom, and the hand-over when it has arrived.</summary>
    protected void EaseZoomThenDrag(float rampRate, float speed)
    {
        if (EaseZoom(rampRate, speed))
        {
            SwitchToDrag();
        }
    }
}
