namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What the states of a flying chick share.</summary>
public static class BroodSteps
{
    public static ComplexBirdSlaveBehaviourModel Chick(this PlacementModelBase model) =>
        (ComplexBirdSlaveBehaviourModel)model.m_Parent;
}
