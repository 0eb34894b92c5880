namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of an endless can, which goes on watering in a character's hand.</summary>
public class WaterCanBehaviourModel : StandardDynamicBehaviourModel
{
    public WaterCanBehaviourModel()
    {
        Add(PlacementStates.MountSnap, typeof(WaterCanMountSnapPlacementModel));
        Add(PlacementStates.UnMountForced, typeof(WaterCanForcedUnmountPlacementModel));
    }
}
