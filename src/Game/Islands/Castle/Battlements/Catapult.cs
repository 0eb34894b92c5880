namespace Marrowvale.Game.Islands.Castle;

/// <summary>Throws whatever lies in its bucket when it is tapped.</summary>
public class Catapult : InteractableObject
{
    public CatapultAnimator m_Animator = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!m_Animator.IsBusy())
        {
            m_Animator.Anim_Start();
        }
    }
}
