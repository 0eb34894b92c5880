using Marrowvale.Game.Islands.WitchHouse;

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

/// <summary>Seats the baby, whose animator has to be told when it is taken out again.</summary>
public class BabySnapper : CharacterSnapper
{
    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        Run<BabyAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Idle));
    }
}

/// <summary>The pose of a seated character. Nothing writes it: the seat poses its guest again after a load.</summary>
public class CharacterSnapperMicroSaveData : StateMicroSaveData
{
    public string Animation = "";
}
