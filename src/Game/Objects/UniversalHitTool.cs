/*
 * Runs a stroke that repeats itself: a body entering while the tool is pressed adds its root to
 * m_Target, and StartHit, Hit and Back then call one another as each tween finishes, until
 * StopAction breaks the chain. Swing turns m_RotorTransform while ActionStay keeps sliding
 * m_OffsetTransform towards the first target, so neither tween disturbs the other. CleanTargets
 * runs before each use of m_Target[0].
 */
namespace Marrowvale.Game.Objects;

/// <summary>A pick or a hammer that strikes by itself, again and again, while it is held on a target.</summary>
public class UniversalHitTool<T> : InteractableObject
    where T : UniversalToolHitTarget
{
    /// <summary>
    /// The first blow lands after 0.05 s and later ones every 0.5 + 0.2 = 0.7 s, so at 0.75 s, then
    /// 1.45 s.
    /// </summary>
    private const float FirstFallSeconds = 0.05f;
    private const float RiseSeconds = 0.5f;
    private const float FallSeconds = 0.2f;
    private const float RestSeconds = 0.7f;
    private const float AimSeconds = 0.1f;
    private const float ReturnSeconds = 0.2f;

    private static readonly Vec3 HeadDown = new(0, 0, -90);

    /// <summary>The part that is moved to sit on the target.</summary>
    public Node m_OffsetTransform = null!;

    /// <summary>The part that swings.</summary>
    public Node m_RotorTransform = null!;

    /// <summary>Where the tool sits, seen from its target.</summary>
    public Vec2 m_Offset;
    public Node m_HitPosition = null!;

    protected readonly List<Node> m_Target = [];

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_Pressed && IsAvailable(p.GetRoot()))
        {
            // A root with two bodies in contact is listed twice and each exit removes one entry,
            // so the stroke lasts until the second body leaves.
            m_Target.Add(p.GetRoot());
            StartHit();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_Target.Remove(p.GetRoot()) && m_Target.Count == 0)
        {
            StopAction(silent: false);
        }
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        if (CleanTargets())
        {
            SetTraget(m_Target[0]);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (CleanTargets())
        {
            StopAction(silent: false);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        if (m_Target.Count > 0)
        {
            StopAction(silent: true);
        }
    }

    /// <summary>
    /// A target at (5, 2), an m_Offset of (0, 1) and a tool at (4, 2) give a shift of (1, 1).
    /// </summary>
    public virtual void SetTraget(Node t) => Shift(t.Position.XY + m_Offset - Node.Position.XY, AimSeconds);

    public virtual void StartHit() => Swing(HeadDown, FirstFallSeconds, Hit);

    public virtual void Hit()
    {
        // The rise starts before the targets are checked, so that a StopAction from CleanTargets
        // can replace it; started afterwards, it would set the cycle going again.
        Swing(Vec3.Zero, RiseSeconds, Back);
        if (CleanTargets())
        {
            m_Target[0].Get<T>()!.Hit(m_HitPosition.Position);
        }
    }

    public virtual void Back() => Swing(HeadDown, FallSeconds, Hit);

    public virtual void StopAction(bool silent)
    {
        m_Target.Clear();
        if (silent)
        {
            TweenAdaptive.Begin(m_RotorTransform).Stop();
            TweenAdaptive.Begin(m_OffsetTransform).Stop();
            m_RotorTransform.LocalAngles = m_OffsetTransform.LocalPosition = Vec3.Zero;
        }
        else
        {
            Swing(Vec3.Zero, RestSeconds, null);
            Shift(Vec2.Zero, ReturnSeconds);
        }

        StopAllRoutines();
    }

    /// <summary>Forgets targets that are gone or used up, and stops with the last of them.</summary>
    /// <returns>Whether any target is left.</returns>
    protected bool CleanTargets()
    {
        // StopAction runs only when this call empties the list, so a tool already at rest isn't
        // sent there again.
        if (m_Target.RemoveAll(target => !IsAvailable(target)) > 0 && m_Target.Count == 0)
        {
            StopAction(silent: false);
        }

        return m_Target.Count > 0;
    }

    private static bool IsAvailable(Node target) => target.OrNull()?.Get<T>()?.IsAvailable() == true;

    private void Swing(Vec3 angles, float seconds, NoArgumentDelegate? then) =>
        TweenAdaptive.Begin(m_RotorTransform).Stop().LocalRotation(angles, seconds).FinishMethod(then).Go();

    private void Shift(Vec2 position, float seconds) =>
        TweenAdaptive.Begin(m_OffsetTransform).Stop().LocalPosition(position, seconds).Go();
}

/// <summary>Something that a pick or a chisel works on.</summary>
public class UniversalToolHitTarget : AdvancedBehaviour_Old
{
    public virtual void Hit(Vec3 position) { }

    /// <summary>
    /// Once an override returns false, the next CleanTargets drops the target.
    /// </summary>
    public virtual bool IsAvailable() => true;
}
