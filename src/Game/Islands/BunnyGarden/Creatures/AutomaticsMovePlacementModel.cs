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
