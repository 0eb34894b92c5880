using Marrowvale.Game.Features;

namespace Marrowvale.Game.WorldMap;

/// <summary>A scripted move of the map's camera, which eases the zoom towards a target.</summary>
public class MapCameraMoverBase : CameraMoverBase
{
    private const string ButtonsOwner = "MapStartComponent";
    private const float PanSmoothIn = 10;

    /// <summary>Grows from 0 to 1, so that the zoom starts gently.</summary>
    protected float m_ZoomSpeedIn;
    protected float m_ZoomTarget;

    protected static MapCameraControll Rig => MapCameraControll.Instance;

    protected static TutorialManagerTumbo Tutorial => TutorialManagerTumbo.Instance;

    protected float ZoomGap => m_ZoomTarget - Rig.GetZoom();

    /// <summary>The key under which a mover asks for the high frame rate.</summary>
    public static string FrameKey(CameraMoverBase mover) => "map_camera_move_" + mover.HashKey();

    /// <summary>Shows or hides the island buttons, and the level buttons of one island.</summary>
    public static void SetButtons(bool island, bool level, int islandIndex)
    {
        MapGui.Show(MapGui.IslandButtonsKey, ButtonsOwner, island);
        for (var index = 0; index < App.Instance.OrNull()?.AllWorldNames.Count; index++)
        {
            MapGui.Show(MapGui.LevelButtonsKey(index), ButtonsOwner, level && index == islandIndex);
        }
    }

    /// <summary>An island may be entered in mid-move, and the hidden map keeps its last mover.</summary>
    public override void OnDeactivate() => ReleaseFrameRate();

    public override void OnTearDown()
    {
        ReleaseFrameRate();
        SafeRun(() => Rig.OrNull()?.GetMoveTransform().Get<TweenAdaptive>()?.Stop());
    }

    protected static void HideButtons() => SetButtons(false, false, 0);

    protected static void PanTo(Vec3 position, float time, float smoothOut, float delay = 0) =>
        TweenAdaptive
            .Begin(Rig.GetMoveTransform())
            .Stop()
            .Delay(delay)
            .LocalPosition(position, time)
            .SmoothIn(PanSmoothIn)
            .SmoothOut(smoothOut)
            .Go();

    /// <summary>Runs a countdown for one frame; true on the frame in which it ends.</summary>
    protected static bool RunsOut(ref float seconds) => seconds > 0 && (seconds -= Clock.Delta) <= 0;

    /// <summary>Ends this mover and gives the camera to the player.</summary>
    protected static MapCameraUserDragMover HandOver()
    {
        var drag = Rig.ChangeMover<MapCameraUserDragMoverWithTutorial>();
        drag.StartMoving();
        return drag;
    }

    protected void HoldFrameRate() => FrameManager.Instance.Register(FrameKey(this));

    protected void ReleaseFrameRate() => FrameManager.Instance.OrNull()?.Unregister(FrameKey(this));

    /// <summary>One frame of the zoom; true once it has arrived.</summary>
    protected bool EaseZoom(float rampRate, float speed)
    {
        m_ZoomSpeedIn = Maths.Clamp01(m_ZoomSpeedIn + rampRate * Clock.Delta);
        if (ZoomGap != 0)
        {
            Rig.SetZoom(Maths.MoveTowards(Rig.GetZoom(), m_ZoomTarget, Clock.Delta * m_ZoomSpeedIn * speed));
        }
        return ZoomGap == 0;
    }
}
