namespace Marrowvale.Game.Scene;

/// <summary>On a boat or platform: keeps what rests on it in step as it moves.</summary>
public class MovingColliderRefresh : InteractableObject
{
    private const float SecondsAfterLoad = 1;

    public Node m_Transform = null!;
    public PositionHub? m_Hub;

    private readonly List<BehaviourModelBase> m_BehaviourModels = [];
    private float m_Time;
    private StaticPosition[]? m_StaticPOsitionsInside;
    private int m_LastHubHash = int.MinValue;

    /// <summary>Lets a thing that rests on something moving keep its place on it.</summary>
    public static void KeepResting(BehaviourModelBase behaviour) =>
        (behaviour.GetCurModel() as StandardIdlePlacementModel)?.RefreshByLocalPosition();

    public override void OnAboutToBeDrawn() => Refresh();

    public override void PreSave() => Refresh();

    public override void PostLoad() => m_Time = SecondsAfterLoad;

    public override void OnPhysicsStep()
    {
        if (m_Time > 0)
        {
            m_Time -= Clock.Delta;
            Refresh();
        }
    }

    public void Refresh()
    {
        foreach (var position in m_StaticPOsitionsInside ??= m_Transform.GetAllBelow<StaticPosition>())
        {
            position.RefreshByLocalPosition();
        }
        // The hub counts arrivals and departures, which saves searching the deck in every frame.
        if (m_Hub == null || m_Hub.m_HubHash != m_LastHubHash)
        {
            m_BehaviourModels.Clear();
            m_Transform.CollectBelow(m_BehaviourModels);
            m_LastHubHash = m_Hub.OrNull()?.m_HubHash ?? m_LastHubHash;
        }
        m_BehaviourModels.ForEach(KeepResting);
    }
}
