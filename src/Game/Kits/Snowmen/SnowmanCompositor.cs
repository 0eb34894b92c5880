namespace Marrowvale.Game.Kits;

/// <summary>The station at which snowmen are built.</summary>
public class SnowmanCompositor : Compositor
{
    public const string GuiKey = "SnowmanCompositor";

    public Node m_CompositionDestination = null!;
    public SnowmanViewType m_InitialType;
    public SnowmanCompositorStars? m_Stars;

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

    public void RefreshBackButton()
    {
        if (m_Composition is SnowmanComposition snowman)
        {
            LightBackButton(snowman.IsCompleted());
        }
    }
}
