using Marrowvale.Game.Islands.DragonPlayground;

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

/// <summary>The drag of a colour dragon, which turns to suit the holder that it comes near.</summary>
public class ColorDragonInputPlacementModel : InputCharacterDraggingPlacementModel
{
    private ColorDragonSnapZone[] m_Zones = [];

    public override void Construct()
    {
        base.Construct();
        m_Zones = Stage.FindAll<ColorDragonSnapZone>();
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        var dragger = m_Parent.Get<FlipObjectDragger>()!;
        foreach (var zone in m_Zones)
        {
            if (zone.GetHolder().GetDirection().Flip() is { } wanted && wanted != dragger.GetFlip() && IsIn(zone))
            {
                dragger.SetFlip(wanted);
            }
        }
    }

    private bool IsIn(ColorDragonSnapZone zone)
    {
        zone.GetBody().Refresh();
        foreach (var body in PhysicsBroadphase.Instance.GetCollisions(zone.GetBody(), PhysicsBodyType.Click))
        {
            if (body.GetRoot() == GetTransform())
            {
                return true;
            }
        }

        return false;
    }
}

/// <summary>Decides at once whether a released dragon stays in the air or comes down.</summary>
public class ColorDragonPostDragPlacementModel2 : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        var landing = this.FindLanding();
        var flies = this.IsAirborne(landing) || m_Parent.IsDecided<SnapedFlyDecisionType>();
        m_Parent.CreatePlacementModel(
            flies && !m_Parent.IsDecided<StonedDecisionType>()
                ? ColorDragonBehaviourModel.PostDragFly
                : ColorDragonBehaviourModel.PostDragIdle,
            parameters: m_Parameters
        );
        if (!flies && landing.Collider!.Get<RovidavBallSkipTillCollision>() is { } goal)
        {
            Run<FlipObjectDragger>(dragger => dragger.SetFlip(!goal.Right));
        }
    }
}

/// <summary>A dragon sliding into a holder.</summary>
public class ColorDragonSnapPlacementModel : CharacterSnapPlacementModel
{
    public override void Construct()
    {
        ColorDragonLogic.Instance?.RegisterSnapped(m_Parent);
        base.Construct();
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterSnapped(m_Parent);
        base.Destruct();
    }
}

/// <summary>A dragon in its house, its bed or the oil station.</summary>
public class ColorDragonAfterMountOrSnapPlacementModel : CharacterIdleAfterMountOrSnapPlacementModel
{
    public override void Construct()
    {
        ColorDragonLogic.Instance?.RegisterSnapped(m_Parent);
        base.Construct();
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterSnapped(m_Parent);
        base.Destruct();
    }
}

/// <summary>A dragon coming down, which counts as standing already.</summary>
public class ColorDragonGravityPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
    }

    public override void Destruct()
    {
        base.Destruct();
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
    }
}

/// <summary>A dragon standing on the ground.</summary>
public class ColorDragonGroundIdlePlacementModel : CharacterIdleStandingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
        RefreshActionAnimation();
    }

    public override void RefreshActionAnimation()
    {
        if (m_Parent.Decision<DragonCentralBehaviourDecisionType>() is { } central)
        {
            Run<CharacterAnimator>(animator => animator.SetMainAnimation(central.GetAnimationForIdleNoFly()));
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
    }
}

/// <summary>A dragon hovering where it was let go.</summary>
public class ColorDragonFlyIdlePlacementModel : DragonIdleStandingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterAutoFly(m_Parent);
    }

    public override void Destruct()
    {
        base.Destruct();
        ColorDragonLogic.Instance?.UnregisterAutoFly(m_Parent);
    }

    public override void RegisterToOrdering()
    {
        m_LocalPosition = GetTransform().LocalPosition;
        OwnDepth?.RegisterToOrdering(leviathating: true);
    }
}

/// <summary>A dragon resting in a cloud.</summary>
public class ColorDragonIdleSandPlacementModel : CharacterIdleCloudsPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
        base.Destruct();
    }
}

/// <summary>The air around a holder, in which a dragged dragon already turns the way it will sit.</summary>
public class ColorDragonSnapZone : InteractableObject
{
    public DragonLeftRightSnapperHolder m_Holder = null!;
    public PhysicsBody m_Body = null!;

    public PhysicsBody GetBody() => m_Body;

    public DragonLeftRightSnapperHolder GetHolder() => m_Holder;
}

/// <summary>A dragon's fall during which no call finds it.</summary>
public class ColorDragonForcedGravityPlacementModel : StandardGravityPlacementModel;

/// <summary>A fall that a dragon with a rider breaks off at its first step.</summary>
public class ColorDragonPostDragPlacementModel : StandardGravityPlacementModel
{
    public bool m_SwitchToAuto = true;

    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
    }

    public override void FixedUpdate() =>
        m_Parent.CreatePlacementModel(
            m_Parent.IsDecided<SnapedFlyDecisionType>()
                ? ColorDragonBehaviourModel.PostDragFly
                : ColorDragonBehaviourModel.PostDragIdle
        );
}

/// <summary>The step that riders and spells have in common.</summary>
public static class ColorDragonSteps
{
    /// <summary>Has a creature decide anew whether to stand or to fly, unless it is in the tray.</summary>
    public static void ResolvePosture(this Component creature)
    {
        if (creature.Get<BehaviourModelBase>() is not { m_CurModelType: not PlacementStates.Selector } behaviour)
        {
            return;
        }

        // A holder that is not told would keep it asleep, or go on filling it, wherever it went.
        if (creature.Get<Snapper>() is { } snapper && snapper.GetSnapperHolder() is { } holder)
        {
            holder.ForcedRelease(snapper);
        }
        else
        {
            behaviour.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }
}
