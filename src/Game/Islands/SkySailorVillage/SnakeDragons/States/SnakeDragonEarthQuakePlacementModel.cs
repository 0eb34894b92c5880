namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon thumps the ground with its tail.</summary>
public class SnakeDragonEarthQuakePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "EarthQuake1";

    public override void Construct() => StartAnimation(Clip, QuickFade);
}
