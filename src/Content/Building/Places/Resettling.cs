namespace Marrowvale.Content.Building;

/// <summary>
/// Lets things fall that an older build left where the ground has been cut away since, out of sight behind what stands
/// there, and keeps in front who stood in front on the ship.
/// </summary>
internal sealed class Resettling : InteractableObject
{
    /// <summary>More than the unevenness of what things lie on.</summary>
    private const float Drop = 0.1f;

    /// <summary>In degrees.</summary>
    private const float SameTurn = 1;

    public static void AddTo(Island island) => new Node(nameof(Resettling), island.Managers).Add<Resettling>();

    public override void PostLoad()
    {
        LineUpCargo();

        // A thing on a lift or a ship may be loaded before that is back in its place.
        foreach (var floor in DestinationManager.Instance.m_FloorDynamicObjects)
        {
            foreach (var thing in floor.GetAllBelow<DynamicObject>().Where(thing => LiesOn(floor, thing.Node)))
            {
                var behaviour = thing.Get<BehaviourModelBase>();
                if (
                    behaviour?.GetCurModelType() == PlacementStates.IdleGround
                    && Hangs(thing, behaviour.GetCurModel()!)
                )
                {
                    behaviour.CreatePlacementModel(PlacementStates.PostDrag);
                }
            }
        }
    }

    /// <summary>
    /// Things on deck have one depth, at which the latest arrival is in front, and a load brings them last first.
    /// </summary>
    private static void LineUpCargo()
    {
        var deck = DestinationManager.Instance.m_Ship.OrNull()?.Find("Things");
        foreach (var thing in deck?.ChildrenSnapshot().Reverse() ?? [])
        {
            thing.MakeLastSibling();
            if (thing.Get<BehaviourModelBase>()?.GetCurModel() is StandardIdlePlacementModel resting)
            {
                resting.MoveToLocalPosition();
                resting.RegisterToOrdering();
            }
        }
    }

    private static bool LiesOn(Node floor, Node thing) => thing.Parent == floor || thing.Parent?.Parent == floor;

    private static bool Hangs(DynamicObject thing, PlacementModelBase model)
    {
        var mask = thing.GetMask();
        var foot = GravityManager.Instance.GetStartPosition(model, leviathan: false, ObjectBottomType.Ground, mask);
        if (
            thing.Get<GroundSubLayerComponent>() is { m_Transform: not null } pose
            && MathF.Abs(Maths.DeltaAngle(thing.Node.LocalAngles.Z, pose.GetRotation().Z)) < SameTurn
        )
        {
            // A pail that stands on its head in the sand has its foot in the air.
            foot -= pose.GetPositionDisplacement();
        }
        var ground = GravityManager.Instance.GetInitialLandingPoint(foot, mask, leviathan: false);
        return ground.Position2d.Y < foot.Y - Drop;
    }
}
