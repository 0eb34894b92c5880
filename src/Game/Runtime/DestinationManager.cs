namespace Marrowvale.Game.Runtime;

/// <summary>The places of the loaded island that other code puts things into.</summary>
public class DestinationManager : AdvancedBehaviour_Old
{
    public static DestinationManager Instance = null!;

    /// <summary>The parent of movable objects on each floor.</summary>
    public Node[] m_FloorDynamicObjects = [];
    public Node m_GameWorldRoot = null!;
    public Node m_CharacterSelectPanel = null!;
    public Node m_DraggingFolder = null!;
    public Node m_Ship = null!;

    /// <summary>Where construction kits put what they finish.</summary>
    public Node m_GameWorldTransform = null!;

    /// <summary>The layer above the world, through which stickers fly into the book.</summary>
    public Node m_TopLayer = null!;

    // The island's other components may ask for it while they are created.
    public DestinationManager() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}

/// <summary>The places of the game scene that last for the whole run.</summary>
public class GlobalDestinationManager : AdvancedBehaviour_Old
{
    public static GlobalDestinationManager Instance = null!;

    public UiEventSystem m_EventSystem = null!;
    public Camera m_GuiCamera = null!;

    /// <summary>The parent of service-like templates, such as the sticker book.</summary>
    public Node m_Services = null!;

    /// <summary>The root of the GUI, with its canvas.</summary>
    public Node m_Gui = null!;

    private Node m_EventSystemParent = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        m_EventSystemParent = m_EventSystem.Node;
        SetEventSystem(false);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void SetEventSystem(bool on)
    {
        if (m_EventSystemParent.IsActiveSelf != on)
        {
            m_EventSystemParent.SetActive(on);
            m_Gui.Get<UiCanvas>()!.TakesTouches = on;
        }
    }
}
