namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon butts its cage.</summary>
public class SnakeDragonPrisonQuakePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "PrisonQuake";

    public override void Construct() => StartAnimation(Clip, QuickFade);
}
