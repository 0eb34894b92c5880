/*
 * Main animations are cross-faded by clip name on a ClipPlayer, in place of the flags and layers
 * of the base class. Init and ResetState both return to the normal clip.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The animator of a simple creature, whose main animations are the clips of a plain player.</summary>
public class PrimitiveCharacterAnimator : CharacterAnimator
{
    private const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;
    public string m_NormalAnimation = "";

    public override void Init()
    {
        base.Init();
        PlayNormalAnimation();
    }

    public override void ResetState() => PlayNormalAnimation();

    public override void SetMainAnimation(string animation)
    {
        // A name without a clip is ignored, and the current clip and its name stay.
        if (!string.IsNullOrEmpty(animation) && m_Animation.ClipNamed(animation) is not null)
        {
            m_Animation.CrossFade(animation, FadeSeconds);
            m_LastAnimationName = animation;
        }
    }

    /// <summary>
    /// The layer and arm overrides are empty because a clip player is driven here without layers.
    /// </summary>
    public override void SetLayerWeight(CharacterAnimatorLayer layer, float weight, float speed) { }

    public override void RenewSecondAnimation() { }

    public string GetNormalAnimation() => m_NormalAnimation;

    private void PlayNormalAnimation()
    {
        m_LastAnimationName = m_NormalAnimation;
        SetMainAnimation(m_NormalAnimation);
    }
}
