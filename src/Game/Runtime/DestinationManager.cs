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
