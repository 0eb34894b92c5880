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

/// <summary>A trampoline that tosses its rider with a clip of its own, so that animals can jump on it too.</summary>
public class TrampolineNonAnimating : SnapperHolderCharacter
{
    /// <summary>Moves the rider up and down.</summary>
    public ClipPlayer m_CharacterAnimation = null!;

    /// <summary>The net's player.</summary>
    public ClipPlayer m_Animation = null!;

    // The jumping stops with the floor.
    public override void OnActivate()
    {
        if (GetAnySnappedSnapper() != null)
        {
            StartJumping();
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        StopJumping();
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        StartJumping();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        StopJumping();
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        PlayAnimation();
    }

    public void PlayAnimation() => m_Animation.Play();

    private void StartJumping()
    {
        StopJumping();
        m_CharacterAnimation.Play();
    }

    private void StopJumping()
    {
        m_CharacterAnimation.Stop();
        m_CharacterAnimation.Rewind();
        m_CharacterAnimation.Node.LocalPosition = Vec3.Zero;
    }
}
