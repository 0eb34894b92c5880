namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A trampoline: its rider jumps in one of three styles, and its net gives at every landing.</summary>
public class Trampoline : SnapperHolderAnimation
{
    private const int JumpStyles = 3;

    public ClipPlayer m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (GetAnySnappedSnapper() == null)
        {
            base.ActionDown(mousePosition, index);
            PlayAnimation();
        }
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_SnappedCharacter
            .OrNull()
            ?.Run<CharacterAnimator>(animator => animator.SetTrampolineJumpType(Rng.Range(0, JumpStyles)));
    }

    public void PlayAnimation() => m_Animation.Play();
}
