namespace Marrowvale.Game.Kits;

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
