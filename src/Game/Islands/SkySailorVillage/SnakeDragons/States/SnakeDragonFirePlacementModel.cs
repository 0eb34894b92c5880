/*
 * Plays one clip whose key frames open the jaw before the fire starts and stop the fire before the
 * jaw closes.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon lights the fires of its island.</summary>
public class SnakeDragonFirePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Fire";

    public override void Construct() => StartAnimation(Clip, QuickFade);

    public override void AnimationKeyFrame(string key)
    {
        if (key == SnakeDragonKeys.Fire)
        {
            Neck.OpenJaw();
            Neck.SetFire(true);
        }
        else if (key == SnakeDragonKeys.NoFire)
        {
            Neck.SetFire(false);
            Neck.CloseJaw();
        }
    }

    /// <summary>
    /// The clip may be left before its NoFire key, which would keep the fire burning.
    /// </summary>
    protected override void Leave() => Neck.SetFire(false);
}
