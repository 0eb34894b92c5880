namespace Marrowvale.Game.Runtime;

/// <summary>Marks a place whose objects are saved apart from the island.</summary>
public class ProjectShareManagerBase : AdvancedBehaviour_Old
{
    public Node m_DestinationTransform = null!;

    public DynamicObject[] GetDynamicObjects() => m_DestinationTransform.GetAllBelow<DynamicObject>();

    public StaticObject[] GetStaticObjects() => m_DestinationTransform.GetAllBelow<StaticObject>();
}

/// <summary>Points at the ship's deck: what stands there travels between the islands.</summary>
public class ProjectShareSaveManager : ProjectShareManagerBase
{
    public static ProjectShareSaveManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}

/// <summary>Points at the sticker book's pages, which outlive every reset.</summary>
public class StickerBookShareManager : ProjectShareManagerBase
{
    public static StickerBookShareManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
