namespace Marrowvale.Game.Kits.Shipbuilding;

/// <summary>The station at which flying ships are built.</summary>
public class ShipCompositor : Compositor
{
    public const string GuiKey = "ShipCompositor";

    public Node m_CompositionDestination = null!;
    public ShipViewType m_InitialType;

    public override void Init()
    {
        m_GuiElementsName = GuiKey;
        base.Init();
    }

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (!TryEnter(root, cameraPoint))
        {
            return false;
        }

        root.StartCompositor(this, m_CompositionDestination);
        StartRoutine(RevealLater((int)m_InitialType, RefreshBackButton));
        return true;
    }

    public override void OnSnap() => RefreshBackButton();

    public override void OnSnapRelease() => RefreshBackButton();

    public void PostCreateParts()
    {
        if (m_Composition != null)
        {
            SetRadiusFor(m_Composition.Node);
        }
    }

    private void RefreshBackButton()
    {
        if (m_Composition is ShipComposition ship)
        {
            LightBackButton(ship.IsCompleted());
        }
    }
}
