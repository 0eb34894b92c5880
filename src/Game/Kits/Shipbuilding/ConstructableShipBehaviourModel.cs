namespace Marrowvale.Game.Kits;

/// <summary>The states of a built ship, which never falls: it is dragged, hovers, changes floor or is parked.</summary>
public class ConstructableShipBehaviourModel : StandardDynamicBehaviourModel
{
    public const string ChangeFloor = "ChangeFloor";

    private int m_ZetIndex;

    /// <summary>The velocity that one state hands to the next, in units per 1/30 s.</summary>
    private Vec2 m_Inertion;

    public ConstructableShipBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(ConstructableShipDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(ConstructableShipIdlePlacementModel));
        Add(ChangeFloor, typeof(ConstructableShipChangeFloorPlacementModel));
    }

    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        var flies = type is PlacementStates.InputDown or PlacementStates.PostDrag or ChangeFloor;
        SafeRun(() => RunChilds<ConstructableShipAudio>(engine => engine.EnableAudio(flies)));
        return base.CreatePlacementModel(type, session, parameters);
    }

    /// <summary>The pull of the nearest floor's zone.</summary>
    public Vec2 GetLimiterDirection() =>
        CameraControll.Instance.OrNull()?.Get<CameraFloorer>() is { } floorer
            ? GetNearestLimiterDirection(floorer.GetFloorByPosition(Node.Position), 1)
            : Vec2.Zero;

    /// <summary>The pull towards the core of a floor's zone; none within a share of the zone's radius.</summary>
    public Vec2 GetNearestLimiterDirection(int floor, float radiusFactor)
    {
        if (ConstructableShipRoot.Instance.OrNull()?.GetLimiter(floor) is not { } zone)
        {
            return Vec2.Zero;
        }

        var place = Node.Position.XY;
        var core = Segments.PointDistanceToSegment(zone.GetA().Position.XY, zone.GetB().Position.XY, place);
        return (core.Position - place) * MathF.Max(core.Distance - zone.GetRadius() * radiusFactor, 0);
    }

    public void SetZetIndex(int index)
    {
        m_ZetIndex = index;
        (GetCurModel() as ConstructableShipIdlePlacementModel)?.SetZetIndex(index);
    }

    public int GetZetIndex() => m_ZetIndex;

    public void SetInertion(Vec2 inertion) => m_Inertion = inertion;

    public Vec2 GetInertion() => m_Inertion;

    public void ShowButtons(bool visible) =>
        RunChilds<ShipCompositionButtonControl>(buttons => buttons.SetVisible(visible, silent: false));
}
