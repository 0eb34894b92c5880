namespace Marrowvale.Game.Props;

/// <summary>The row of a station's selector that offers the parts of one type.</summary>
public class CompositorViewBase : UniversalSelectorView
{
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        RunChilds<CompositorTemplateEntity>(entry => entry.SetParent(this));
    }

    public Compositor GetCompositor() => (Compositor)m_Parent;

    public void PositionateEntities() => LineUp(Node);

    /// <summary>Puts the entries under a node side by side, starting at their parent's origin.</summary>
    public static void LineUp(Node view)
    {
        var x = 0f;
        foreach (var entry in view.GetAllBelow<UniversalSelectorEntityBase>())
        {
            entry.Node.LocalPosition = new(x, 0);
            x += entry.GetWidth();
        }
    }
}
