namespace Marrowvale.Game.Creatures;

/// <summary>The drag of the harpy, who beats her wings if she has a rider.</summary>
public class HarpyCharacterDraggingPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void RefreshActionAnimation()
    {
        base.RefreshActionAnimation();
        if (m_Parent.Decision<HarpyCentralBehaviourDecisionType>() is { } decision)
        {
            Run<HarpyAnimator>(animator => animator.SetBodyAnimation(decision.GetBodyAnimationForDrag()));
        }
    }
}
