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
        EaseZoomThenDrag(rampRate: 1, MapZoom.Speed(ZoomGap, rate: 0.65f, floor: 0.01f));
    }
}

/// <summary>Closes in on the island that the ship has reached, and shows its level buttons.</summary>
public class MapCameraIslandZoomInMover : MapCameraMoverBase
{
    private Vec3 m_Position;
    private int m_IslandIndex;

    public void StartMoving(Vec3 position, bool audio, int islandIndex)
    {
        if (audio)
        {
            GuiSounds.Play(MapSounds.Map_IslandIn, Node);
        }
        m_Position = position;
        m_IslandIndex = islandIndex;
        PanTo(m_Position, time: 0.08f, smoothOut: 0.1f);
        m_ZoomTarget = 0;
        MapStartComponent.Instance.SetLabels(false);
        MapBack.Instance.OrNull()?.SetHome(false);
        HideButtons();
        HoldFrameRate();
        Tutorial.A_Pause();
        MapGui.ShowReloadButton(false);
    }

    public override void OnFrame()
    {
        if (EaseZoom(rampRate: 2, MapZoom.Speed(ZoomGap, rate: 0.65f)))
        {
            ReleaseFrameRate();
            SetButtons(false, true, m_IslandIndex);
        }
    }

    public override void OnTearDown()
    {
        MapGui.ShowReloadButton(true);
        base.OnTearDown();
        MapBack.Instance.OrNull()?.SetHome(true);
    }
}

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
