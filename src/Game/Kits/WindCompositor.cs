namespace Marrowvale.Game.Kits;

/// <summary>The station at which a wind machine is put together from sticks and wheels.</summary>
public class WindCompositor : Compositor
{
    public const string GuiKey = "WindCompositor";

    public Node m_CompositionDestination = null!;
    public WindViewType m_InitialType;

    public override void Init()
    {
        m_GuiElementsName = GuiKey;
        base.Init();
    }

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (!base.StartCompositor(root, cameraPoint))
        {
            return false;
        }

        root.StartCompositor(this, m_CompositionDestination);
        SelectAfresh((int)m_InitialType);
        return true;
    }

    public void PostCreateParts()
    {
        if (m_Composition != null)
        {
            SetRadiusFor(m_Composition.Node);
        }
    }
}
