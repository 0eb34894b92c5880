namespace Marrowvale.Game.Creatures;

/// <summary>Lists an island's fliers by what they are doing, for the calls that summon them.</summary>
public class ColorDragonLogic : AdvancedBehaviour_Old
{
    public static ColorDragonLogic? Instance;

    [Transient]
    public HashSet<DynamicObject> m_FallingObjects = [];

    private readonly List<BehaviourModelBase> m_AutoFly = [];
    private readonly List<BehaviourModelBase> m_Snapped = [];
    private readonly List<BehaviourModelBase> m_Standing = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void RegisterAutoFly(BehaviourModelBase model) => AddOnce(m_AutoFly, model);

    public void UnregisterAutoFly(BehaviourModelBase model) => m_AutoFly.Remove(model);

    public void RegisterSnapped(BehaviourModelBase model) => AddOnce(m_Snapped, model);

    public void UnregisterSnapped(BehaviourModelBase model) => m_Snapped.Remove(model);

    /// <summary>Takes only dragons that can be turned to stone and are not.</summary>
    public void RegisterStanding(BehaviourModelBase model)
    {
        if (model.Get<DragonBehaviourDecision>()?.Get<StonedDecisionType>() is { m_On: false })
        {
            AddOnce(m_Standing, model);
        }
    }

    public void UnregisterStanding(BehaviourModelBase model) => m_Standing.Remove(model);

    public List<BehaviourModelBase> GetAutoFlyDragons() => m_AutoFly;

    public List<BehaviourModelBase> GetStanding() => m_Standing;

    public List<BehaviourModelBase> GetSnapped() => m_Snapped;

    /// <summary>Its place among the flying, then the standing, then the held; the largest int when it is not listed.</summary>
    public int GetDragonIndex(BehaviourModelBase model) =>
        Array.IndexOf([.. m_AutoFly, .. m_Standing, .. m_Snapped], model) is >= 0 and var index ? index : int.MaxValue;

    private static void AddOnce(List<BehaviourModelBase> list, BehaviourModelBase model)
    {
        if (!list.Contains(model))
        {
            list.Add(model);
        }
    }
}
