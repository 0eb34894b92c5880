namespace Marrowvale.Game.Runtime;

/// <summary>The platforms that follow the camera from floor to floor.</summary>
public class ElevatorsRegistrator : RegisterManagerModuleBase<ElevatorBase>
{
    public void MoveToFloor(int floor, bool silent)
    {
        foreach (var elevator in GetObjectsArrayCopy())
        {
            elevator.MoveToFloor(floor, silent);
        }
    }
}
