/*
 * Lets one hand reach for, take and release a thing. Its own circle collider collects targets and
 * grows while there are some, and RecalcAnimation passes each change to the animation centre.
 * MountSilent and UnMount first let the base class update the mounted thing, then call
 * GripChanged, which turns the hand sprites and has the centre check for a bow and spear. Init
 * must run first, because it finds the sprites and the collider that the other methods use.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A hand: it reaches for a thing that is dragged near, and holds it up once it is let go.</summary>
public class CharacterTriggerHand : CharacterTrigger
{
    public const string Mark = "MHandTrans";

    public bool m_RightHand;
    public float m_StardedColliderRadius = 0.1f;

    /// <summary>Keeps a thing within reach although the arm moves towards it.</summary>
    public float m_OnTriggerColliderAddRadius = 0.07f;

    private bool m_Flipped;
    private readonly HashSet<Mount> m_HandTargets = [];
    private readonly Node?[] m_HandSprite = new Node?[2];
    private readonly Vec3[] m_HandSpriteRotation = new Vec3[2];
    private PhysicsSingleCircle m_Collider = null!;

    public override void Init()
    {
        base.Init();
        for (var i = 0; i < m_HandSprite.Length; i++)
        {
            // Looks for H1 and H2 below the hand's parent. A missing one leaves its slot null, and
            // FlipHand passes over it.
            m_HandSprite[i] = Node.Parent?.Find($"H{i + 1}");
            m_HandSpriteRotation[i] = m_HandSprite[i]?.LocalAngles ?? Vec3.Zero;
        }

        // The hand needs this collider: without one, the next line would fail.
        m_Collider = Get<PhysicsSingleCircle>()!;
        m_Collider.SetRadius(m_StardedColliderRadius);
    }

    public override string GetTriggerTransformName() => Mark;

    public override bool CanMount(Mount? mount) => mount is ArmsUpMount && base.CanMount(mount) && IsFree();

    public override void Mount(Mount mount)
    {
        // A thing on the body takes both hands, so it has to fall before this hand is filled.
        RunOnCharacter<CharacterScelet>(skeleton => skeleton.m_BodyTrigger.OrNull()?.UnMountForcedAll());
        base.Mount(mount);
    }

    public override void MountSilent(Mount mount)
    {
        base.MountSilent(mount);
        // Must follow the base call, because the centre reads the hand through GetMounted to see
        // whether a bow and spear are now paired.
        GripChanged(holding: true);
    }

    public override void UnMount(Mount mount, bool force)
    {
        base.UnMount(mount, false);
        GripChanged(holding: false);
    }

    public override void RecalcAnimation() =>
        SafeRun(() => RunOnCharacter<CharacterTriggerAnimationCenter>(centre => centre.Refresh()));

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        // Other bodies may stand for the hand too, but it only reaches for what comes near the palm.
        if (ownCollider != m_Collider || p.GetRoot().Get<ArmsUpMount>() is not { } thing)
        {
            return;
        }

        // Add returns false for a thing that is already a target, which saves a needless refresh.
        if (CanMount(thing) && thing.CanBeMounted(this) && m_HandTargets.Add(thing))
        {
            RecalcAnimation();
        }

        if (HasTargets())
        {
            // With the default values the radius goes from 0.1 to 0.17. It is set from the
            // starting radius, not added to the current one, so further targets do not make it
            // grow again.
            m_Collider.SetRadius(m_StardedColliderRadius + m_OnTriggerColliderAddRadius);
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (ownCollider != m_Collider || p.GetRoot().Get<ArmsUpMount>() is not { } thing)
        {
            return;
        }

        if (m_HandTargets.Remove(thing))
        {
            RecalcAnimation();
        }

        // The wider radius stays until the last target has gone, so one thing leaving does not
        // drop the others.
        if (!HasTargets())
        {
            m_Collider.SetRadius(m_StardedColliderRadius);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        // The base method forgets the thing without calling UnMount, so GripChanged does not run
        // and the hand has to be turned back here.
        FlipHand(false);
    }

    /// <summary>Turns the hand over, thumb up, for as long as it holds something.</summary>
    public void FlipHand(bool value)
    {
        if (value == m_Flipped)
        {
            return;
        }

        for (var i = 0; i < m_HandSprite.Length; i++)
        {
            // Y and Z come from the angles stored in Init, while X becomes 180 or 0: resting
            // angles of (0, 20, 30) turn to (180, 20, 30).
            m_HandSprite[i]?.LocalAngles = m_HandSpriteRotation[i].WithX(value ? 180 : 0);
        }

        m_Flipped = value;
    }

    public bool HasTargets() => m_HandTargets.Count > 0;

    public bool IsRinght() => m_RightHand;

    public bool IsFlipped() => m_Flipped;

    /// <summary>
    /// Both decisions must exist, but just the one for this side is asked, so a busy left hand does
    /// not block the right. Without a character the hand counts as not free.
    /// </summary>
    private bool IsFree()
    {
        var decisions = GetParentCharacter()?.Get<BehaviourDecisionBase>();
        return decisions?.Get<RightHandDecisionType>() is { } right
            && decisions.Get<LeftHandDecisionType>() is { } left
            && !(m_RightHand ? right.IsOn() : left.IsOn());
    }

    private void GripChanged(bool holding)
    {
        FlipHand(holding);
        RunOnCharacter<CharacterTriggerAnimationCenter>(centre => centre.HandsMountMade(false));
    }
}
