namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A garden tool, which works on whatever marked place it is held over.</summary>
/// <typeparam name="T">The marker of the places that it works on.</typeparam>
public abstract class GardensDynamicTool<T> : InteractableObject
    where T : UniversalToolHitTarget
{
    /// <summary>What a tool's timer holds while there is nothing to do.</summary>
    protected const float Idle = float.MinValue;

    private const float LeanSeconds = 0.1f;
    private const float ReturnSeconds = 0.2f;

    /// <summary>The part that leans towards the target.</summary>
    public Node m_OffsetTransform = null!;

    /// <summary>Where that part goes, seen from the target.</summary>
    public Vec3 m_Offset;

    protected readonly List<Node> m_Targets = [];
    protected Node? m_CurTarget;
    private Vec3 m_InitialOffset;

    public override void OnFirstFrame()
    {
        m_InitialOffset = m_OffsetTransform.LocalPosition;
        base.OnFirstFrame();
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_Pressed && p.GetRoot() is { } place && place.Has<T>())
        {
            m_Targets.Add(place);
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_Targets.Remove(p.GetRoot()) && GetTarget() == null)
        {
            LoseTarget();
        }
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        if (GetTarget() is not { } target)
        {
            LoseTarget();
            return;
        }

        if (target != m_CurTarget)
        {
            StartTraget(target);
            m_CurTarget = target;
        }

        MoveTarget(target);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (m_CurTarget != null)
        {
            LoseTarget();
        }

        m_Targets.Clear();
    }

    /// <summary>Of the places that can be worked on, the one touched last.</summary>
    public Node? GetTarget()
    {
        m_Targets.RemoveAll(static place => place == null);
        return m_Targets.FindLast(static place => place.Get<T>()!.IsAvailable());
    }

    public virtual void StartTraget(Node t) { }

    public virtual void MoveTarget(Node t) =>
        TweenAdaptive
            .Begin(m_OffsetTransform)
            .Stop()
            .LocalPosition((t.Position + m_Offset - Node.Position).WithZ(0), LeanSeconds)
            .Go();

    public virtual void StopAction(bool silent)
    {
        var tween = TweenAdaptive.Begin(m_OffsetTransform).Stop();
        if (silent)
        {
            m_OffsetTransform.LocalPosition = m_InitialOffset;
            return;
        }

        tween.DontUseAdaptivity().LocalPosition(m_InitialOffset, ReturnSeconds).Go();
    }

    protected void LoseTarget()
    {
        m_CurTarget = null;
        StopAction(silent: false);
    }

    /// <summary>Runs a timer down while there is a target; true in the one frame in which it ends.</summary>
    protected bool RunsOut(ref float seconds) => seconds > 0 && m_CurTarget != null && (seconds -= Clock.Delta) <= 0;
}

/// <summary>A place that can be dug while it is closed and empty.</summary>
public class GardensShovelMarker : UniversalToolHitTarget
{
    public SeedPlaceVisuals m_Visuals = null!;
    public SnapperHolder m_Holder = null!;

    public override bool IsAvailable() => m_Visuals.CanDig() && m_Holder.GetAnySnappedSnapper() == null;

    public override void Hit(Vec3 position) => Log.Info("Dig");
}

/// <summary>The shovel: held over closed ground for a while, it digs a hole.</summary>
public class GardensShovel : GardensDynamicTool<GardensShovelMarker>
{
    public const string RunClip = "Run";
    public const string IdleClip = "Idle";

    private const float FadeSeconds = 0.3f;

    public ClipPlayer m_Animation = null!;
    public float m_DigDurration = 1.8f;

    private float m_DigTime = Idle;
    private bool m_DigAnimation;

    public override void StartTraget(Node t)
    {
        base.StartTraget(t);
        Animate(true);
        m_DigTime = m_DigDurration;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        if (RunsOut(ref m_DigTime))
        {
            Node.PlaySound(GardensSounds.ShovelDig);
            m_CurTarget!.Get<SeedPlaceVisuals>()?.SetVisual(SeedPlaceVisualsType.Hole);
        }

        base.ActionStay(mousePosition);
    }

    public override void StopAction(bool silent)
    {
        base.StopAction(silent);
        StopDigging();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        StopDigging();
    }

    public void Animate(bool a)
    {
        if (a != m_DigAnimation)
        {
            m_Animation.CrossFade(a ? RunClip : IdleClip, FadeSeconds);
            m_DigAnimation = a;
        }
    }

    private void StopDigging()
    {
        Animate(false);
        m_DigTime = Idle;
    }
}
