using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Characters;

/// <summary>Seats the baby, whose animator has to be told when it is taken out again.</summary>
public class BabySnapper : CharacterSnapper
{
    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        Run<BabyAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Idle));
    }
}
