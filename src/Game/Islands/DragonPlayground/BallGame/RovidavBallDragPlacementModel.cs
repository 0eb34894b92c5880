namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The drag of the ball, which scrolls only at the very edge so that there is room for a run-up.</summary>
public class RovidavBallDragPlacementModel : LeviathanInertionDragPlacementModel
{
    private const float EdgeShare = 0.03f;

    public override void MoveCamera(Vec3 worldPos)
    {
        var camera = CameraControll.Instance;
        camera.Get<CameraMoverBase>()?.ProcessDragToEgdes(camera.WorldToViewportPoint(worldPos).XY, EdgeShare);
    }
}
