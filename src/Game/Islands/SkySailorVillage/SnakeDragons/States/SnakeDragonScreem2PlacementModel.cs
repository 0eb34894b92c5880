/*
 * Plays a randomly chosen howl clip and forces the face to match when the clip's key arrives.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon howls, in one of three ways.</summary>
public class SnakeDragonScreem2PlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Screem2";
    public const int Variants = 3;

    public static string ClipOf(int variant) => FormattableString.Invariant($"{Clip}{variant}");

    /// <summary>
    /// The remainder picks 0, 1 or 2: a roll of 7 gives 1, hence the clip Screem21.
    /// </summary>
    public override void Construct() => StartAnimation(ClipOf(Rng.Range(0, 10_000) % Variants), SlowFade);

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Screem)
        {
            Run<SnakeDragonEmotions>(face => face.PlayForced(ExpressionType.Wow));
        }
    }
}
