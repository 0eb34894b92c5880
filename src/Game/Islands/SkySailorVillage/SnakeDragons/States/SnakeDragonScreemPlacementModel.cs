/*
 * Plays a single clip and waits for its Screem key before forcing the laughing face, so that face
 * and movement agree.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon roars with laughter.</summary>
public class SnakeDragonScreemPlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Screem1";

    public override void Construct() => StartAnimation(Clip, SlowFade);

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Screem)
        {
            Run<SnakeDragonEmotions>(face => face.PlayForced(ExpressionType.Laugh));
        }
    }
}
