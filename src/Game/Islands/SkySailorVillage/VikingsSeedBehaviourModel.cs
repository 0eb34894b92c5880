namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>One seed out of a burst bag.</summary>
public class VikingsSeedBehaviourModel : StandardDynamicBehaviourModel
{
    public const string SeedsDrop = "SeedsDrop";

    public override void OnCreate()
    {
        base.OnCreate();
        Add(SeedsDrop, typeof(VikingsSeedDropPlacementModel));
        Add(PlacementStates.IdleGround, typeof(VikingsSeedIdlePlacementModel));
    }
}
