/*
 * Averages the frame rate over spans of at least one second of real time and writes it to a text.
 * OnFirstFrame reads the switch once, so a later change of it has no effect here.
 */
namespace Marrowvale.Game.Features;

/// <summary>Shows the frame rate, when the application's switch asks for it.</summary>
public class ShowFPS : Component
{
    public WorldText m_TextMesh = null!;

    private float m_Time;
    private float m_Frame;
    private float m_MiliSec;
    private float m_Fps;

    public override void OnFirstFrame()
    {
        m_TextMesh.Text = "";
        m_TextMesh.Node.SetActive(App.Instance.ShowFps);
        Enabled = App.Instance.ShowFps;
    }

    public override void OnFrame()
    {
        m_Time += Clock.RealDelta;
        m_Frame++;
        if (m_Time < 1)
        {
            return;
        }

        // For example, 30 frames in 1.0 s give 30 fps and 1000 / 30 = 33.3 ms.
        m_Fps = m_Frame / m_Time;
        m_MiliSec = 1000 / m_Fps;
        m_TextMesh.Text = FormattableString.Invariant($"{m_MiliSec:0.0} ms ({m_Fps:0.} fps)");
        m_Time = 0;
        m_Frame = 0;
    }
}
