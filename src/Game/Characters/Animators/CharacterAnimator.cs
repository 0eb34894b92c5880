/*
 * A main animation's name is turned into animator parameters and layer weights, while arm poses
 * are kept separately and laid over it. SetMainAnimation records the name, and if the component is
 * running, ShowMainAnimation clears the previous flag and sets the new state; otherwise OnActivate
 * replays the name later. Layer changes go through the base class, which glides them over several
 * frames. GiantAnimator swaps one name before this path begins, and AnimationKeyFramePass
 * separately forwards clip events to the interactable parts below a root.
 */
using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Game.Characters;

/// <summary>Plays one main animation of a character by name, and lifts its arms over it.</summary>
public class CharacterAnimator : CharacterAnimatorBase
{
    public const string Dance = "Dance";
    public const string IdleIndex = "IdleIndex";
    public const string DanceIndex = "DanceIndex";
    public const string TrampolineIndex = "TrampolineIndex";
    public const int DanceCount = 6;

    /// <summary>
    /// Glide speeds are in weights a second: from 0 to 1 a body layer takes 0.2 seconds, an arm
    /// 0.5.
    /// </summary>
    private const float BodyGlide = 5;
    private const float ArmGlide = 2;
    private const float SeatedCoat = 0.5f;
    /// <summary>
    /// DwarfScaler has index 6, so the layer exists once an animator has seven layers.
    /// </summary>
    private const int LayersWithDwarf = 7;

    private static readonly int[] IdleVariants = [0, 1, 2, 4, 5];

    /// <summary>The bool that the last main animation switched on.</summary>
    protected string m_LastBaseAnimation = "";
    /// <summary>
    /// The name as it was asked for, which can differ from the flag above: "Dancing" switches on
    /// "Dance", while "Idle" and "Dragging" leave no flag at all.
    /// </summary>
    protected string m_LastAnimationName = "";
    /// <summary>
    /// Weights by animation name. RenewSecondAnimation reads just the two arm names, so an entry
    /// under another name has no effect there.
    /// </summary>
    protected readonly Dictionary<string, float> m_SecondAnimations = [];
    protected int m_IdleAnimationNumber;

    public string MainAnimation => m_LastAnimationName;

    public override void Init()
    {
        base.Init();
        RandomizeIdle();
    }

    public override void OnActivate()
    {
        // Shows the name that was set while the component was off; an empty name does nothing.
        SetMainAnimation(m_LastAnimationName);
        base.OnActivate();
    }

    public override void ResetState()
    {
        // Must come first: it stops all routines and forgets the layers, which would cut off the
        // arm glides that RenewSecondAnimation starts below.
        base.ResetState();
        m_LastBaseAnimation = "";
        m_LastAnimationName = "";
        m_SecondAnimations.Clear();
        RenewSecondAnimation();
    }

    /// <summary>While the component is off, the name is kept for when it comes back.</summary>
    public virtual void SetMainAnimation(string animation)
    {
        if (string.IsNullOrEmpty(animation))
        {
            return;
        }

        // Stored before the running check, since OnActivate relies on it to catch up.
        m_LastAnimationName = animation;
        if (!IsRunning)
        {
            return;
        }

        ShowMainAnimation(animation);
        Run<CharacterCoat>(coat =>
            coat.SetScale(animation is Chair or SitGround or Throne ? SeatedCoat : 1, silent: false)
        );
        RenewSecondAnimation();
        EnableDistortionLayer(Node.Has<CharacterDwarf>());
    }

    public void AddSecondAnimation(string animation, float weight)
    {
        m_SecondAnimations[animation] = weight;
        RenewSecondAnimation();
    }

    public void RemoveSecondAnimation(string animation)
    {
        m_SecondAnimations.Remove(animation);
        RenewSecondAnimation();
    }

    public virtual void RenewSecondAnimation()
    {
        // An arm without an entry gets weight 0, so removing its animation lowers it.
        SetLayerWeight(CharacterAnimatorLayer.LeftArm, m_SecondAnimations.GetValueOrDefault(LeftArm), ArmGlide);
        SetLayerWeight(CharacterAnimatorLayer.RightArm, m_SecondAnimations.GetValueOrDefault(RightArm), ArmGlide);
    }

    public void SetTrampolineJumpType(int i) => m_Animator?.SetInt(TrampolineIndex, i);

    public void EnableDistortionLayer(bool value)
    {
        if (m_Animator?.LayerCount == LayersWithDwarf)
        {
            m_Animator.SetLayerWeight((int)CharacterAnimatorLayer.DwarfScaler, value ? 1 : 0);
        }
    }

    public void RandomizeIdle() => m_IdleAnimationNumber = Rng.Pick(IdleVariants);

    private void ShowMainAnimation(string animation)
    {
        // At most one flag is on through this path, so the old one goes off before another is
        // chosen. Asking for the same animation again switches its flag off and on.
        if (m_LastBaseAnimation.Length > 0)
        {
            m_Animator?.SetBool(m_LastBaseAnimation, false);
            m_LastBaseAnimation = "";
        }

        // Dragging is shown by its layer's weight rather than a bool, so no flag is remembered for
        // the next change to clear.
        if (animation == Dragging)
        {
            SetLayerWeight(CharacterAnimatorLayer.Dragging, 1, BodyGlide);
            return;
        }

        SetLayerWeight(CharacterAnimatorLayer.Base, 1, BodyGlide);
        SetLayerWeight(CharacterAnimatorLayer.Dragging, 0, BodyGlide);
        switch (animation)
        {
            case Dancing:
                // -1 matches none of the IdleVariants. The dance's index is then set ahead of its
                // flag, so it is in place when the flag goes on.
                ChooseIdle(-1);
                m_Animator?.SetInt(DanceIndex, Rng.Range(0, DanceCount));
                SwitchOn(Dance);
                break;
            case Idle:
                ChooseIdle(m_IdleAnimationNumber);
                break;
            default:
                // Any other name is itself the animator's bool, so a new animation needs a
                // parameter spelled exactly like it.
                SwitchOn(animation);
                break;
        }
    }

    private void ChooseIdle(int variant)
    {
        m_Animator?.SetInt(IdleIndex, variant);
        m_Animator?.SetBool(IdleStatic, false);
    }

    private void SwitchOn(string flag)
    {
        m_Animator?.SetBool(flag, true);
        m_LastBaseAnimation = flag;
    }
}

/// <summary>Sits beside an animator and hands the key frames of its clips to every part of the object.</summary>
public class AnimationKeyFramePass : Component
{
    public Node? m_Root;

    public void KeyFrame(string key)
    {
        // Without an assigned root, the first key frame settles on this node and keeps it.
        m_Root = m_Root.OrNull() ?? Node;
        AdvancedBehaviour_Old.StaticRunChilds<InteractableObject>(m_Root, part => part.AnimationKeyFrame(key));
    }
}

/// <summary>The animator of a giant, who has a way of his own of standing still.</summary>
public class GiantAnimator : CharacterAnimator
{
    /// <summary>
    /// The swapped name is the one stored, so MainAnimation reports it and a replay by OnActivate
    /// passes through unchanged.
    /// </summary>
    public override void SetMainAnimation(string animation) =>
        base.SetMainAnimation(animation == "StaticIdle" ? CharacterAnimations.GiantStatic : animation);
}
