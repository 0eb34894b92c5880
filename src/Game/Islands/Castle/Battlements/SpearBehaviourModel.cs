namespace Marrowvale.Game.Islands.Castle;

/// <summary>The states of a spear or an arrow: those of any toy, and the flight from a bow.</summary>
public class SpearBehaviourModel : StandardDynamicBehaviourModel
{
    public SpearBehaviourModel() => Add(CharacterTriggerAnimationCenter.SpearFlyState, typeof(SpearFlyPlacementModel));
}
