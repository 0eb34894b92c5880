namespace Marrowvale.Game.Kits;

/// <summary>The row of the snowman station's selector that offers the parts of one type.</summary>
public class SnowmanCompositorViewBase : UniversalSelectorView
{
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        RunChilds<SnowmanCompositorTemplateEntity>(entry => entry.SetParent(this));
    }

    public Compositor GetCompositor() => (Compositor)m_Parent;

    public void PositionateEntities() => CompositorViewBase.LineUp(Node);
}
