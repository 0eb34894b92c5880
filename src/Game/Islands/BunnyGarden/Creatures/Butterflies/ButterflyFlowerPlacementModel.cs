namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly flies to the nearest free flower.</summary>
public class ButterflyFlowerPlacementModel : BeeFlowerPlacementModel
{
    protected override Node? ChooseTarget() =>
        RegisterManager
            .Find<FlowersRegistrator>()
            ?.RegisterBee(this, GetTransform().Position.XY, ButterflyBehaviourModel.FlowerRange, nearest: true);
}
