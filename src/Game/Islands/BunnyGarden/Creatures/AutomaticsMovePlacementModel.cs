namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An animal walks to a point along the island's ground paths.</summary>
public class AutomaticsMovePlacementModel : StandardIdlePlacementModel
{
    private const float UprightSeconds = 0.3f;
    private const float Border = 0.1f;
    private const float LeastStepToTurn = 0.01f;
    private const int FramesPerRefresh = 6;

    protected float m_MoveSpeed = 1;
    protected GroundPathPath? m_Path;
    protected bool m_EndReached;

    /// <summary>Spreads the animals' periodic work over the frames.</summary>
    protected int m_Hash;
    protected Vec3 m_PrevPosition;
    protected float m_Zet = float.MinValue;

    public override void Construct()
    {
        if (this.IsOnCurrentFloor())
        {
            AttachToGround();
        }
        base.Construct();
        SetProcessing(true);
        m_Hash = GetHashCode();
        FreshTween().LocalRotation(Vec3.Zero, UprightSeconds).LocalScale(Vec3.One, UprightSeconds).Go();
    }

    public override void Update()
    {
        if (m_Path is not { } path || !this.IsOnCurrentFloor() || !path.Move(m_MoveSpeed * Clock.Delta))
        {
            return;
        }

        StepTo(path.GetPosition());
        if ((AdvancedTime.Instance.m_Frame + m_Hash) % FramesPerRefresh == 0)
        {
            RefreshOwnBodies();
        }
        if (path.IsOnEnd() && !m_EndReached)
        {
            m_EndReached = true;
            EndPointReached();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        RefreshOwnBodies();
        SetProcessing(false);
    }

    public virtual Vec3 GetFinalPosition() => Vec3.Zero;

    public virtual void BuildPath()
    {
        var goal = GetFinalPosition();
        m_Path = GroundPath.Instance.GetPath(GetTransform().Position.XY, goal.XY);
        m_PrevPosition = m_Path.GetPosition();
    }

    public virtual void EndPointReached() { }

    public virtual void SetPosition(Vec3 p) => OwnGamePosition = p;

    /// <summary>Gives up the walk, and returns the state taken instead.</summary>
    public virtual PlacementModelBase? Interupt() => null;

    private void StepTo(Vec2 point)
    {
        var sideways = point.X - m_PrevPosition.X;
        m_PrevPosition = point;
        var inside = GravityManager.Instance.LimitPositionByRectObject(
            this,
            point,
            leviathan: false,
            ObjectBottomType.Body,
            Border
        );
        if (MathF.Abs(sideways) > LeastStepToTurn)
        {
            this.Face(right: sideways > 0);
        }
        m_Zet = AttachToGround();
        SetPosition(inside.WithZ(m_Zet));
    }

    /// <returns>The depth of the ground.</returns>
    private float AttachToGround()
    {
        var ground = StandardGravityPlacementModel.GetFallPositionNoShip(
            this,
            m_Parent.Get<DynamicObject>(),
            leviathan: false
        );
        if (GetTransform().Parent != ground.Parent)
        {
            GetTransform().SetParent(ground.Parent);
        }
        return ground.Position.Z;
    }
}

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

/// <summary>An animal walks to its home and then hops in along the home's track.</summary>
public class AutomaticsMoveAndTrackPlacementModel : AutomaticsMovePlacementModel
{
    /// <summary>The track point being approached.</summary>
    protected int m_Index;
    protected float m_TrackSpeed = 1;

    public override void Construct()
    {
        base.Construct();
        BuildPath();
    }

    public override void EndPointReached()
    {
        UnregisterFromOrdering();
        m_Path = null;
        Parentize(0);
    }

    public override void InstantFinalization()
    {
        UnregisterFromOrdering();
        m_Index = GetTrack().Length - 1;
        TrackHops.PutOn(GetTransform(), GetTrack()[m_Index]);
        Finalizing()?.InstantFinalization();
    }

    public virtual void Parentize(int index)
    {
        m_Index = index + 1;
        var node = GetTransform();
        var from = GetTrack()[index];
        var to = GetTrack()[m_Index];
        node.SetParent(from);
        node.LocalPosition = Vec3.Zero;
        node.LocalAngles = Vec3.Zero;
        node.SetParent(to);
        RefreshOwnBodies();

        var seconds = TrackHops.Length(from, to) / m_TrackSpeed;
        FreshTween().LocalPosition(Vec3.Zero, seconds).LocalScale(Vec3.One, seconds).FinishMethod(ParentizeEnd).Go();
    }

    /// <summary>Switches to the state that follows the last hop.</summary>
    public virtual PlacementModelBase? Finalizing() => null;

    public virtual Node[] GetTrack() => [];

    private void ParentizeEnd()
    {
        if (m_Index < GetTrack().Length - 1)
        {
            Parentize(m_Index);
            return;
        }
        Finalizing();
    }
}

/// <summary>Marks ground on which a walking animal keeps busy with idle actions, and so keeps looking for food.</summary>
public class GardenActivityMarker : Component;
