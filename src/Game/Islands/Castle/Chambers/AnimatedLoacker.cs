using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.Castle;

/// <summary>A lock that turns the key it is given, and then lets its doors see whether they may open.</summary>
public class AnimatedLoacker : SnapperHolder
{
    public AnimatedDoors m_Doors = null!;
    public OptiTwoStateAnimation m_LockAnimation = null!;
    public StaticHint? m_Hint;

    public override void PostLoad()
    {
        base.PostLoad();
        m_LockAnimation.Play(m_Doors.Refresh(silent: true), fast: true);
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_Hint?.Forget();
    }

    public override void PlayEffects(Snapper snapper)
    {
        PlayDefaultSound(snapper.Node);
        m_LockAnimation.Play(direction: true, fast: false);
        m_LockAnimation.SetAnimationEndMethod(OnAnimationFinished);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Doors.Refresh(silent: false);
        m_LockAnimation.Play(direction: false, fast: true);
    }

    public void OnAnimationFinished(bool direction)
    {
        PlayDefaultParticles(Node);
        m_Doors.Refresh(silent: false);
    }
}

/// <summary>The locked door of the bedroom (miegamojo), which shows what it wants when it is touched without a key.</summary>
public class DoorHintMiegamojo : InteractableObject
{
    public ClipPlayer m_Animator = null!;
    public List<SnapperHolder> m_SnaperHolders = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_SnaperHolders.TrueForAll(holder => holder.GetAnySnappedSnapper() == null))
        {
            m_Animator.Play();
        }
    }
}
