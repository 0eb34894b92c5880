namespace Marrowvale.Content.Wardrobe;

/// <summary>The states of clothes, which know how to lie before the feet that they are taken from.</summary>
internal sealed class OutfitBehaviourModel : StandardDynamicBehaviourModel
{
    public OutfitBehaviourModel() => Add(PlacementStates.UnMountForced, typeof(TakenOffPlacementModel));
}
