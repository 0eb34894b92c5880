namespace Marrowvale.Game.WorldMap;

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
