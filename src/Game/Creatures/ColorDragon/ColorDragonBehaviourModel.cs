namespace Marrowvale.Game.Creatures;

/// <summary>The states of a colour dragon, which hovers where it is let go and answers calls.</summary>
public class ColorDragonBehaviourModel : CharacterBehaviourModel
{
    public const string PostDragIdle = "PostDragIdle";
    public const string PostDragFly = "PostDragFly";
    public const string IdleGroundIdle = "IdleGroundIdle";
    public const string IdleGroundFly = "IdleGroundFly";
    public const string AutoFly = "AutoFly";
    public const string DirectHouses = "DirectHouses";
    public const string DirectGates = "DirectGates";
    public const string CatapultCatching = "CatapultCatching";
    public const string CatapultEating = "CatapultEating";

    /// <summary>Off while the child holds its head.</summary>
    [Transient]
    public bool m_AutoMoreActive = true;

    /// <summary>How far it moved in the last frame.</summary>
    [Transient]
    public Vec2 m_Velocity;

    public ColorDragonBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ColorDragonInputPlacementModel));
        Add(PlacementStates.PostDrag, typeof(ColorDragonPostDragPlacementModel2));
        Add(PlacementStates.Snap, typeof(ColorDragonSnapPlacementModel));
        Add(PlacementStates.IdleAfterSnap, typeof(ColorDragonAfterMountOrSnapPlacementModel));
        Add(PostDragIdle, typeof(ColorDragonGravityPlacementModel));
        Add(PostDragFly, typeof(DragonPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(ColorDragonGroundIdlePlacementModel));
        Add(IdleGroundIdle, typeof(ColorDragonGroundIdlePlacementModel));
        Add(IdleGroundFly, typeof(ColorDragonFlyIdlePlacementModel));
        Add(PlacementStates.IdleClouds, typeof(ColorDragonIdleSandPlacementModel));
        Add(AutoFly, typeof(ColorDragonCenterAutoFlyPlacementModel));
        Add(DirectHouses, typeof(ColorDragonCenterAutoFlyPlacementModel));
        Add(DirectGates, typeof(ColorDragonCenterAutoFlyPlacementModel));
        Add(CatapultCatching, typeof(ColorDragonObjectCatchPlacementModel));
        Add(CatapultEating, typeof(ColorDragonFoodCatchPlacementModel));
        Add(Stand, typeof(ColorDragonGravityPlacementModel));
    }

    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        var model = base.CreatePlacementModel(type, session, parameters);
        if (
            model is ColorDragonCenterAutoFlyPlacementModel
            && World.Instance.GetWorld() is { } world
            && !world.Contains("Viki", StringComparison.Ordinal)
        )
        {
            Log.Error("HIDDEN. wrong model type " + world);
        }

        return model;
    }

    public bool IsMoreActiveOnAuto() => m_AutoMoreActive;

    public void SetMoreActiveOnAuto(bool active) => m_AutoMoreActive = active;

    public Vec2 GetVelocity() => m_Velocity;

    public void SetVelocity(Vec2 velocity) => m_Velocity = velocity;
}
