namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Holds the plant of a seed place, whose ground closes when the plant is taken out.</summary>
public class SeedPlaceSnapperHolder : SnapperHolder
{
    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Run<SeedPlaceVisuals>(ground => ground.SetVisual(SeedPlaceVisualsType.Closed));
    }
}
