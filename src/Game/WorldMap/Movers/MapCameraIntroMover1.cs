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

/// <summary>The flight in from the title for a player who knows the map.</summary>
public class MapCameraIntroMover2 : MapCameraMoverWithInstaDrag
{
    private float m_ShowButtonsTime = 1.3f;

    public void StartMoving(Vec3 to)
    {
        PanTo(to, time: 0.7f, smoothOut: 0.03f, delay: 0.4f);
        m_ZoomTarget = MapStartComponent.NormalZoom + 0.1f;
        HoldFrameRate();
        MapGui.ShowStateElements(true);
    }

    public override void OnFrame()
    {
        if (RunsOut(ref m_ShowButtonsTime))
        {
            SetButtons(true, false, 0);
        }
        EaseZoomThenDrag(rampRate: 1, MapZoom.Speed(ZoomGap, rate: 0.4f));
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        SetButtons(true, false, 0);
    }
}

/// <summary>The flight in from the title for a new player: it shows the whole map, then starts the tutorial.</summary>
public class MapCameraIntroMoverTutorial : MapCameraMoverBase
{
    private float m_SwitchTime = 2;
    private Vec3 m_Position;

    public void StartMoving(Vec3 to)
    {
        m_Position = to;
        PanTo(m_Position, time: 0.3f, smoothOut: 0.03f, delay: 0.4f);
        m_ZoomTarget = MapCameraControll.FarthestZoom;
        HoldFrameRate();
        MapGui.ShowStateElements(true);
        MapGui.ShowZoomButton(false);
        HideButtons();
    }

    public override void OnFrame()
    {
        EaseZoom(rampRate: 1, MapZoom.Speed(ZoomGap, rate: 0.4f));
        if (RunsOut(ref m_SwitchTime))
        {
            Tutorial.A_Start();
            HandOver();
        }
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        MapGui.ShowZoomButton(false);
    }
}
