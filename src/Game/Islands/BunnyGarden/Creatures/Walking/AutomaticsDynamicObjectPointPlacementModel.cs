namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An animal walks up beside a thing and spends a second taking it.</summary>
public class AutomaticsDynamicObjectPointPlacementModel : AutomaticsMovePlacementModel
{
    private const float Beside = 0.3f;
    private const float TakeSeconds = 1;

    protected PositionBase? m_Target;
    protected Node? m_TargetParent;

    /// <summary>Seconds left of the take; 0 while walking.</summary>
    protected float m_Wait;

    /// <summary>The animal stops left of the target, and faces right.</summary>
    protected bool m_Direction;

    private bool TargetLiesWhereItLay => m_Target != null && m_Target.Node.Parent == m_TargetParent;

    /// <summary>Without a target, as after a load, the animal stands until its first step gives the walk up.</summary>
    public override void Construct()
    {
        base.Construct();
        m_Target = GetTarget();
        if (m_Target != null)
        {
            m_TargetParent = m_Target.Node.Parent;
            BuildPath();
        }
    }

    public override Vec3 GetFinalPosition()
    {
        m_Direction = Rng.Range(0, 100) > 50;
        var target = m_Target!.Node;
        // To its foot: beside the middle of a large fruit, the animal would stand in the air.
        var foot = target.Get<ObjectBottom>()?.GetOffset(ObjectBottomType.Ground).Y ?? 0;
        return target.Position + new Vec3(m_Direction ? -Beside : Beside, foot, 0);
    }

    public override void Update()
    {
        if (m_Wait <= 0)
        {
            base.Update();
        }
    }

    public override void FixedUpdate()
    {
        if (m_Wait > 0)
        {
            GoOnTaking();
        }
        else if (!TargetStilExist())
        {
            Interupt();
        }
    }

    public override void EndPointReached()
    {
        if (!TargetStilExist())
        {
            Interupt();
            return;
        }
        m_Path = null;
        this.Face(right: m_Direction);
        TakeTargetStart();
        m_Wait = TakeSeconds;
    }

    public override void InstantFinalization()
    {
        // The decision usually sets off for the same thing again, and ending that walk too would never stop.
        if (TargetStilExist() && Interupt() is { } next and not AutomaticsDynamicObjectPointPlacementModel)
        {
            next.InstantFinalization();
        }
    }

    public virtual PositionBase? GetTarget() => null;

    public virtual void TakeTargetStart() { }

    public virtual void TakeTargetEnd() { }

    /// <summary>How many seconds before the end of the take the target changes hands.</summary>
    public virtual float TakeTargetInterval() => 0.5f;

    public virtual bool TargetStilExist() => TargetLiesWhereItLay;

    private void GoOnTaking()
    {
        var before = m_Wait;
        m_Wait -= Clock.PhysicsDelta;
        if (before > TakeTargetInterval() && m_Wait <= TakeTargetInterval() && TargetLiesWhereItLay)
        {
            TakeTargetEnd();
        }
    }
}
