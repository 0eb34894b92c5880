namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon takes a mouthful of sea and showers its prisoners.</summary>
public class SnakeDragonPrisonWaterPlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "PrisonWater";

    public override void Construct() => StartAnimation(Clip, SlowFade);

    protected override void Leave() => Logic.DestroyWater();
}
