namespace Marrowvale.Game.Props;

/// <summary>The button that leaves a station.</summary>
public class CompositorBackButton : PushUpInsideInteractable
{
    public Compositor m_Compositor = null!;

    public override void Do()
    {
        Node.PlayStationClick();
        m_Compositor.StopCompositor();
    }
}
