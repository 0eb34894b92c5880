namespace Marrowvale.Game.Creatures;

/// <summary>The states of a skateboard, or any other ride that flies while somebody is on it.</summary>
public class ScateboardBehaviourModel : MotorRideBehaviourModel
{
    public ScateboardBehaviourModel() => Add(PlacementStates.Selector, typeof(ScateBoadSelectorPlacementModel));
}
