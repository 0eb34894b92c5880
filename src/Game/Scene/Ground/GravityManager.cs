namespace Marrowvale.Game.Scene;

/// <summary>Says where a thing that is let go comes to rest: the point, the ground and the parent. It moves nothing.</summary>
public partial class GravityManager : AdvancedBehaviour_Old
{
    private const float FloorMargin = 0.1f;
    private const float CeilingMargin = 0.2f;
    private const float HoverDepth = 4;
    private const float Negligible = 0.01f;

    public static GravityManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public GravityFinalPosition GetGravityFallPosition(PlacementModelBase model, int mask)
    {
        var start = GetStartPosition(model, leviathan: false, ObjectBottomType.Ground, mask);
        var landing = GetInitialLandingPoint(start, mask, leviathan: false);
        if (landing.Collider == null)
        {
            FindGround(model, landing, ObjectBottomType.Ground, mask);
        }
        else if (
            !landing.Collider.Node.Has<GroundSubLayer>()
            && landing.Collider.Get<GravityBetterFallPosition>() is { } rule
        )
        {
            landing = FindBetterFall(model, landing, start, rule, mask);
        }
        MeasureStretch(landing);
        MeasureDepth(landing);

        var bottomType = landing.Collider?.Get<GravityParentRedirect>()?.m_BottomType ?? ObjectBottomType.Body;
        return new()
        {
            Position = CalcFinalPosition(landing, model, bottomType),
            Parent = ParentFor(landing),
            Collider = landing.Collider,
            ColliderPosition = landing.Position2d,
        };
    }

    /// <summary>Where a hovering thing stops: where it is, unless the water under it sends it ashore.</summary>
    public GravityFinalPosition GetLeviathationPosition(PlacementModelBase model, int mask)
    {
        const ObjectBottomType Body = ObjectBottomType.Body;
        var start = GetStartPosition(model, leviathan: true, Body, mask);
        var landing = GetInitialLandingPoint(start, mask, leviathan: true);
        if (landing.Collider == null)
        {
            FindGround(model, landing, Body, mask);
        }
        MeasureDepth(landing);

        var position = start.WithZ(landing.Zet - HoverDepth);
        if (landing.Offshore is { m_MoveLeviathan: true })
        {
            MeasureStretch(landing);
            position = LimitPositionByRect(
                model,
                CalcFinalPosition(landing, model, Body) + Vec3.Back * HoverDepth,
                leviathan: true,
                Body,
                0
            );
        }
        else
        {
            // All of it, or whoever glides would be pushed on by it in each frame.
            position -= (Vec3)OffsetOf(model, Body).XY;
        }
        return new()
        {
            Position = position,
            Parent = ParentFor(landing),
            Collider = landing.Collider,
        };
    }

    /// <summary>The bottom point of the thing if it stood at <paramref name="point"/>, kept inside the floor.</summary>
    public Vec3 LimitPositionByRect(
        PlacementModelBase model,
        Vec3 point,
        bool leviathan,
        ObjectBottomType bottomType,
        float borderAdd
    )
    {
        point += OffsetOf(model, bottomType);

        // What falls on a floor that the camera has left would otherwise be pulled after it.
        if (CameraControll.Instance == null || IsOnAnotherFloor(model, point.XY))
        {
            return point;
        }
        using var bottoms = Scratch<ObjectBottom>.Rent();
        model.m_Parent.Node.Collect(bottoms.Items);
        var bottom = bottoms.Items.LastOrDefault();
        var side = (bottom?.GetWidth(bottomType) / 2 ?? FloorMargin) - borderAdd;
        var height = (leviathan ? bottom?.GetLeviathanHeight() ?? 0 : 0) - borderAdd;
        var floorer = CameraControll.Instance.Floorer;
        point.X = floorer.LimitedXByCurFloor(point.X, side, side);
        point.Y = floorer.LimitedYByCurFloor(point.X, point.Y, FloorMargin, height + CeilingMargin);
        return point;
    }

    /// <summary>The same as a position for the thing's node.</summary>
    public Vec3 LimitPositionByRectObject(
        PlacementModelBase model,
        Vec3 point,
        bool leviathan,
        ObjectBottomType bottomType,
        float borderAdd
    ) => LimitPositionByRect(model, point, leviathan, bottomType, borderAdd) - OffsetOf(model, bottomType);

