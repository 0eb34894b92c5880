namespace Marrowvale.Game.Props;

/// <summary>Slides a station's selector in and out, and keeps it switched off while it is away.</summary>
/// <remarks>It must sit above the node that it slides, or it would never hear that it is wanted again.</remarks>
public class CompositorDock : GuiPhysicsBasedTweenDock
{
    public Compositor m_Compositor = null!;

    public override void SetVisible(bool visible)
    {
        if (visible)
        {
            m_Transform!.SetActive(true);
        }
        base.SetVisible(visible);
    }

    public override void OnFinish(bool visible)
    {
        if (visible)
        {
            m_Compositor.SelectorOpened();
            return;
        }

        m_Compositor.SelectorClosed();
        m_Transform!.SetActive(false);
    }
}
