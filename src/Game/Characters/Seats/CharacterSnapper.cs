namespace Marrowvale.Game.Characters;

/// <summary>Lets a character be seated, in the seat's pose, unless it is in the middle of an act.</summary>
public class CharacterSnapper : Snapper
{
    public override bool CanBeSnapped(SnapperHolder sh) => base.CanBeSnapped(sh) && !this.IsPerforming();

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        Run<CharacterAnimator>(animator => animator.SetMainAnimation(GetAnimationName(snapperHolder)));
        this.Decide<SnappedDecisionType>(true);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        this.Decide<SnappedDecisionType>(false);
    }

    public virtual string GetAnimationName(SnapperHolder? holder) =>
        (holder as SnapperHolderAnimation)?.GetStateName() ?? CharacterAnimations.Idle;
}
