/*
 * Pans and zooms in together, with labels, buttons and tutorial out of the way, and brings up one
 * island's level buttons when the zoom arrives. It then stays as the current mover, which is how
 * the back button knows to zoom out again.
 */
namespace Marrowvale.Game.WorldMap;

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
        // Stays true after arrival, so both calls repeat each frame and must bear repeating.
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
