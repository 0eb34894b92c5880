namespace Marrowvale.Game.Kits;

/// <summary>The floor that a ship is sent to.</summary>
public class ConstructableShipChangeFloorPlacementParams : PlacementModelBaseParams
{
    public int Floor;
    public bool Silent;
}

/// <summary>A built ship on its way to another floor's zone, in a hurry while the camera is far ahead.</summary>
public class ConstructableShipChangeFloorPlacementModel : ConstructableShipIdlePlacementModel
{
    private const float UpperFloorRadius = 0.8f;
    private const float ArrivedPull = 0.05f;
    private const float StrongestPull = 10;
    private const float Thrust = 0.006f;
    private const float Friction = 0.825f;
    private const float HurriesBeyond = 8;
    private const float HurryPerUnit = 0.5f;
    private const float MostHurry = 5;
    private const int StepsPerButtonRefresh = 5;

    /// <summary>A save does not hold the floor, so a loaded ship makes for the one that the child is on.</summary>
    private int Floor =>
        (
            (ConstructableShipChangeFloorPlacementParams)(
                m_Parameters ??= new ConstructableShipChangeFloorPlacementParams
                {
                    Floor = CameraControll.Instance.Floorer.GetCurrentFloor(),
                }
            )
        ).Floor;

    /// <summary>The share of the zone's radius at which the ship has arrived.</summary>
    public float GetRadius() => Floor == 0 ? 0 : UpperFloorRadius;

    public override void FixedUpdate()
    {
        var pull = Ship.GetNearestLimiterDirection(Floor, GetRadius());
        if (pull.Length > ArrivedPull)
        {
            FlyOn(pull);
        }
        else
        {
            RefreshOwnBodies();
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
        }

        m_Inertion *= Friction;
    }

    private void FlyOn(Vec2 pull)
    {
        var behind = Vec2.Distance(CameraControll.Instance.GetCamera().Node.Position.XY, GetTransform().Position.XY);
        var hurry = 1 + Maths.Clamp((behind - HurriesBeyond) * HurryPerUnit, 0, MostHurry);
        m_Inertion += pull.LimitedTo(StrongestPull) * (hurry * Thrust);

        // The last stretch is slow, and a ship that is in sight must take a finger.
        KeepBodiesUp();
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerButtonRefresh == 0)
        {
            RunChilds<ShipCompositionButtonControl>(static buttons => buttons.Refresh());
        }
    }
}
