namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A snail sits at the end of its track until the child takes it.</summary>
public class SnailHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct() => this.Animate(AnimalSteps.IdleClip);
}
