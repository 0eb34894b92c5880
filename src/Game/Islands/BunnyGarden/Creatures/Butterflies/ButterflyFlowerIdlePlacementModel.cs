namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly on a flower, where it stays when it has drunk.</summary>
public class ButterflyFlowerIdlePlacementModel : BeeFlowerIdlePlacementModel
{
    protected override void HasDrunk() => StopDrinking();
}
