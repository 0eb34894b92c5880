namespace Marrowvale.Game.Scene;

/// <summary>How a selector's panel comes and goes. This one takes no time and moves nothing; stations bring their own.</summary>
public class UniversalSelectorPanelTween : AdvancedBehaviour_Old
{
    public Vec3 m_ShowPosition;
    public Vec3 m_HidePosition;
    public Node? m_Panel;
    public TweenPosition? m_PanelTween;

    public virtual void TweenPanel(bool open, NoArgumentDelegate? callback) => callback?.Invoke();

    public virtual void TweenPanelInstant(bool open) { }
}
