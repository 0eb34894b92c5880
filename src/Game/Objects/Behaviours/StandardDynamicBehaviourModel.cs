namespace Marrowvale.Game.Objects.Behaviours;

/// <summary>The states of an ordinary thing that the child can drag, drop, put away and hand to someone.</summary>
public class StandardDynamicBehaviourModel : BehaviourModelBase
{
    private static readonly Dictionary<string, Type> StandardStates = new()
    {
        [PlacementStates.IdleAfterSnap] = typeof(PlacementModelBase),
        [PlacementStates.IdleAfterMount] = typeof(PlacementModelBase),
    };

    public StandardDynamicBehaviourModel() => m_Creators = StandardStates;

    public override void Add(string key, Type t, PlacementModelBaseParams? prm = null)
    {
        StopSharing(StandardStates);
        base.Add(key, t, prm);
    }
}
