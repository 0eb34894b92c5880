namespace Marrowvale.Game.Kits;

/// <summary>The station at which the dragons' house is built and painted.</summary>
public class DragonHouseCompositor : ColorCompositor
{
    public const string GuiKey = "HouseCompositor";

    /// <summary>The house stands this far to the right of the middle of the free room.</summary>
    public const float OffCentre = 1;

    private const float NearStation = 0.5f;
    private const float NearGame = 3.5f;

    public Node m_CompositionDestination = null!;
    public DragonHouseViewType m_InitialType;

    public override void Init()
    {
        m_GuiElementsName = GuiKey;
        base.Init();
    }

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        var x = GetCentrisePosition().X + OffCentre;
        m_CompositionDestination.Position = m_CompositionDestination.Position with { X = x };
        if (!base.StartCompositor(root, cameraPoint))
        {
            return false;
        }

        root.StartCompositor(this, m_CompositionDestination);
        SelectAfresh((int)m_InitialType);
        return true;
    }

    public override CameraPointMover CreateCameraPointMover()
    {
        var leaving = VikingSounds.LiftUp1;
        var arriving = VikingSounds.LiftUp2;
        var mover = CameraControll.Instance.ChangeMover<CameraPointMoverWithAudio>();
        mover.SetAudioParams(leaving, arriving, leaving, arriving, NearStation, NearGame);
        return mover;
    }
}

/// <summary>The parts that a dragon house is built from.</summary>
public enum DragonHouseViewType
{
    Body = 0,
    Window = 1,
    Head = 2,
    Tail = 3,
    Antena = 4,
    Undefined = 5,
}

/// <summary>A picture of a house part that wears its type's colour.</summary>
public class DragonHouseMaterialColor : CompositorMaterialColor
{
    public DragonHouseViewType m_Type;

    public override int GetGetObjectType() => (int)m_Type;
}

/// <summary>The tab of one type of house part.</summary>
public class DragonHouseViewButton : CompositorViewButton
{
    public DragonHouseViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
