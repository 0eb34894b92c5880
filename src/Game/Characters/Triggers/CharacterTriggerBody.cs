/*
 * Lets a character hold one big thing before its chest and react to it by type. Colliders that
 * enter fill a set of targets, which the animation centre reads to make both arms reach. Mount
 * empties the hands, lets the base class attach the thing through MountSilent, and then starts the
 * interaction or a frown. MountSilent and UnMount switch BothHandsDecisionType on and off, so the
 * decision follows the mounted thing.
 */
namespace Marrowvale.Game.Characters;

/// <summary>What a body makes of a thing: it uses it, holds it with a frown, or does not take it.</summary>
public enum BodyMountResult
{
    Accept,
    Reject,
    Ignore,
}

/// <summary>The place in front of the chest, where a character holds one big thing with both hands.</summary>
public class CharacterTriggerBody : CharacterTrigger
{
    public const string Mark = "MBodyTrans";
    private const float SecondsToFrown = 1;

    public bool m_NoInteration;
    public List<BodyMountType> m_TypesToAccept = [];
    public List<BodyMountType> m_TypesToReject = [];

    private readonly HashSet<Mount> m_HandTargets = [];

    public override string GetTriggerTransformName() => Mark;

    /// <summary>
    /// The accept list is asked first, so a type that is in both lists is accepted.
    /// </summary>
    public BodyMountResult CanFullAccept(BodyMount m) =>
        m_TypesToAccept.Contains(m.GetBodyMountType()) ? BodyMountResult.Accept
        : m_TypesToReject.Contains(m.GetBodyMountType()) ? BodyMountResult.Reject
        : BodyMountResult.Ignore;

    /// <summary>
    /// Rejected types may still be mounted, since they are held with a frown; just those in neither
    /// list are refused here.
    /// </summary>
    public override bool CanMount(Mount? mount) =>
        mount is BodyMount thing && CanFullAccept(thing) != BodyMountResult.Ignore && base.CanMount(mount) && IsFree();

    public override void Mount(Mount mount)
    {
        // Once held, the thing is no longer something to reach for. Left in the set, it would keep
        // HasTargets true and the arms half raised after it is taken off.
        m_HandTargets.Remove(mount);
        // The body and the hands exclude each other: a hand's Mount throws off what the body holds
        // in the same way.
        RunOnCharacter<CharacterScelet>(skeleton =>
        {
            skeleton.m_LeftTrigger.OrNull()?.UnMountForcedAll();
            skeleton.m_RightTrigger.OrNull()?.UnMountForcedAll();
        });
        base.Mount(mount);
        // For an accepted thing DoInteractionSilent has already run by now, because base.Mount
        // goes through MountSilent.
        if (IfAccepted(mount) is { } thing)
        {
            thing.DoInteraction(this);
        }
        else if (mount is BodyMount)
        {
            GetParentObject()?.Run<CharacterEmotions>(Frown);
        }
    }

    public override void MountSilent(Mount mount)
    {
        base.MountSilent(mount);
        BothHandsDecition(true);
        IfAccepted(mount)?.DoInteractionSilent(this);
    }

    public override void UnMount(Mount mount, bool force)
    {
        base.UnMount(mount, false);
        BothHandsDecition(false);
        // Acceptance is worked out again from the lists, so a type that is removed from
        // m_TypesToAccept while its thing is held would miss FinishInteraction.
        IfAccepted(mount)?.FinishInteraction(this);
    }

    public virtual void BothHandsDecition(bool e) =>
        RunOnCharacter<BehaviourDecisionBase>(decisions => decisions.Get<BothHandsDecisionType>()?.SetOn(e));

    /// <summary>
    /// Refresh reads the mounted thing and the targets, so change those before calling this.
    /// </summary>
    public override void RecalcAnimation() =>
        SafeRun(() => RunOnCharacter<CharacterTriggerAnimationCenter>(centre => centre.Refresh()));

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().Get<Mount>() is not { } thing)
        {
            return;
        }

        // Eligibility is judged on entry; a thing refused now is not looked at again until it
        // enters anew.
        if (CanMount(thing) && thing.CanBeMounted(this))
        {
            m_HandTargets.Add(thing);
        }

        RecalcAnimation();
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().Get<Mount>() is { } thing && m_HandTargets.Remove(thing))
        {
            RecalcAnimation();
        }
    }

    public bool HasTargets() => m_HandTargets.Count > 0;

    public bool IsInteractable() => !m_NoInteration;

    private static void Frown(CharacterEmotions emotions)
    {
        emotions.ClearCoolDowns();
        emotions.PlayExpressionDelayed(ExpressionType.Mad, SecondsToFrown, loop: false, silent: false, cut: true);
    }

    private BodyMount? IfAccepted(Mount mount) =>
        mount is BodyMount thing && CanFullAccept(thing) == BodyMountResult.Accept ? thing : null;

    /// <summary>
    /// Comparing with false makes a missing decision count as not free, so a wearer without a
    /// character or without one of these decisions cannot mount here.
    /// </summary>
    private bool IsFree() =>
        GetParentCharacter()?.Get<BehaviourDecisionBase>() is { } decisions
        && decisions.Get<SnappedDecisionType>()?.IsOn() == false
        && decisions.Get<LeftHandDecisionType>()?.IsOn() == false
        && decisions.Get<RightHandDecisionType>()?.IsOn() == false;
}
