namespace Marrowvale.Game.Scene;

/// <summary>Zooms to a station's close-up after a delay, and stays there.</summary>
public class CameraZoomerIn : CameraZoomerBase
{
    public float m_Delay;
    public float m_Zoom;

    public override void OnCreate() => m_PrevOrthoSize = Island.GetOrthoSize();

    public void SetZoom(float z) => m_Zoom = z;

    public void SetDelay(float delay) => m_Delay = delay;

    public override void OnFrame()
    {
        if (m_Delay > 0)
        {
            m_Delay -= Clock.Delta;
        }
        else
        {
            StepTowards(m_Zoom);
        }
    }
}
