namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What the states of a nesting bird share.</summary>
public static class NesterSteps
{
    public static NesterBirdBehaviourModel Nester(this PlacementModelBase model) =>
        (NesterBirdBehaviourModel)model.m_Parent;
}
