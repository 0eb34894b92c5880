namespace Marrowvale.Content.Building;

/// <summary>
/// Who and what stands about. A thing that would come to rest right behind another, or right in front of it, lands a little
/// further on, or a child would think that one of them is gone.
/// </summary>
internal static class Crowd
{
    private const float MostOfFace = 0.3f;
    private const float MostOfToy = 0.5f;

    // Shares of a person's height.
    private const float Chin = 0.54f;
    private const float Brow = 0.88f;

    private const float Near = 0.5f;
    private const float SameGround = 0.3f;

    private static readonly Vec3[] Steps =
    [
        .. from aside in Enumerable.Range(-12, 25)
        from ahead in Enumerable.Range(0, 5)
        let step = new Vec3(aside * 0.13f, ahead * -0.3f)
        where step != Vec3.Zero
        orderby step.Length
        select step,
    ];

    private static readonly string[] Lying =
    [
        PlacementStates.IdleGround,
        PlacementStates.IdlePool,
        PlacementStates.IdleOcean,
        PlacementStates.IdleClouds,
    ];

    /// <summary>The nearest place to a landing from which a thing sees everybody, or the landing itself.</summary>
    public static Vec3 PlaceNear(Node thing, StandardGravityPlacementModel fall, Vec3 landing)
    {
        var outline = OutlineOf(thing);
        var others = Others(thing);
        if (IsClear(landing))
        {
            return landing;
        }

        foreach (var step in Steps.TakeWhile(step => step.Length < Math.Max(Near, outline.Width)))
        {
            var place = LandingBelow(landing + step);
            if (
                Vec2.Distance(place.XY, (landing + step).XY) < SameGround
                // Not on the ground behind the table that it would have landed on.
                && place.Z < landing.Z + Near
                && CameraControll.Instance.IsInScreen(place, 0)
                && IsClear(place)
            )
            {
                return place;
            }
        }

        return landing;

        bool IsClear(Vec3 place)
        {
            var here = Moved(outline, (place - thing.Position).XY);
            var seen = Moved(SeenOf(thing), (place - thing.Position).XY);
            return others.TrueForAll(other =>
                other.Depth > place.Z
                    ? ShareCovered(other.Seen, here) <= other.Most
                    : ShareCovered(seen, other.Outline) <= MostOf(thing)
            );
        }

        Vec3 LandingBelow(Vec3 place)
        {
            var held = thing.Position;
            thing.Position = place;
            var found = StandardGravityPlacementModel.GetFallPosition(
                fall,
                thing.Get<DynamicObject>(),
                leviathan: false
            );
            thing.Position = held;
            return found.Position;
        }
    }

    private static List<(float Depth, Rect Outline, Rect Seen, float Most)> Others(Node thing) =>
        [
            .. DestinationManager
                .Instance.m_GameWorldRoot.GetAllBelow<FrontRow>()
                .Select(other => other.Node)
                .Where(other => !other.IsWithin(thing) && !thing.IsWithin(other))
                .Where(other => other.Get<ObjectToGUIBase>() is not { m_InGui: true })
                .Where(other => IsPerson(other) || StateOf(other) == PlacementStates.IdleAfterSnap || LiesAbout(other))
                .Select(other => (DepthOf(other), OutlineOf(other), SeenOf(other), MostOf(other))),
        ];

    /// <summary>As landings are measured: in water, where a thing ends up being drawn is another matter.</summary>
    private static float DepthOf(Node thing) =>
        (thing.GetAllAbove<DynamicObject>().LastOrDefault()?.Node ?? thing).Get<PositionBase>()?.GetGamePosition().Z
        ?? thing.Position.Z;

    private static string StateOf(Node thing) => thing.Get<BehaviourModelBase>()?.GetCurModelType() ?? "";

    private static bool LiesAbout(Node thing) => Lying.Contains(StateOf(thing));

    private static bool IsPerson(Node thing) => thing.Tag == Figure.Tag;

    /// <summary>The share that may be hidden. What is put away, as in a cupboard, may be hidden whole.</summary>
    private static float MostOf(Node thing) =>
        IsPerson(thing) ? MostOfFace
        : StateOf(thing) == PlacementStates.IdleAfterSnap ? 1
        : MostOfToy;

    /// <summary>What has to be seen of it: a person's face, or most of a toy.</summary>
    private static Rect SeenOf(Node thing)
    {
        var whole = OutlineOf(thing);
        return IsPerson(thing)
            ? new(whole.X, whole.Y + Chin * whole.Height, whole.Width, (Brow - Chin) * whole.Height)
            : whole;
    }

    private static Rect OutlineOf(Node thing)
    {
        var bottom = thing.Get<ObjectBottom>()!;
        var foot = thing.Position + bottom.GetOffset(ObjectBottomType.Ground);
        var width = IsPerson(thing) ? bottom.GetWidth(ObjectBottomType.Body) : bottom.m_Width / Toy.FootShare;
        return new(foot.X - width / 2, foot.Y, width, bottom.GetLeviathanHeight());
    }

    private static Rect Moved(Rect area, Vec2 by) => new(area.X + by.X, area.Y + by.Y, area.Width, area.Height);

    private static float ShareCovered(Rect area, Rect by)
    {
        var hidden = area.Intersection(by);
        return hidden.IsEmpty ? 0 : hidden.Width * hidden.Height / (area.Width * area.Height);
    }
}
