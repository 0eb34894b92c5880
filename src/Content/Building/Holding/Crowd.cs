namespace Marrowvale.Content.Building;

/// <summary>
/// Who and what stands about. A thing that would come to rest right behind another, or right in front of it, lands a little
/// further on, or a child would think that one of them is gone. Nor may it cover a face, be it a mushroom's or an oven's.
/// </summary>
internal static class Crowd
{
    private const float MostOfFace = 0.1f;
    private const float MostOfToy = 0.5f;

    /// <summary>A hat that lies before somebody's legs looks like a skirt.</summary>
    private const float MostOfLegs = 0.15f;

    /// <summary>Of what has just come out of a bowl, so much may be before it. A whole sweet would look painted on.</summary>
    private const float MostBeforeSource = 0.35f;

    /// <summary>Hair and ears reach that much further than the eyes.</summary>
    private const float HeadWidth = 1.45f;

    private const float SameGround = 0.3f;
    private const int MostAsked = 60;

    /// <summary>Only to show a face is anything carried further off from under the finger.</summary>
    private const float Stride = 1.7f;

    /// <summary>Who stands side by side may be drawn in either order.</summary>
    private const float SameDepth = 0.005f;

    private static readonly Vec3[] Steps =
    [
        .. from aside in Enumerable.Range(-24, 49)
        from ahead in Enumerable.Range(0, 5)
        let step = new Vec3(aside * 0.15f, ahead * -0.3f, ahead * -0.3f * Depths.GroundSlope)
        where step != Vec3.Zero
        orderby step.XY.Length
        select step,
    ];

    private static readonly string[] Lying =
    [
        PlacementStates.IdleGround,
        PlacementStates.IdlePool,
        PlacementStates.IdleOcean,
        PlacementStates.IdleClouds,
        PlacementStates.IdleAfterSnap,
    ];

    /// <summary>On their way, or worn and held as a part of somebody.</summary>
    private static readonly string[] NotThere =
    [
        PlacementStates.InputDown,
        PlacementStates.PostDrag,
        PlacementStates.MountSnap,
        PlacementStates.IdleAfterMount,
        PlacementStates.Selector,
        PlacementStates.ShrinkDestroy,
    ];

    /// <summary>Where a thing comes down from a place, or the nearest spot to there from which it sees everybody.</summary>
    public static Vec3 PlaceBelow(Node thing, StandardDynamicPlacementModel fall, Vec3 place) =>
        PlaceNear(thing, fall, LandingBelow(thing, fall, place).Position);

    /// <summary>The nearest place to a landing from which a thing sees everybody, or the landing itself.</summary>
    public static Vec3 PlaceNear(Node thing, StandardDynamicPlacementModel fall, Vec3 landing)
    {
        // What has just come out of a pile is still growing.
        var scale = thing.LocalScale;
        thing.LocalScale = new(MathF.CopySign(1, scale.X), 1, 1);
        var (outline, face) = (LyingOutlineOf(thing) ?? OutlineOf(thing), Faces.Of(thing));
        thing.LocalScale = scale;
        var itself = new Sight(0, outline, face ?? outline, face is null ? MostOfToy : MostOfFace);
        var others = Others(thing);
        if (SourceOf(thing) is { } source)
        {
            var pile = Faces.DrawnArea(source);
            others.Add(new(DepthOf(source), default, pile, MostBeforeSource * AreaOf(outline) / AreaOf(pile)));
        }
        if (IsClear(landing))
        {
            return landing;
        }

        // Nobody is moved out of the mud, nor a thing off the table.
        var ground = LandingBelow(thing, fall, landing).Collider;
        var (asked, beside) = (0, default(Vec3?));
        // Where a bale or a step has no more room, people and animals stand before it.
        var mayLeave = face is not null && ground?.Node.Has<GroundSubLayer>() != true;
        var hidesFace = !IsClear(landing, facesOnly: true);
        foreach (var step in Steps)
        {
            if (step.XY.Length > Stride && (!hidesFace || (mayLeave && beside is not null)))
            {
                break;
            }
            var wanted = landing + step;
            if (!IsClear(wanted))
            {
                continue;
            }
            // Asking for the ground takes most of the time.
            if (++asked > MostAsked)
            {
                break;
            }
            var found = LandingBelow(thing, fall, wanted);
            var place = found.Position;
            if (
                Vec2.Distance(place.XY, wanted.XY) < SameGround
                && place.Z < landing.Z + SameGround
                && CameraControll.Instance.IsInScreen(place, 0)
                && IsClear(place)
            )
            {
                if (found.Collider == ground)
                {
                    return place;
                }
                beside ??= place;
            }
        }

        return (mayLeave ? beside : null) ?? landing;

        bool IsClear(Vec3 place, bool facesOnly = false)
        {
            var here = itself.Moved((place - thing.Position).XY);
            foreach (var other in facesOnly ? others.FindAll(other => other.Most == MostOfFace) : others)
            {
                if (
                    (other.Depth > place.Z - SameDepth && other.IsHiddenBy(here))
                    || (other.Depth < place.Z + SameDepth && here.IsHiddenBy(other))
                )
                {
                    return false;
                }
            }
            return true;
        }
    }

