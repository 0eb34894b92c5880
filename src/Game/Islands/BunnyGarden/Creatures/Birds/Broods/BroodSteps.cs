namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Broods;

/// <summary>What the states of a flying chick share.</summary>
public static class BroodSteps
{
    public static ComplexBirdSlaveBehaviourModel Chick(this PlacementModelBase model) =>
        (ComplexBirdSlaveBehaviourModel)model.m_Parent;
}
