namespace Marrowvale.Game.Runtime;

/// <summary>Marks a place whose objects are saved apart from the island.</summary>
public class ProjectShareManagerBase : AdvancedBehaviour_Old
{
    public Node m_DestinationTransform = null!;

    public DynamicObject[] GetDynamicObjects() => m_DestinationTransform.GetAllBelow<DynamicObject>();

    public StaticObject[] GetStaticObjects() => m_DestinationTransform.GetAllBelow<StaticObject>();
}
