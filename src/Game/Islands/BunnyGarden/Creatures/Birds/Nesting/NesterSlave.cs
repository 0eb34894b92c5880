namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bird's side of its tie to a nest box.</summary>
public class NesterSlave : NesterRouting
{
    private static readonly string[] BoxNames = [.. Enumerable.Range(1, 10).Select(number => $"NestingBox{number}")];

    public NesterMaster? GetMaster()
    {
        foreach (var name in BoxNames)
        {
            if (GetRoutedObject(name) is { } found)
            {
                return found.Get<NesterMaster>() is { } box && box.HasBird() ? box : null;
            }
        }
        return null;
    }

    /// <summary>The box that the bird sits in has been touched.</summary>
    public void OnDrag()
    {
        // One that is still sliding in cannot leave, and must keep its seat.
        if (Get<BehaviourModelBase>() is { } bird && bird.GetLockSession() == "")
        {
            this.LeaveHolder();
            bird.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }
}
