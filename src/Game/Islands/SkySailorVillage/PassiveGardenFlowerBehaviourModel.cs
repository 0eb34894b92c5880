namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of a plant that bears a crop and never falls.</summary>
public class PassiveGardenFlowerBehaviourModel : StandardDynamicBehaviourModel
{
    public PassiveGardenFlowerBehaviourModel() =>
        Add(PlacementStates.PostDrag, typeof(PassiveGardenFlowerEmptyPLacementModel));
}
