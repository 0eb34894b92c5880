namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Nesting;

/// <summary>What the states of a nesting bird share.</summary>
public static class NesterSteps
{
    public static NesterBirdBehaviourModel Nester(this PlacementModelBase model) =>
        (NesterBirdBehaviourModel)model.m_Parent;
}
