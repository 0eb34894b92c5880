namespace Marrowvale.Game.Creatures;

/// <summary>Says that a release is the harpy's.</summary>
public class HarpyPostDragPlacementModelParams : PlacementModelBaseParams;

/// <summary>A harpy with a rider, on her way to where she will hover.</summary>
public class HarpyPostDragPlacementModel : LeviathanPostDragPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<HarpyAnimator>(animator => animator.SetBodyAnimation(CharacterAnimations.Fly));
    }
}
