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

/// <summary>The kinds of a ship's parts, in the order of the station's tabs.</summary>
public enum ShipViewType
{
    Body = 0,
    Baloon = 1,
    Tail = 2,
    Wings = 3,
}

/// <summary>Opens the ship station, unless the sky is full of ships already.</summary>
public class ShipCompositorButton : DragonHouseComposeButton
{
    public override void Do()
    {
        if (ShipLimitBoard.GetCurrentShipCount() <= ShipLimitBoard.MostShips)
        {
            base.Do();
        }
    }
}

/// <summary>A tab of the ship station.</summary>
public class ShipViewButton : CompositorViewButton
{
    public ShipViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
