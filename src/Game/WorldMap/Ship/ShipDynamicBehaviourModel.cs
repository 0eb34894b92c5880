namespace Marrowvale.Game.WorldMap;

/// <summary>The ship's states: pulled, sailing in, sailing out, or none at all while it lies at its mooring.</summary>
public class ShipDynamicBehaviourModel : StandardStaticBehaviourModel
{
    public const string SailIn = "SailIn";
    public const string SailOut = "SailOut";

    /// <summary>Whether the open sea is to the right.</summary>
    public bool m_RightDirection;

    /// <summary>How far the ship must go to be out of sight.</summary>
    public float m_OutDistance;

    private float m_Inertion;
    private Vec3 m_InitialLocalPosition;

    public ShipDynamicBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ShipDragPlacementModel));
        Add(SailOut, typeof(ShipSailOutPlacementModel));
        Add(SailIn, typeof(ShipSailInPlacementModel));
    }

    public float Seaward => m_RightDirection ? 1 : -1;

    public Vec3 OutPosition => m_InitialLocalPosition + Vec3.Right * (Seaward * m_OutDistance);

    public override void Init()
    {
        base.Init();
        m_InitialLocalPosition = Node.LocalPosition;
    }

    /// <summary>The mooring.</summary>
    public Vec3 GetInitialLocalPosition() => m_InitialLocalPosition;

    /// <summary>The last step, with which the next state sets off.</summary>
    public float GetInertion() => m_Inertion;

    public void SetInertion(float i) => m_Inertion = i;

    public bool IsRightDirection() => m_RightDirection;

    public float GetOutDistance() => m_OutDistance;

    /// <summary>Switches state, whoever holds the ship.</summary>
    public void Order(string state, PlacementModelBaseParams? parameters = null)
    {
        UnLockForced();
        CreatePlacementModel(state, "", parameters);
    }
}

/// <summary>The ship under a finger: it can be pulled out to sea, and sets off by itself once it is far enough.</summary>
public class ShipDragPlacementModel : StandardStaticdraggingPlacementModel
{
    private const float FastestPull = 15;
    private const float SetsOffBeyond = 1.5f;

    private Vec3 m_PositionTarget;
    private Vec3 m_LocalPosition;
    private Vec3 m_PrevPosition;

    private ShipDynamicBehaviourModel Helm => (ShipDynamicBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        m_PositionTarget = m_LocalPosition = GetTransform().LocalPosition;
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        m_PrevPosition = m_StartDragPosition = worldPos;
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        Helm.SetInertion(mousePosition.X - m_PrevPosition.X);
        var mooring = Helm.GetInitialLocalPosition().X;
        var wanted = m_LocalPosition.X + mousePosition.X - m_StartDragPosition.X;
        m_PrevPosition = mousePosition;
        m_StartDragPosition = mousePosition.XY;

        m_PositionTarget = m_LocalPosition.WithX(
            Helm.IsRightDirection() ? MathF.Max(wanted, mooring) : MathF.Min(wanted, mooring)
        );
        GetTransform().LocalPosition = m_LocalPosition = Vec3.MoveTowards(
            m_LocalPosition,
            m_PositionTarget,
            FastestPull * Clock.Delta
        );

        var sailed = MathF.Abs(mooring - m_LocalPosition.X);
        RunChilds<ShipMoving>(ship => ship.Sailing(sailed > ShipVoyage.MooredWithin));
        if (sailed > SetsOffBeyond)
        {
            RunChilds<ShipMoving>(ship => ship.SailOut());
        }
    }

    public override void InstantFinalization()
    {
        Helm.SetInertion(0);
        Helm.Order(ShipDynamicBehaviourModel.SailIn, new ShipSailInPlacementModelParams());
    }
}

/// <summary>What sailing in and sailing out have in common. Speeds are in units for each sixtieth of a second.</summary>
public abstract class ShipVoyage(string frameKey) : StandardStaticPlacementModelBase
{
    /// <summary>Nearer to the mooring than this, the anchor is down and the sails are furled.</summary>
    public const float MooredWithin = 0.03f;

    protected const float TopSpeed = 0.05f;
    protected const string SailLock = "SailInLock";

    protected float m_Velocity;
    protected Vec3 m_LocalPosition;

    protected ShipDynamicBehaviourModel Helm => (ShipDynamicBehaviourModel)m_Parent;

