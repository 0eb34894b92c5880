namespace Marrowvale.Game.Islands.SkyVillage.SnakeDragons.States;

/// <summary>The snake dragon butts its cage.</summary>
public class SnakeDragonPrisonQuakePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "PrisonQuake";

    public override void Construct() => StartAnimation(Clip, QuickFade);
}
