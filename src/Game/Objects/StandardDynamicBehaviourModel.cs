namespace Marrowvale.Game.Objects;

/// <summary>The states of an ordinary thing that the child can drag, drop, put away and hand to someone.</summary>
public class StandardDynamicBehaviourModel : BehaviourModelBase
{
    private static readonly Dictionary<string, Type> StandardStates = new()
    {
        [PlacementStates.InputDown] = typeof(InputObjForGUIDraggingPlacementModel),
        [PlacementStates.PostDrag] = typeof(StandardGravityPlacementModel),
        [PlacementStates.MountSnap] = typeof(StandardMountSnapPlacementModel),
        [PlacementStates.Snap] = typeof(StandardSnapPlacementModel),
        [PlacementStates.SnapJumpIn] = typeof(StandardSnapJumpyInPlacementModel),
        [PlacementStates.UnMountForced] = typeof(StandardForcedUnmountPlacementModel),
        [PlacementStates.ShrinkDestroy] = typeof(StandardMoveShrinkDestroyPlacementModel),
        [PlacementStates.SnowmanShrinkDestroy] = typeof(SnowmanMoveShrinkDestroyPlacementModel),
        [PlacementStates.IdleGround] = typeof(StandardIdlePlacementModel),
        [PlacementStates.IdlePool] = typeof(StandardIdleOceanPlacementModel),
        [PlacementStates.IdleOcean] = typeof(StandardIdleOceanPlacementModel),
        [PlacementStates.IdleClouds] = typeof(StandardIdleCloudsPlacementModel),
        [PlacementStates.IdleAfterSnap] = typeof(PlacementModelBase),
        [PlacementStates.IdleAfterMount] = typeof(PlacementModelBase),
        [PlacementStates.Drop] = typeof(ObjectDropPlacementModel),
        [PlacementStates.Selector] = typeof(CharacterSelectorPlacementModel),
    };

    public StandardDynamicBehaviourModel() => m_Creators = StandardStates;

    public override void Add(string key, Type t, PlacementModelBaseParams? prm = null)
    {
        StopSharing(StandardStates);
        base.Add(key, t, prm);
    }
}