    /// <summary>The node's position when its bottom stands on the landing point, shifted to fit on the stretch.</summary>
    public Vec3 CalcFinalPosition(GravityResult result, PlacementModelBase model, ObjectBottomType bottomType)
    {
        var position = result.Position2d;
        foreach (var bottom in BottomsOf(model))
        {
            var half = bottom.GetWidth(bottomType) / 2;
            position.X =
                2 * half > result.Right - result.Left
                    ? (result.Left + result.Right) / 2
                    : Maths.Clamp(position.X, result.Left + half, result.Right - half);
            position -= bottom.GetOffset(bottomType).XY;
        }
        return position.WithZ(result.Zet);
    }

    /// <summary>The depth of the ground at the landing point: a tilted ground is deeper further up.</summary>
    public static void CalcZet(GravityResult result)
    {
        var ground = result.Collider!.Node;
        var ray = new Ray(result.Position2d.WithZ(-100), Vec3.Forward);
        ray.HitsPlane(ground.Position, ground.Forward, out var distance);
        result.Zet = ray.PointAt(distance).Z;
    }

    private static bool IsOnAnotherFloor(PlacementModelBase model, Vec2 point)
    {
        var floorer = CameraControll.Instance.Floorer;
        var floors = FloorsManager.Instance.OrNull()?.GetFloorTransforms() ?? [];
        var floor = Array.FindIndex(floors, model.GetTransform().IsWithin);
        return (floor >= 0 && floor != floorer.GetCurrentFloor()) || floorer.IsOnFloorBeingLeft(point);
    }

    private static ObjectBottom[] BottomsOf(PlacementModelBase model) => model.m_Parent.GetAll<ObjectBottom>();

    private static Vec3 OffsetOf(PlacementModelBase model, ObjectBottomType type)
    {
        // Small fliers ask on every step, so this allocates nothing.
        using var bottoms = Scratch<ObjectBottom>.Rent();
        model.m_Parent.Node.Collect(bottoms.Items);
        var offset = Vec3.Zero;
        foreach (var bottom in bottoms.Items)
        {
            offset += bottom.GetOffset(type);
        }
        return offset;
    }

    // Where there is no ground at all, the thing stays at the front of the floor and can still be picked up.
    private static void MeasureDepth(GravityResult landing)
    {
        if (landing.Collider != null)
        {
            CalcZet(landing);
        }
    }

    private static Node ParentFor(GravityResult landing) =>
        landing.Collider?.Get<GravityParentRedirect>()?.m_RedirectTransform
        ?? DestinationManager.Instance.m_FloorDynamicObjects[
            CameraControll.Instance.Floorer.GetFloorByPosition(landing.Position2d)
        ];

    /// <summary>On a slope, sinking in a little looks better than being pushed sideways.</summary>
    private GravityResult FindBetterFall(
        PlacementModelBase model,
        GravityResult first,
        Vec3 start,
        GravityBetterFallPosition rule,
        int mask
    )
    {
        var best = first;
        var leastShift = ShiftAt(first);
        var hasFallen = MathF.Abs(start.Y - first.Position2d.Y) > Negligible;
        for (var i = 1; hasFallen && i < rule.Count && leastShift > Negligible; i++)
        {
            var lower = LimitPositionByRect(
                model,
                first.Position2d + Vec2.Down * (rule.Step * i),
                leviathan: false,
                ObjectBottomType.Ground,
                0
            );
            var landing = GetInitialLandingPoint(lower, mask, leviathan: false);
            if (landing.Collider == null || (rule.UseOnlyThisCollider && landing.Collider != first.Collider))
            {
                break;
            }
            if (ShiftAt(landing) is var shift && shift < leastShift)
            {
                best = landing;
                leastShift = shift;
            }
        }
        return best;

        float ShiftAt(GravityResult landing)
        {
            CalcLeftRight(landing);
            return MathF.Abs(CalcFinalPosition(landing, model, ObjectBottomType.Ground).X - first.Position2d.X);
        }
    }

    /// <summary>A landing as far as it has been worked out.</summary>
    public sealed class GravityResult
    {
        public Vec2 Position2d;

        /// <summary>The ends of the stretch of ground at the landing height.</summary>
        public float Left = -Unbounded;
        public float Right = Unbounded;
        public float Zet;
        public Collider? Collider;

        /// <summary>The zone that was asked for the way ashore, if one was.</summary>
        public GravityOffshore? Offshore;
    }

    /// <summary>Where a thing's node is to go, and under what.</summary>
    public sealed class GravityFinalPosition
    {
        public Vec3 Position;
        public Node Parent = null!;
        public Collider? Collider;
        public Vec2 ColliderPosition;
    }
}
