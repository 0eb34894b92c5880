namespace Marrowvale.Game.WorldMap;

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
