/*
 * Slides a node between two places as its key is hidden or released, and switches the listed
 * bodies to match. The inherited Refresh calls SetVisible, which starts the slide; the slide's end
 * sets the bodies and then calls OnFinish.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Buttons in the world that slide away while hidden, and can be touched only once they are back.</summary>
public class GuiPhysicsBasedTweenDock : GuiFilterElementBase
{
    private const float ShowDelay = 0.6f;

    public PhysicsBody[] m_Body = [];
    public Node? m_Transform;
    public Vec3 m_Hidden;
    public Vec3 m_Visible;
    public float m_Time;

    public override void OnFirstFrame()
    {
        // Starting from the hidden place lets the first Refresh slide the buttons in.
        m_Transform.OrNull()?.LocalPosition = m_Hidden;
        Refresh();
    }

    public override void SetVisible(bool visible)
    {
        if (m_Transform == null)
        {
            return;
        }

        // Hiding cuts the bodies off before the slide starts, not at its end.
        if (!visible)
        {
            EnableBodies(false);
        }

        Slide(m_Transform, visible ? m_Visible : m_Hidden, m_Time)
            .Delay(visible ? ShowDelay : 0)
            .DontUseAdaptivity()
            .FinishMethod(() =>
            {
                EnableBodies(visible);
                OnFinish(visible);
            })
            .Go();
    }

    public virtual void OnFinish(bool visible) { }

    private void EnableBodies(bool enabled)
    {
        foreach (var body in m_Body)
        {
            body.EnableBy(enabled, this.HashKey());
        }
    }
}
