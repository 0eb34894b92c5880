using static Marrowvale.Game.Islands.BunnyGarden.VikingsChickenChildBehviourModel;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick on its feet: it runs along its path if it has one, and decides where to go.</summary>
public class VikingsChickenChildAutoPlacementModel : StandardIdlePlacementModel
{
    private const float Speed = 1.7f;
    private const float LeastStepToTurn = 0.01f;
    private const int FramesPerGroundQuery = 5;
    private const int FramesPerRefresh = 10;
    private const float UnknownDepth = float.MinValue;

    protected GroundPathPath? m_Path;
    protected bool m_EndReached;

    /// <summary>Spreads the chicks' periodic work over the frames.</summary>
    protected int m_Hash;
    protected Vec3 m_PrevPosition;
    protected float m_Zet = UnknownDepth;

    protected VikingsChickenChildBehviourModel Chick => (VikingsChickenChildBehviourModel)m_Parent;

    public override void Construct()
    {
        if (this.IsOnCurrentFloor())
        {
            GetTransform().SetParent(FindGround().Parent);
        }

        base.Construct();
        SetProcessing(true);
        m_Hash = GetHashCode();
        m_PrevPosition = GetTransform().Position.XY;
        this.PlayChickClip(AnimalSteps.IdleClip);
    }

    public override void Update()
    {
        if (m_Path is not { } path || !this.IsOnCurrentFloor() || !path.Move(Speed * Clock.Delta))
        {
            return;
        }

        var frame = AdvancedTime.Instance.m_Frame + m_Hash;
        if (m_Zet == UnknownDepth || frame % FramesPerGroundQuery == 0)
        {
            m_Zet = FindGround().Position.Z;
        }

        StepTo(path.GetPosition());
        if (frame % FramesPerRefresh == 0)
        {
            RefreshOwnBodies();
        }

        NoticeEndOfPath();
    }

    public override void FixedUpdate()
    {
        if (!this.IsOnCurrentFloor() || InterruptWithFood(Chick, TakeSeed))
        {
            return;
        }

        if (GroundPath.Instance == null)
        {
            Log.Debug("other island");
        }
        else if (Chick.IsMasterIdleInPerimeter)
        {
            m_Parent.CreatePlacementModel(MasterIdle);
        }
        else if (Chick.IsMasterDraggedInPerimeter)
        {
            m_Parent.CreatePlacementModel(MasterDrag);
        }
        else if (CanGoHome())
        {
            m_Parent.CreatePlacementModel(AnimalStates.Home);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public virtual bool CanGoHome() => true;

    public virtual void EndPointReached() { }

    protected void RunTo(Vec2 goal)
    {
        m_Path = GroundPath.Instance.GetPath(GetTransform().Position.XY, goal);
        m_EndReached = false;
        this.PlayChickClip(AnimalSteps.RunClip);
    }

    protected void NoticeEndOfPath()
    {
        if (m_Path?.IsOnEnd() == true && !m_EndReached)
        {
            m_EndReached = true;
            EndPointReached();
        }
    }

    private GravityManager.GravityFinalPosition FindGround() =>
        StandardGravityPlacementModel.GetFallPositionNoShip(this, m_Parent.Get<DynamicObject>(), leviathan: false);

    private void StepTo(Vec2 point)
    {
        var sideways = point.X - m_PrevPosition.X;
        m_PrevPosition = point;
        if (MathF.Abs(sideways) > LeastStepToTurn)
        {
            m_Parent.Get<FlipObjectDragger>()?.SetFlip(sideways > 0);
        }

        var onGround = new Vec3(point.X, point.Y, m_Zet);
        var atHome = onGround;
        OwnGamePosition = GroundPath.Instance.InsideHomeCorrectionZet(ref atHome) ? atHome : onGround;
    }
}
