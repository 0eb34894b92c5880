/*
 * Sets how far a character's arms are raised and runs the shot of a spear from a bow. Hand and
 * body triggers call Refresh when what they hold or could take changes, and PoseArms turns that
 * state into weights for two arm animations. After a change of grip a hand also calls
 * HandsMountMade, where AimIfArmed looks for a bow in one hand and a spear in the other and
 * switches BowSpearDecisionType to match. AnimationKeyFrame completes the shot: it releases the
 * spear, switches that decision off and poses the arms again.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Characters;

/// <summary>What a hand holds, as far as archery goes.</summary>
public enum BowMountType
{
    None,
    Bow,
    Spear,
}

/// <summary>Raises a character's arms for what they hold or reach for, and shoots a spear from a bow.</summary>
public class CharacterTriggerAnimationCenter : InteractableObject
{
    public const string BowTag = "Bow";
    public const string ArrowTag = "Arrow";
    public const string SpearFlyState = "SpearFly";

    private const float Holding = 1;
    private const float Reaching = 0.5f;
    private const float SecondsToDraw = 0.6f;

    /// <summary>
    /// While this is false, Refresh and HandsMountMade return without touching the animator or the
    /// decision. Switching it on through SetEnable poses the arms from what is held at that moment.
    /// </summary>
    public bool m_Enabled = true;

    /// <summary>Props that pose the character themselves switch the arms off meanwhile.</summary>
    public void SetEnable(bool e)
    {
        m_Enabled = e;
        Refresh();
    }

    public void Refresh()
    {
        if (m_Enabled)
        {
            Run<CharacterScelet>(skeleton => Run<BehaviourDecisionBase>(decisions => PoseArms(skeleton, decisions)));
        }
    }

    public void HandsMountMade(bool mount)
    {
        if (m_Enabled)
        {
            Run<CharacterScelet>(AimIfArmed);
        }
    }

    /// <summary>
    /// The tag is read from the object that owns the held mount, but the component is looked for on
    /// the mount's own node. A result other than None therefore means that the hand holds a mount
    /// with that component, which AimIfArmed, Enchant and Shoot rely on.
    /// </summary>
    public BowMountType IsBowMounted(CharacterTriggerHand? t)
    {
        if (t.OrNull()?.GetMounted() is not { } held || held.GetParentObject() is not { } thing)
        {
            return BowMountType.None;
        }

        return thing.Node.Tag switch
        {
            ArrowTag => Confirmed<ArrowElement>(BowMountType.Spear),
            BowTag => Confirmed<BowType>(BowMountType.Bow),
            _ => BowMountType.None,
        };

        BowMountType Confirmed<T>(BowMountType kind)
            where T : Component
        {
            if (held.Node.Has<T>())
            {
                return kind;
            }

            Log.Error($"Bow has no {typeof(T).Name} component", "Target", $"Object name {thing.Name}");
            return BowMountType.None;
        }
    }

    public override void AnimationKeyFrame(string key)
    {
        if (key is not ("BowShotLeft" or "BowShotRight"))
        {
            return;
        }

        // In the GUI the spear stays in the hand and the decision stays on. A missing
        // CharacterBase counts as not being in the GUI.
        if (Get<CharacterBase>() is not { m_InGui: true })
        {
            Run<CharacterScelet>(Shoot);
            Run<BehaviourDecisionBase>(decisions => decisions.Get<BowSpearDecisionType>()?.SetOn(false));
        }

        // Unmounting the spear has already caused a refresh, but the decision was still on then
        // and kept both arms at 0. Now that it is off, the arm that still holds the bow can go to
        // 1.
        Refresh();
    }

    private void PoseArms(CharacterScelet skeleton, BehaviourDecisionBase decisions)
    {
        var body = skeleton.m_BodyTrigger.OrNull();
        if (decisions.Get<BowSpearDecisionType>()?.IsOn() == true || body?.GetMounted() != null)
        {
            RaiseArms(0, 0);
            return;
        }

        RaiseArms(WeightOf(skeleton.m_LeftTrigger.OrNull()), WeightOf(skeleton.m_RightTrigger.OrNull()));

        // A target of the body counts for both arms. A full left hand and an empty right one with
        // a target give 1 and 0.5; two empty hands and a target of the body give 0.5 and 0.5.
        float WeightOf(CharacterTriggerHand? hand) =>
            hand?.GetMounted() != null ? Holding
            : hand?.HasTargets() == true || body?.HasTargets() == true ? Reaching
            : 0;
    }

    private void RaiseArms(float left, float right) =>
        Run<CharacterAnimator>(animator =>
        {
            animator.AddSecondAnimation("LeftArm", left);
            animator.AddSecondAnimation("RightArm", right);
        });

    private void AimIfArmed(CharacterScelet skeleton)
    {
        var left = skeleton.m_LeftTrigger;
        var right = skeleton.m_RightTrigger;
        var held = (Left: IsBowMounted(left), Right: IsBowMounted(right));
        // A shot needs one of each: bow left and spear right sets bowIsLeft, the reverse sets just
        // shoot, and two bows or an empty hand set neither.
        var bowIsLeft = held is (BowMountType.Bow, BowMountType.Spear);
        var shoot = bowIsLeft || held is (BowMountType.Spear, BowMountType.Bow);
        if (shoot)
        {
            var (bow, spear) = bowIsLeft ? (left, right) : (right, left);
            Enchant(spear!.GetMounted()!, bow!.GetMounted()!);
            // The hand's own refresh came before this and gave both full hands weight 1, as the
            // decision was not on yet.
            RaiseArms(0, 0);
            Node.PlaySound(MountainSounds.Floor3.ArrowPrepare, SecondsToDraw);
        }

        // Also runs when there is no pair, so that losing either weapon switches the decision off.
        Run<BehaviourDecisionBase>(decisions => decisions.Get<BowSpearDecisionType>()?.SetOn(shoot, bowIsLeft));
    }

    private static void Enchant(Mount spear, Mount bow)
    {
        // Compares by the order of the enum, so a bow whose element is Simple2 or lower leaves the
        // spear's look unchanged.
        if (bow.Get<BowType>()!.m_BowElement is > ArrowElementType.Simple2 and var element)
        {
            spear.Get<ArrowElement>()!.ChangeArrowVisual(element, useFX: true);
        }
    }

    private void Shoot(CharacterScelet skeleton)
    {
        CharacterTriggerHand?[] hands = [skeleton.m_LeftTrigger, skeleton.m_RightTrigger];
        if (hands.FirstOrDefault(each => IsBowMounted(each) == BowMountType.Spear) is not { } hand)
        {
            return;
        }

        // Fetched before UnMount, which clears the hand's reference to it.
        var spear = hand.GetMounted()!;
        hand.UnMount(spear, false);
        StaticRun<BehaviourModelBase>(
            spear.GetParentObject(),
            behaviour =>
            {
                behaviour.UnLockForced();
                behaviour.CreatePlacementModel(SpearFlyState);
            }
        );
        Node.PlaySound(MountainSounds.Floor3.ArrowRelease);
    }
}
