namespace Marrowvale.Game.Scene;

/// <summary>A screen button that slides away while hidden, and takes touches only once it is back.</summary>
public class GuiImageBasedTweenDock : GuiImageBasedDock
{
    public Node? m_Transform;
    public Vec3 m_Hidden;
    public Vec3 m_Visible;
    public float m_Time;

    public override void OnFirstFrame()
    {
        m_Transform.OrNull()?.LocalPosition = m_Hidden;
        Refresh();
    }

    public override void SetVisible(bool visible)
    {
        if (m_Transform == null)
        {
            return;
        }

        if (!visible)
        {
            base.SetVisible(false);
        }

        Slide(m_Transform, visible ? m_Visible : m_Hidden, m_Time).FinishMethod(() => base.SetVisible(visible)).Go();
    }
}
