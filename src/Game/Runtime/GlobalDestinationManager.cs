namespace Marrowvale.Game.Runtime;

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
