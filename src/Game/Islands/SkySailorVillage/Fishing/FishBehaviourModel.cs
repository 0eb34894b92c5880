namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A caught fish, which swims off when it is put back into the ocean.</summary>
public class FishBehaviourModel : StandardDynamicBehaviourModel
{
    public FishBehaviourModel() => Add(PlacementStates.IdleOcean, typeof(FishShrinkAndDestroyPlacementModel));
}
