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

/// <summary>The states of a thing that hovers where it is let go instead of falling.</summary>
public class StandardLeviathanBehaviourModel : StandardDynamicBehaviourModel
{
    public StandardLeviathanBehaviourModel()
    {
        Add(PlacementStates.PostDrag, typeof(LeviathanPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(StandardIdleLeviathatingPlacementModel));
    }
}

/// <summary>Given on the spot to a touchable part that has no states of its own, to pass it the finger.</summary>
public class StandardPassInputBehaviourModel : BehaviourModelBase
{
    public StandardPassInputBehaviourModel() => Add(PlacementStates.InputDown, typeof(StandardPassInputPlacementModel));

    public override StateMicroSaveData? GetState() => null;
}

/// <summary>The states of a fixed prop that reacts to a finger in place; nothing of them is saved.</summary>
public class StandardStaticBehaviourModel : BehaviourModelBase
{
    private static readonly Dictionary<string, Type> StaticStates = new()
    {
        [PlacementStates.InputDown] = typeof(StandardStaticPlacementModelBase),
    };

    public StandardStaticBehaviourModel() => m_Creators = StaticStates;

    public override void Add(string key, Type t, PlacementModelBaseParams? prm = null)
    {
        StopSharing(StaticStates);
        base.Add(key, t, prm);
    }

    public override StateMicroSaveData? GetState() => null;
}

/// <summary>A fixed prop so large that a finger on it must still be able to scroll the view.</summary>
public class StandardStaticByPassBehaviourModel : StandardStaticBehaviourModel
{
    public StandardStaticByPassBehaviourModel() =>
        Add(PlacementStates.InputDown, typeof(StandardStaticByPassPlacementModel));
}