    protected float WayToMooring => Helm.GetInitialLocalPosition().X - m_LocalPosition.X;

    public override void Construct()
    {
        m_LocalPosition = GetTransform().LocalPosition;
        m_Velocity = Maths.Clamp(Helm.GetInertion(), -TopSpeed, TopSpeed);
        SetProcessing(true);
        FrameManager.Instance.Register(frameKey + this.HashKey());
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        FrameManager.Instance.OrNull()?.Unregister(frameKey + this.HashKey());
    }

    protected void Sail(float step)
    {
        Helm.SetInertion(step);
        m_LocalPosition.X += step;
        GetTransform().LocalPosition = m_LocalPosition;
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    protected void Finalization()
    {
        Helm.SetInertion(0);
        Helm.Order("");
        RunChilds<MovingColliderRefresh>(deck => deck.Refresh());
        RunChilds<PhysicsBody>(body => body.Refresh());
    }
}

/// <summary>The ship gathers speed out to sea, and a moment later the game goes to the map.</summary>
public class ShipSailOutPlacementModel() : ShipVoyage("ship_out_")
{
    private const float Acceleration = 0.05f;

    private bool m_SailingStatus;
    private bool m_TimeCheck = true;
    private float m_Time = 1.7f;

    public override void Construct()
    {
        base.Construct();
        Helm.LockBySession(SailLock);
    }

    public override void Update()
    {
        m_Time -= Clock.Delta;
        if (m_Time <= 0)
        {
            LeaveIsland();
        }

        var distance = MathF.Abs(WayToMooring);
        if (distance > MooredWithin && !m_SailingStatus)
        {
            m_SailingStatus = true;
            RunChilds<ShipMoving>(ship => ship.Sailing(true));
        }
        if (distance < Helm.GetOutDistance())
        {
            var step = m_Velocity * GameLoop.HighestRate * Clock.Delta;
            m_Velocity = Maths.MoveTowards(m_Velocity, Helm.Seaward * TopSpeed, Acceleration * Clock.Delta);
            Sail(step);
        }
        // A ship that is out of sight early waits there, or the child would be left on the island without input.
        else if (!m_TimeCheck)
        {
            RunChilds<ShipMoving>(ship => ship.SelectIsland());
            Finalization();
        }
    }

    public override void InstantFinalization()
    {
        GetTransform().LocalPosition = Helm.OutPosition;
        Finalization();
        LeaveIsland();
    }

    private void LeaveIsland()
    {
        if (m_TimeCheck)
        {
            m_TimeCheck = false;
            (StateManager.Instance.GetState() as GamePlayState)?.OnShip();
        }
    }
}

public class ShipSailInPlacementModelParams : PlacementModelBaseParams
{
    /// <summary>The child has just let go, and may take hold again on the way.</summary>
    public bool FromMouseRelease;
}

/// <summary>The ship glides to its mooring, furls its sails and drops anchor.</summary>
public class ShipSailInPlacementModel() : ShipVoyage("ship_in_")
{
    private const float RestsWithin = 0.02f;
    private const float Acceleration = 0.1f;
    private const float StepFactor = 1.5f;

    private bool m_SailedIn;

    public override void Construct()
    {
        base.Construct();
        if (m_Parameters is not ShipSailInPlacementModelParams { FromMouseRelease: true })
        {
            Helm.LockBySession(SailLock);
        }
        RunChilds<ShipMoving>(ship => ship.Sailing(true));
    }

    public override void Update()
    {
        var distance = MathF.Abs(WayToMooring);
        if (distance < MooredWithin)
        {
            Moor();
        }
        if (distance <= RestsWithin)
        {
            Finalization();
            return;
        }
        var step = MathF.Min(distance, 1) * StepFactor * m_Velocity;
        m_Velocity = Maths.MoveTowards(
            m_Velocity,
            Maths.Clamp(WayToMooring, -TopSpeed, TopSpeed),
            Acceleration * Clock.Delta
        );
        Sail(step);
    }

    public override void InstantFinalization()
    {
        GetTransform().LocalPosition = Helm.GetInitialLocalPosition();
        Moor();
        Finalization();
    }

    private void Moor()
    {
        if (!m_SailedIn)
        {
            m_SailedIn = true;
            RunChilds<ShipMoving>(ship => ship.Sailing(false));
        }
    }
}
