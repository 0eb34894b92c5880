namespace Marrowvale.Game.Characters;

/// <summary>Stills a simple creature, which goes into the tray and comes out in its normal animation.</summary>
public class AnimationAnimatorBasedSelectificator : AnimationBasedSelectificator
{
    public PrimitiveCharacterAnimator m_Animator = null!;

    public override void SetGui()
    {
        m_Animator.SetMainAnimation(m_Animator.GetNormalAnimation());
        base.SetGui();
    }

    public override void SetGame()
    {
        base.SetGame();
        m_Animator.SetMainAnimation(m_Animator.GetNormalAnimation());
    }
}
