/*
 * Turns struck metal into another object. While the hammer is pressed, a piece that touches it and
 * passes CheckMetalAvailability becomes m_Target, ActionStay keeps the head over it, and, if its
 * HammerHit holds a template, ChangeItem waits, makes the new object and destroys the old one.
 * Without a template the blows change nothing. Letting go, leaving the target and a reset end in
 * StopAction, which clears the target, rests the head and stops the routine. HammerHit saves its
 * template by name, and PriekalasSH is a bare marker type for the availability check.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The smith's hammer: held against a piece of metal, it beats it into something new.</summary>
public class Hammer : ObjectInstanceCreator
{
    public const string HitParameter = "Hit";
    public const string HintKey = "MetalDynamic";

    private const string TargetKey = "hittarget";
    private const float AimSeconds = 0.1f;
    private const float ReturnSeconds = 0.2f;
    private const float SilentReturnSeconds = 0.005f;
    private const float SecondsToPuff = 1.25f;
    private const float SecondsInPuff = 0.2f;
    private const float EffectSeconds = 2;

    /// <summary>The head, which moves onto the target.</summary>
    public Node m_OffsetTransform = null!;
    public StateAnimator m_Animator = null!;

    /// <summary>Where the head rests, seen from the target.</summary>
    public Vec3 m_Offset;

    private Node? m_Target;

    /// <summary>
    /// Null without a target, a HammerHit or a template. It is worked out at each read, so it
    /// answers for whatever m_Target holds now.
    /// </summary>
    private Template? TargetTemplate => m_Target.OrNull()?.Get<HammerHit>()?.GetTemplate();

    /// <summary>Unlike other creators, it makes nothing when touched.</summary>
    public override void ActionDown(Vec3 mousePosition, int index) => m_Pressed = true;

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        if (m_Target != null)
        {
            MoveHead(GetOffsetPosition(), AimSeconds);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        StopAction(silent: false);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        // A target with a template is kept until its work ends or is broken off, while one that
        // only rings gives way to the next piece.
        if (!m_Pressed || TargetTemplate is not null || !CheckMetalAvailability(p.GetRoot()))
        {
            return;
        }
        SetTarget(p.GetRoot());
        m_Animator.SetBool(HitParameter, true);
        StopAllRoutines();
        if (TargetTemplate is not null)
        {
            StartRoutine(ChangeItem());
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot() == m_Target)
        {
            StopAction(silent: false);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        StopAction(silent: true);
    }

    public override Node CreateObject() => CreateObject(TargetTemplate!);

    public override Node CreateObject(Template source)
    {
        var made = StaticCreateObject(source, Node.Position, Node.Rotation, 1);
        var hasRope = false;
        // The callback only records that a rope was found. An object with a rope keeps the scale
        // it was made with, and one without is set to m_InitialScale.
        DynamicVerletSystem.SafeRunForSystem(made, _ => hasRope = true);
        if (!hasRope)
        {
            made.LocalScale = Vec3.One * m_InitialScale;
        }
        return made;
    }

    /// <summary>
    /// Needs a target. With the target at (5, 3), m_Offset at (0, 1) and the hammer at (4, 2), the
    /// head goes to (1, 2).
    /// </summary>
    public Vec3 GetOffsetPosition() => m_Target!.Position.XY + m_Offset.XY - Node.Position.XY;

    public void StopAction(bool silent)
    {
        SetTarget(null);
        Rest(silent ? SilentReturnSeconds : ReturnSeconds);
        StopAllRoutines();
    }

    /// <summary>Nothing can be snapped into or out of a target while it is hammered.</summary>
    public void SetTarget(Node? target)
    {
        // The old target must be freed before the field changes, since AllowSnapping works on
        // whatever m_Target holds. With no target it does nothing.
        AllowSnapping(true);
        m_Target = target;
        AllowSnapping(false);
    }

    /// <summary>
    /// A missing component passes its test: without an ArmsUpMount the piece counts as not mounted,
    /// and without a Snapper as not held. It must lie free or on the anvil, with nothing snapped
    /// onto it.
    /// </summary>
    public bool CheckMetalAvailability(Node root) =>
        root.Has<HammerHit>()
        && root.Get<ArmsUpMount>()?.IsMounted() != true
        && root.Get<Snapper>()?.GetSnapperHolder() is null or PriekalasSH
        && root.Get<SnapperHolder>()?.GetAnySnappedSnapper() == null;

    /// <summary>An event of the striking clip.</summary>
    public void AnimateMetal()
    {
        if (m_Target != null)
        {
            StaticRun<Metal>(m_Target, metal => metal.PlayHitAnimation());
        }
    }

    /// <summary>
    /// The swap comes 1.25 + 0.2 = 1.45 seconds after contact, and a StopAction before then cancels
    /// it.
    /// </summary>
    private IEnumerator ChangeItem()
    {
        yield return Wait.Seconds(SecondsToPuff);
        if (m_Target != null)
        {
            HintsManager.Instance.FinalizeKey(HintKey);
            ParticleManager.CreateEffect(ParticleType.KalveCreation, m_Target.Position + Vec3.Back, EffectSeconds);
            Node.PlaySound(CastleSounds.MagicDust);
        }
        yield return Wait.Seconds(SecondsInPuff);

        // A second hammer may have been quicker.
        var old = m_Target;
        if (old != null && !old.IsDoomed)
        {
            // Must come before StopAction: CreateObject reads TargetTemplate, which is null once
            // the target is cleared.
            CreateObjectInstance(old.Position, -1);
        }
        // This also stops the routine it is called from, but the code still runs to its end
        // because no yield follows. The local keeps the old piece, as m_Target is null from here
        // on.
        StopAction(silent: false);
        SceneObjectHelper.SafeDestroyObject(old);
    }

    private void Rest(float seconds)
    {
        m_Animator.SetBool(HitParameter, false);
        MoveHead(Vec3.Zero, seconds);
    }

    /// <summary>
    /// ActionStay can call this again while the head is still moving, so the running tween is
    /// stopped first and the newest position counts.
    /// </summary>
    private void MoveHead(Vec3 position, float seconds) =>
        TweenAdaptive.Begin(m_OffsetTransform).Stop().LocalPosition(position, seconds).Go();

    private void AllowSnapping(bool allowed)
    {
        foreach (var body in m_Target.OrNull()?.GetAllBelow<PhysicsBody>() ?? [])
        {
            if (body.m_BodyType is PhysicsBodyType.SnapperHolder or PhysicsBodyType.Snapper)
            {
                body.EnableBy(allowed, TargetKey);
            }
        }
    }
}

/// <summary>The name of what a piece of metal will become.</summary>
public class HammerHitMicroSaveData : StateMicroSaveData
{
    public string Template = "";
}

/// <summary>Something that the smith's hammer can strike.</summary>
public class HammerHit : InteractableObject
{
    /// <summary>What it becomes; without one it only rings.</summary>
    public Template? m_Template;

    public Template? GetTemplate() => m_Template;

    /// <summary>
    /// Without a template there is nothing to save. Otherwise the name of the template's root is
    /// stored, and ApplyState looks the template up again by that name.
    /// </summary>
    public override StateMicroSaveData? GetState() =>
        m_Template is null ? null : new HammerHitMicroSaveData { Template = m_Template.Root.Name };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is HammerHitMicroSaveData saved)
        {
            m_Template = TemplatesManager.Instance.GetTemplate(saved.Template);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Template = null;
    }
}

/// <summary>The anvil: the only holder in which a thing can be hammered.</summary>
public class PriekalasSH : SnapperHolder;
