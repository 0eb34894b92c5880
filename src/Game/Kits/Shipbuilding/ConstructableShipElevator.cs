namespace Marrowvale.Game.Kits;

/// <summary>Takes a ship to another floor when its own buttons ask; it does not follow the island's arrows.</summary>
public class ConstructableShipElevator : ElevatorBase
{
    public ConstructableShipBehaviourModel m_Model = null!;

    public override void Init()
    {
        base.Init();
        RefreshFloor();
    }

    public override void PostLoad() => RefreshFloor();

    public void RefreshFloor() => SafeRun(RefreshButtons);

    public void MoveToFloorOwn(int floor, bool silent)
    {
        if (m_Model.GetCurModelType() is PlacementStates.PostDrag or ConstructableShipBehaviourModel.ChangeFloor)
        {
            m_Model.UnLockForced();
            m_Model.CreatePlacementModel(
                ConstructableShipBehaviourModel.ChangeFloor,
                "",
                new ConstructableShipChangeFloorPlacementParams { Floor = floor, Silent = silent }
            );
        }

        RefreshButtons();
    }

    private void RefreshButtons() => RunChilds<ShipCompositionButtonControl>(buttons => buttons.Refresh());
}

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

/// <summary>The arrows under a flying ship: one for each floor that it could go to from where it is.</summary>
public class ShipCompositionButtonControl : InteractableObject
{
    public const string Mark = "ButtonPosition";

    private const string BodyKey = "Global";

    /// <summary>Forward shows the buttons.</summary>
    public OptiTwoStateAnimation m_Animation = null!;
    public ShipCompositorFloorButton m_Block1Button = null!;
    public ShipCompositorFloorButton m_Block2Button = null!;

    /// <summary>The first button's two looks.</summary>
    public Node m_Up = null!;
    public Node m_Down = null!;

    /// <summary>The second button, which is there only between two floors and goes down.</summary>
    public Node m_Block2 = null!;

    private bool m_Visible;

    public override void OnCreate()
    {
        base.OnCreate();
        SetVisible(false, silent: true);
    }

    public void SetVisible(bool visible, bool silent)
    {
        m_Visible = visible;
        Refresh();
    }

    public void Refresh()
    {
        if (CameraControll.Instance.OrNull()?.Get<CameraFloorer>() is not { } floorer)
        {
            return;
        }

        var floor = floorer.GetFloorByPosition(Node.Position);
        SafeRun(MoveToMark);

        var up = floorer.CanMoveToFloor(floor + 1);
        var down = floor > 0;
        var shown = m_Visible && floorer.m_FloorRects.Count > 1;
        m_Animation.Play(shown, fast: false);
        foreach (var body in m_Animation.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            // A body stays in the grid when its node is hidden.
            body.EnableBy(shown && ((up && down) || !body.Node.IsWithin(m_Block2)), BodyKey);
        }

        var below = down ? floor - 1 : floor;
        m_Block2.SetActive(up && down);
        m_Block2Button.SetFloor(below);
        m_Up.SetActive(up);
        m_Down.SetActive(!up);
        m_Block1Button.SetFloor(up ? floor + 1 : below);
    }

    private void MoveToMark()
    {
        if (GetParentObject() is { } ship && FindInObject(ship.Node, Mark) is { } mark)
        {
            Node.Position = mark.Position.WithZ(Node.Position.Z);
        }
    }
}

/// <summary>An arrow under a ship, which sends it and the camera to another floor.</summary>
public class ShipCompositorFloorButton : PushUpInsideInteractable
{
    public int m_Floor;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    /// <summary>An open station keeps the camera, and a ship may be parked in its view.</summary>
    public override void Do()
    {
        if (Stage.Find<CompositorFakeDialog>() == null)
        {
            this.AtEndOfFrame(SetOff);
        }
    }

    public void SetFloor(int floor) => m_Floor = floor;

    private void SetOff()
    {
        // The ride ends every drag, after which the buttons are set anew.
        var floor = m_Floor;
        CameraControll.Instance.SwitchFloor(floor, position: 0, instant: false);
        GetParentObject()?.RunChilds<ConstructableShipElevator>(ship => ship.MoveToFloorOwn(floor, silent: false));
    }
}
