namespace Marrowvale.Game.Props;

/// <summary>The tab that shows the parts of one type.</summary>
public class CompositorViewButton : UniversalSelectorViewButton
{
    public override void Do()
    {
        Node.PlayStationClick();
        ((Compositor)m_Base).SetActiveType(GetViewType());
    }
}
