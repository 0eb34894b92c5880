namespace Marrowvale.Game.Kits;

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

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint) =>
        StartWithLift(root, cameraPoint, m_CompositionDestination, (int)m_InitialType, RefreshBackButton);

    public override void OnSnap() => RefreshBackButton();

    public override void OnSnapRelease() => RefreshBackButton();

    public void PostCreateParts() => SetRadiusForWork();

    private void RefreshBackButton()
    {
        if (m_Composition is ShipComposition ship)
        {
            LightBackButton(ship.IsCompleted());
        }
    }
}
