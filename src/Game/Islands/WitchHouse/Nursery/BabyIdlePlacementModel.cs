namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The baby at rest: too small to stand, it sits.</summary>
public class BabyIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Pose(CharacterAnimations.Chair);
    }

    public override void Destruct()
    {
        base.Destruct();
        Pose(CharacterAnimations.Idle);
    }

    private void Pose(string animation) => Run<BabyAnimator>(animator => animator.SetMainAnimation(animation));
}
