namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What a bee's states ask of the bee. Butterflies share some of those states, and have neither.</summary>
public static class BeeSteps
{
    public static BeeBehaviourModel? Bee(this PlacementModelBase model) => model.m_Parent as BeeBehaviourModel;

    /// <summary>The bee's hive, if it can fly there.</summary>
    public static BeeHome? Hive(this PlacementModelBase model) =>
        model.Bee()?.GetHome() is { } hive && model.m_Parent.SharesFloorWith(hive.Node.Position.XY) ? hive : null;
}
