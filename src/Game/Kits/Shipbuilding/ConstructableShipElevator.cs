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
