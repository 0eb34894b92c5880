namespace Marrowvale.Game.Scene;

/// <summary>A GUI element that shows while nobody hides its key or its group's.</summary>
public class GuiFilterElementBase : GuiElementBase
{
    public string m_Key = "";
    public string m_GroupKey = "";

    public override void OnFirstFrame() => Refresh();

    public override void Refresh()
    {
        if (GuiElementsManager.Instance.OrNull() is { } manager)
        {
            SetVisible(manager.GetVisualState(m_Key) && (m_GroupKey == "" || manager.GetVisualState(m_GroupKey)));
        }
    }

    public virtual void SetVisible(bool visible) { }

    /// <summary>The slide that the moving docks share, ready to go.</summary>
    protected static TweenAdaptive Slide(Node node, Vec3 to, float time) =>
        TweenAdaptive.Begin(node).DelayFrames(2).LocalPosition(to, time * 0.05f).SmoothOut(0.03f).SmoothIn(6);
}
