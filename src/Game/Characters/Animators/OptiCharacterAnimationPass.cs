namespace Marrowvale.Game.Characters;

/// <summary>Tells a character's animator when the renderer on this node comes into view and leaves it.</summary>
public class OptiCharacterAnimationPass : Component
{
    public OptiCharacterAnimator m_Animator = null!;

    public override void OnBecameVisible() => Report(true);

    public override void OnBecameInvisible() => Report(false);

    private void Report(bool isVisible)
    {
        if (m_Animator != null)
        {
            m_Animator.EnableByVusuality(isVisible);
        }
    }
}