    private static GravityManager.GravityFinalPosition LandingBelow(
        Node thing,
        StandardDynamicPlacementModel fall,
        Vec3 place
    )
    {
        var held = thing.Position;
        thing.Position = place;
        var found = StandardGravityPlacementModel.GetFallPosition(fall, thing.Get<DynamicObject>(), leviathan: false);
        thing.Position = held;
        return found;
    }

    private static List<Sight> Others(Node thing)
    {
        var sights = new List<Sight>();
        var root = DestinationManager.Instance.m_GameWorldRoot;
        var faces = new List<(Node Part, Rect Area)>();
        Faces.Collect(root, faces);
        foreach (var (part, area) in faces)
        {
            if (!part.IsWithin(thing) && CameraControll.Instance.IsInScreen(part.Position, 0))
            {
                sights.Add(new(DepthOf(part), default, area, MostOfFace));
            }
        }
        foreach (var row in root.GetAllBelow<FrontRow>())
        {
            var other = row.Node;
            var state = other.Get<BehaviourModelBase>()?.GetCurModelType() ?? "";
            if (
                !other.IsWithin(thing)
                && !thing.IsWithin(other)
                && other.Get<ObjectToGUIBase>() is not { m_InGui: true }
                && (IsPerson(other) || !NotThere.Contains(state))
                && CameraControll.Instance.IsInScreen(other.Position, 0)
            )
            {
                var outline = OutlineOf(other);
                // What is put away, as in a cupboard, may be hidden whole, but for its face.
                var most = Lying[..^1].Contains(state) && !IsPerson(other) ? MostOfToy : 1;
                sights.Add(new(DepthOf(other), outline, outline, most));
                if (IsPerson(other) && thing.Has<HatMount>())
                {
                    var legs = new Rect(outline.X, outline.Y, outline.Width, outline.Height / 2);
                    sights.Add(new(DepthOf(other), default, legs, MostOfLegs));
                }
            }
        }
        return sights;
    }

    private static Node? SourceOf(Node thing) =>
        Array.Find(DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<Pile>(), pile => pile.Given == thing)?.Node;

    private static float AreaOf(Rect area) => area.Width * area.Height;

    /// <summary>As landings are measured: in water, where a thing ends up being drawn is another matter.</summary>
    private static float DepthOf(Node part) =>
        part.GetAllAbove<DynamicObject>().LastOrDefault() is { } carrier
            ? carrier.Get<PositionBase>()?.GetGamePosition().Z ?? carrier.Node.Position.Z
            : part.GetAllAbove<PositionBase>().LastOrDefault()?.GetGamePosition().Z ?? part.Position.Z;

    private static bool IsPerson(Node thing) => thing.Tag == Figure.Tag;

    /// <summary>Of what the finger holds upright, but lies down on landing.</summary>
    private static Rect? LyingOutlineOf(Node thing) =>
        thing.Get<ObjectBottom>() is { } bottom && bottom.m_LyingDown != Vec2.Zero
            ? new(
                thing.Position.X + bottom.m_Center.X - bottom.m_Width / 2,
                thing.Position.Y + bottom.m_Center.Y,
                bottom.m_Width,
                bottom.m_DrawnHeight
            )
            : null;

    private static Rect OutlineOf(Node thing)
    {
        if (!IsPerson(thing))
        {
            return Faces.DrawnArea(thing);
        }
        var bottom = thing.Get<ObjectBottom>()!;
        var foot = thing.Position + bottom.GetOffset(ObjectBottomType.Ground);
        var width = Math.Max(bottom.GetWidth(ObjectBottomType.Body), HeadWidth * (Faces.Of(thing)?.Width ?? 0));
        // Some have grown into a hat.
        var top = Faces.HeadOf(thing) is { } head ? Faces.DrawnArea(head).Top : foot.Y;
        return new(foot.X - width / 2, foot.Y, width, Math.Max(bottom.GetLeviathanHeight(), top - foot.Y));
    }

    /// <param name="Depth">How far back it stands.</param>
    /// <param name="Outline">What it hides of others.</param>
    /// <param name="Part">What has to be seen of it: its face, or a whole toy.</param>
    /// <param name="Most">The share of that which may be hidden.</param>
    private readonly record struct Sight(float Depth, Rect Outline, Rect Part, float Most)
    {
        public bool IsHiddenBy(in Sight other)
        {
            var hidden = Part.Intersection(other.Outline);
            return !hidden.IsEmpty && AreaOf(hidden) > Most * AreaOf(Part);
        }

        public Sight Moved(Vec2 by) =>
            this with
            {
                Outline = new(Outline.X + by.X, Outline.Y + by.Y, Outline.Width, Outline.Height),
                Part = new(Part.X + by.X, Part.Y + by.Y, Part.Width, Part.Height),
            };
    }
}
