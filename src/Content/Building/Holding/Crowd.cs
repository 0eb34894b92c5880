using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Building;

/// <summary>
/// Who and what stands about. A thing that would come to rest right behind another, or right in front of it, lands a little
/// further on, or a child would think that one of them is gone. Nor may it cover a face, be it a mushroom's or an oven's,
/// or lie under a round button. Where there is no room, it goes where it hides least.
/// </summary>
internal static partial class Crowd
{
    private const float MostOfFace = 0.1f;
    private const float MostOfToy = 0.5f;

    /// <summary>Who shows nothing but a head seems to carry it on somebody else's.</summary>
    private const float MostOfPerson = 0.35f;
    private const float ForBody = 1.9f;

    /// <summary>Of what has its place, such as a chest or a cup on its shelf, a good third is enough to find it again.</summary>
    private const float MostOfProp = 0.6f;

    /// <summary>A hat that lies before somebody's legs looks like a skirt, and so does what they have just put down.</summary>
    private const float MostOfLegs = 0.2f;

    /// <summary>One folded outfit on each foot would hide the shoes of the next.</summary>
    private const float MostOfShoes = 0.08f;

    /// <summary>Of what somebody holds up, whose other hand may be in the open.</summary>
    private const float MostInHand = 0.3f;

    /// <summary>Of what floats, waves hide the lower half already.</summary>
    private const float MostAfloat = 0.3f;

    /// <summary>Of what has just come out of a bowl, so much may be before it. A whole sweet would look painted on.</summary>
    private const float MostBeforeSource = 0.35f;

    // How far a thing goes from under the finger, at most, so as to show another or itself.
    private const float ForFace = 5;
    private const float ForCheek = 1;
    private const float ForToy = 1.7f;

    /// <summary>From there on each step counts double: a child wonders where a thing has gone.</summary>
    private const float OutOfReach = 2.5f;

    /// <summary>Wings, tails and raised arms keep moving.</summary>
    private const float Restless = 0.15f;

    /// <summary>A cloud moves about the place that it was let go at.</summary>
    private const float Drift = 0.2f;

    /// <summary>Who is held swings, so their hair is a little further out once they stand.</summary>
    private const float Swing = 0.07f;

    private const float RoundCorner = 0.2f;

    /// <summary>Before stone, a tool is held further than that from where it will lie.</summary>
    private const float Raised = 0.1f;

    /// <summary>What would be lost from sight as a whole.</summary>
    private const float Lost = 0.85f;
    private const float ForLost = 2.3f;

    /// <summary>A step is the shorter to somebody large, up to so many times.</summary>
    private const float WidthOfPerson = 1.3f;
    private const float HeightOfSitter = 1.8f;
    private const float LongestStride = 1.4f;

    /// <summary>Wherever a dragon stands, something fixed is behind it.</summary>
    private const float LargeStride = 1.3f;
    private const float ForScenery = 1.3f;

    /// <summary>From before a wall full of things, nobody flies to before the next.</summary>
    private const float MostOfWall = 10;

    /// <summary>How much further it goes rather than leave the table, bale or mud that it was let go on.</summary>
    private const float ToStay = 1.5f;

    /// <summary>On a shelf or counter, it goes as far as it can without hiding another toy as a whole.</summary>
    private const float ToStayOnShelf = 2.28f;

    // Shares of the screen's width. Who stands half beyond its edge is seen again when it scrolls.
    private const float ScreenEdge = 0.03f;
    private const float ScreenSurroundings = 0.15f;

    /// <summary>A ship may have room only where it is still out of view, but that is where its crew is looked for.</summary>
    private const float BeyondEdge = -0.4f;

    /// <summary>What lies closer to a round button is hard to take without pressing it.</summary>
    private const float AroundButton = 0.2f;

    private const float OfButtons = float.MinValue;

    /// <summary>Further than any view reaches.</summary>
    private const float Beyond = 40;

    /// <summary>Rather than hide half a face on a full deck, people go ashore.</summary>
    private const float MostAboard = 2.5f;

    /// <summary>A harpy's tail may reach over the curl at the ship's end, or she would never share the deck.</summary>
    private const float MostOfHarpyAboard = 5.5f;
    private const float FurthestShore = 9;

    /// <summary>How much it counts there what hands hold.</summary>
    private const float OfHeldAboard = 0.3f;

    /// <summary>Before that, they walk so many times as far as others to where there is room on it.</summary>
    private const float AlongDeck = 3;

    private const float Unseen = 6;

    private const float SameGround = 0.3f;

    /// <summary>Where there is no ground, there is none right beside that either.</summary>
    private const float SameGap = 0.5f;

    private const int MostAsked = 40;
    private const string Bars = "Bars";

    /// <summary>Who stands side by side may be drawn in either order.</summary>
    private const float SameDepth = 0.005f;

    /// <summary>Where a hand holds things up, from the chest.</summary>
    private static readonly Vec2 RaisedHand = new(0.8f, -0.3f);

    private static readonly Vec3[] Steps =
    [
        .. from aside in Enumerable.Range(-32, 65)
        from ahead in Enumerable.Range(-4, 19)
        let step = new Vec3(aside * 0.15f, ahead * -0.3f, ahead * -0.3f * Depths.GroundSlope)
        where step != Vec3.Zero
        orderby LengthOf(step)
        select step,
    ];

    private static readonly string[] Lying =
    [
        PlacementStates.IdleGround,
        PlacementStates.IdlePool,
        PlacementStates.IdleOcean,
        PlacementStates.IdleClouds,
    ];

    /// <summary>What hangs on its tree, or waits on the plate that gives it, until it is first touched.</summary>
    private const string StillGrowing = "";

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

    /// <summary>The nearest place to a landing from which a thing sees everybody, or most of them.</summary>
    public static Vec3 PlaceNear(Node thing, StandardDynamicPlacementModel fall, Vec3 landing) =>
        PlaceNear(thing, fall, landing, staysAboard: false);

    private static Vec3 PlaceNear(Node thing, StandardDynamicPlacementModel fall, Vec3 landing, bool staysAboard)
    {
        landing = BelowToyShelf(thing, fall, landing);
        var view = ViewFrom(thing, fall, landing, staysAboard);
        var (ground, isPlain, isInWater) = (view.Ground, view.IsPlain, view.IsInWater);
        // A deck is one long plank.
        var alongDeck = staysAboard && IsAboard(ground);
        var (best, least) = (landing, HarmAt(landing));
        if (least == 0)
        {
            return landing;
        }

        // What the snake dragon has carried home would be lost to it on the shore.
        var isHoard =
            ground?.Get<GravityParentRedirect>()?.m_RedirectTransform.Has<SnakeDragonLairGroundMarker>() == true;
        var edge = staysAboard ? BeyondEdge : ScreenEdge;
        // What is let go on the very edge, maybe held by its tail, is not to go on out of sight.
        var isSeen = CameraControll.Instance.IsInScreen(landing, MathF.Min(edge, -ScreenSurroundings));
        // Rather than fall from a shelf that goes on beyond the screen's edge, a toy stands there half in sight.
        var isOnShelf = isPlain && ground!.Node.LocalAngles.X == 0 && !thing.Has<CharacterBase>();
        edge = isOnShelf ? 0 : edge;
        var stride = view.Stride * (staysAboard ? AlongDeck : 1);
        // A charm that shows an ant may fall from a full shelf like any toy.
        var isSomebody = thing.Subtree().Any(part => part.Name == Faces.Eyes);
        var isPerson = thing.Has<CharacterBase>();
        // What somebody puts down stays at their feet, as far in front as it fell.
        var isPutDown = IsPutDown(thing);
        // Nobody is moved into the sea, nor out of it, but a harpy flies.
        var fliesAshore = isInWater && thing.Has<CharacterHarpy>();
        var reach = fliesAshore ? stride : 1;
        // All that floats at a line comes back to it.
        var highest = isInWater && !fliesAshore && ground!.Node.LocalAngles.X == 0 ? 0 : float.MaxValue;
        var places =
            from near in Steps
            let step = near * reach
            let way = Felt(LengthOf(step) / stride)
            where
                (!(isPutDown || alongDeck) || step.Y == 0)
                && step.Y <= highest
                && way < least
                && (!isSeen || CameraControll.Instance.IsInScreen(landing + step, edge))
            let leavesShelf = isOnShelf && step.Y != 0
            let cost = (leavesShelf ? ToStayOnShelf + Felt(Math.Abs(step.X)) : way) + HarmAt(landing + step)
            where cost < least
            orderby cost
            select (landing + step, cost);
        var missed = new List<Vec2>();
        var bottom = float.MinValue;
        var asked = 0;
        var isAshore = false;
        foreach (var (wanted, atBest) in places)
        {
            if (atBest >= least || asked == MostAsked)
            {
                break;
            }
            if (wanted.Y <= bottom || missed.Exists(miss => Vec2.Distance(miss, wanted.XY) < SameGap))
            {
                continue;
            }
            // Asking for the ground takes most of the time.
            asked++;
            var found = LandingBelow(thing, fall, wanted);
            var place = found.Position;
            if (Vec2.Distance(place.XY, wanted.XY) > SameGround)
            {
                missed.Add(wanted.XY);
                // Below its lower edge the ground gives the same place as at the edge.
                bottom = place.Y > wanted.Y && wanted.Y < landing.Y ? Math.Max(bottom, wanted.Y) : bottom;
            }
            if (
                !(isPerson && IsShelfAbove(landing, place, found.Collider))
                && (GoesOn(ground, found.Collider) || (!isHoard && place.Z < landing.Z + SameGround) || fliesAshore)
                && (!isSeen || CameraControll.Instance.IsInScreen(place, edge))
            )
            {
                var cost = HarmAt(place) + WayTo(place, found.Collider);
                if (cost < least)
                {
                    (best, least) = (place, cost);
                    isAshore = isInWater && !fliesAshore && !IsWater(found.Collider);
                }
            }
        }
        if (isAshore && !staysAboard && (ground!.Node.Has<Tub>() || IsPool(ground)))
        {
            // There may be room in it that is still out of view.
            return PlaceNear(thing, fall, landing, staysAboard: true);
        }
        if (
            isAshore
            && WaterBehind(thing, fall, landing) is { } further
            && PlaceNear(thing, fall, further) is var afloat
            && IsWater(LandingBelow(thing, fall, afloat).Collider)
            && HarmAt(afloat) < ForFace
        )
        {
            return afloat;
        }
        if (isAshore && HarmAt(best) > 0)
        {
            // From there, it is not so far to where it hides nobody.
            return PlaceNear(thing, fall, best);
        }
        var mostAboard = thing.Has<CharacterHarpy>() ? MostOfHarpyAboard : MostAboard;
        var isCrowdedShip =
            thing.Has<CharacterBase>()
            && IsAboard(ground)
            && (HarmAt(best) > mostAboard || (!staysAboard && best.Z < landing.Z - SameGround));
        return !isCrowdedShip ? best
            : !staysAboard ? PlaceNear(thing, fall, landing, staysAboard: true)
            : ShoreNear(thing, fall, landing) is { } shore ? PlaceNear(thing, fall, shore)
            : best;

        float WayTo(Vec3 place, Collider? other) =>
            GoesOn(ground, other) || (isOnShelf && IsSameTable(landing, place, other))
                ? Felt(LengthOf(place - landing) / stride)
            : other?.Node.Has<GroundSubLayer>() != false ? ForFace * view.Others.Count
            : fliesAshore ? Felt(LengthOf(place - landing) / stride)
            : (
                isInWater && !ground!.Node.Has<Tub>() ? ForFace
                : isOnShelf ? ToStayOnShelf
                : ToStay
            ) + Felt(isSomebody ? Vec2.Distance(place.XY, landing.XY) : Math.Abs(place.X - landing.X));

        // Waves are meant to hide what floats further back.
        float HarmAt(Vec3 place)
        {
            var isBack = !isInWater && place.Z > landing.Z + SameDepth;
            return alongDeck
                ? HarmAboard(place, thing.Position, view.Itself, view.Others, view.Screens, isBack)
                : view.HarmAt(place, thing.Position, isBack);
        }
    }

    /// <summary>Whether somebody wears or holds it until now.</summary>
    public static bool IsPutDown(Node thing) => thing.Parent?.GetAbove<CharacterBase>() is not null;

    private static View ViewFrom(Node thing, PlacementModelBase fall, Vec3 landing, bool alongDeck = false)
    {
        var props = PropsAround(thing);
        // It lands facing the way it is drawn, however it was held.
        var (itself, others) = (
            Itself(thing, flips: thing.Parent?.WorldScale.X < 0),
            Others(thing, props, alongDeck: alongDeck)
        );
        if (thing.Parent?.GetAbove<CharacterBase>() is { } wearer)
        {
            others.AddRange(GivenInstead(thing, wearer.Node));
            others.AddRange(PlayedInstead(thing, wearer.Node));
        }
        var ground = LandingBelow(thing, fall, landing).Collider;
        ground = WaterAround(thing, ground, landing) ?? ground;
        // In water, waves are meant to hide a good part of it.
        var isPlain = fall is not StandardGravityPlacementModel { LandingLayer: not null };
        isPlain &= ground?.Node.Has<GroundSubLayer>() == false;
        if (
            ground?.Node.Get<GroundSubLayer>() is { } water
            && thing.Get<CharacterGroundSubLayerComponent>() is { } bather
        )
        {
            itself = itself.ConvertAll(part => part.Moved(Vec2.Down * bather.DepthIn(water)));
        }
        var isInWater = IsWater(ground);
        itself = isInWater
            ? itself.ConvertAll(part => part.Most == MostOfToy ? part with { Most = MostAfloat } : part)
            : itself;
        var screens = isPlain ? ScreensAround(thing, landing, props) : null;
        if (IsAboard(ground) && DestinationManager.Instance.m_Ship!.Find("Stems") is { } stems)
        {
            screens?.AddBefore(landing.Z, stems);
        }
        return new(ground, isPlain, isInWater, itself, others, screens);
    }

    /// <summary>
    /// Nobody stands among the toys on a full shelf, nor does a cow that is wider than that. A bed's legs need a floor.
    /// </summary>
    private static Vec3 BelowToyShelf(Node thing, StandardDynamicPlacementModel fall, Vec3 landing)
    {
        var (isPerson, isBed) = (thing.Has<CharacterBase>(), thing.Has<Bed>());
        if (!isPerson && !isBed && !thing.Has<PrimitiveCharacterAnimator>())
        {
            return landing;
        }
        var narrowest = isPerson ? float.MaxValue : thing.Get<ObjectBottom>()!.m_Width;
        var (place, found) = (landing, LandingBelow(thing, fall, landing));
        while (
            found.Collider is { } shelf
            && (shelf.Node.Has<ToyShelf>() || isBed && shelf.Node.LocalAngles.X == 0)
            && shelf.Bounds.Size.X < narrowest
            && place.Y > landing.Y - Unseen
        )
        {
            place += Vec3.Down * SameGap;
            found = LandingBelow(thing, fall, place);
        }
        return place == landing ? landing : found.Position;
    }

    /// <summary>Whoever comes down on a lily pad that is too small for them may as well stand in the pond.</summary>
    private static Collider? WaterAround(Node thing, Collider? ground, Vec3 landing) =>
        ground?.Bounds.Size.X < thing.Get<ObjectBottom>()?.m_Width
            ? DestinationManager
                .Instance.m_GameWorldRoot.GetAllBelow<GroundSubLayer>()
                .Where(water => water.GetSubLayerType() is SubLayerType.Ocean or SubLayerType.Pool)
                .Select(water => water.Get<Collider>()!)
                .FirstOrDefault(water => Vec2.Distance(water.NearestPoint(landing.XY), landing.XY) < SameGap)
            : null;

    private static bool IsWater(Collider? ground) =>
        ground?.Node.Get<GroundSubLayer>()?.GetSubLayerType() is SubLayerType.Ocean or SubLayerType.Pool
        || ground?.Node.Has<Tub>() == true;

    /// <summary>The sea has a line for those near the beach, and another behind them.</summary>
    private static Vec3? WaterBehind(Node thing, StandardDynamicPlacementModel fall, Vec3 landing)
    {
        var near = LandingBelow(thing, fall, landing).Collider;
        for (var rise = SameGround; rise < HeightOfSitter; rise += SameGround)
        {
            var found = LandingBelow(thing, fall, landing + Vec3.Up * rise);
            if (found.Collider != near)
            {
                return IsWater(found.Collider) ? found.Position : null;
            }
        }
        return null;
    }

    private static bool IsPool(Collider ground) =>
        ground.Node.Get<GroundSubLayer>()?.GetSubLayerType() == SubLayerType.Pool;

    private static bool IsAboard(Collider? ground) => IsAboard(ground?.Node);

    private static bool IsAboard(Node? thing) =>
        DestinationManager.Instance.m_Ship.OrNull() is { } ship && thing?.IsWithin(ship) == true;

    /// <summary>The nearest dry land in sight.</summary>
    private static Vec3? ShoreNear(Node thing, StandardDynamicPlacementModel fall, Vec3 deck)
    {
        for (var way = WidthOfPerson; way < FurthestShore; way += SameGap)
        {
            foreach (var place in (Vec3[])[deck + Vec3.Right * way, deck - Vec3.Right * way])
            {
                if (
                    CameraControll.Instance.IsInScreen(place, ScreenEdge)
                    && LandingBelow(thing, fall, place) is { Collider: { } ground } found
                    && !IsAboard(ground)
                    && !ground.Node.Has<GroundSubLayer>()
                    && Math.Abs(found.Position.X - place.X) < SameGap
                )
                {
                    return found.Position;
                }
            }
        }
        return null;
    }

    /// <summary>Nobody hops up there to make room for others.</summary>
    private static bool IsShelfAbove(Vec3 landing, Vec3 place, Collider? ground) =>
        place.Y > landing.Y + SameGround && ground?.Node.LocalAngles.X == 0 && !IsWater(ground);

    /// <summary>Whether it is one ground, which may be drawn in several wings.</summary>
    private static bool GoesOn(Collider? ground, Collider? other) =>
        ground == other
        || (
            ground is { Node: { LocalAngles.X: not 0, Parent.Name: var name } }
            && other is { Node: { LocalAngles.X: not 0, Parent.Name: var next } }
            && name == next
        );

    /// <summary>A table's top may have several grounds, such as beside a washbowl and in it.</summary>
    private static bool IsSameTable(Vec3 landing, Vec3 place, Collider? other) =>
        other is { Node.LocalAngles.X: 0 }
        && !other.Node.Has<GroundSubLayer>()
        && Math.Abs(place.Y - landing.Y) < SameGap;

    /// <summary>The same for a dragon or cloud that hovers.</summary>
    /// <param name="stride">How much further it may go than others.</param>
    /// <param name="intoZone">Where it ends up if it goes to a place.</param>
    /// <param name="rises">Whether it may go up as far as down.</param>
    /// <param name="behind">How far back it may be instead, where those who stand below are in front of it.</param>
    /// <param name="drawnAt">Where a cloud is drawn, which is not ordered among others: props before that hide it.</param>
    public static Vec3 PlaceInAir(
        Node flier,
        Vec3 hover,
        float stride = 1,
        Func<Vec2, Vec2>? intoZone = null,
        bool rises = false,
        float? behind = null,
        float? drawnAt = null
    )
    {
        var props = PropsAround(flier);
        var (itself, others) = (Itself(flier, flier.LocalScale.X < 0), Others(flier, props, withParts: false));
        var screens = default(Screens);
        if (drawnAt is { } front)
        {
            screens = ScreensBefore(flier, hover, front, props);
            itself = itself.ConvertAll(part =>
                part.Most == MostOfFace ? part with { Part = part.Part.Grown(Drift) } : part
            );
        }
        // A ship, too, may be before something fixed, rather than go so far that a child looks for it.
        var mostOfScenery = stride > LargeStride ? OutOfReach / stride : MostOfWall;
        if (stride > LargeStride)
        {
            // The same goes for the toys on a shelf behind it, but not for people.
            others = others.ConvertAll(it => it with { IsScenery = it.Of?.GetAbove<CharacterBase>() is null });
        }
        if (HarmAt(hover, flier.Position, itself, others, screens) == 0)
        {
            return hover;
        }
        var steps = rises ? Steps.Concat(Steps.Select(step => -step)) : Steps;
        var lowest = CameraControll.Instance.GetCamera().ScreenToWorld(Vec2.Zero).Y;
        Vec3[] places =
        [
            hover,
            .. steps
                .Select(step => hover.XY + step.XY * stride)
                .Select(place => (intoZone?.Invoke(place) ?? place).WithZ(hover.Z))
                .Where(place =>
                    place.Y > lowest
                    && CameraControll.Instance.IsInScreen(place, ScreenSurroundings / (stride * stride))
                ),
        ];
        var best = places.MinBy(CostAt);
        if (behind is not { } depth || depth <= hover.Z || HarmAt(best, flier.Position, itself, others) == 0)
        {
            return best;
        }
        var least = CostAt(best);
        screens = ScreensAround(flier, hover.WithZ(depth), props);
        var further = places.Select(place => place.WithZ(depth)).MinBy(CostAt);
        return CostAt(further) < least ? further : best;

        float CostAt(Vec3 place) =>
            Felt(Vec2.Distance(place.XY, hover.XY) / stride)
            + HarmAt(place, flier.Position, itself, others, screens, mostOfScenery: mostOfScenery);
    }

    /// <param name="isBack">Whether that is further back than where it was let go.</param>
    private static float HarmAt(
        Vec3 place,
        Vec3 now,
        List<Sight> itself,
        List<Sight> others,
        Screens? screens = null,
        bool isBack = false,
        float mostOfScenery = float.MaxValue
    )
    {
        var (by, harm, scenery) = ((place - now).XY, 0f, 0f);
        foreach (var part in itself)
        {
            var here = part.Moved(by);
            // Mud, straw and round buttons may hide a body.
            var isBody = here.Most == MostOfPerson;
            var (hidden, underButtons) = (isBody ? 0 : screens?.ShareHidden(here.Part, place.Z) ?? 0, 0f);
            var byOne = hidden;
            foreach (var other in others)
            {
                if (other.Depth > place.Z - SameDepth)
                {
                    var more = other.HarmOf(other.ShareHidden(here));
                    (harm, scenery) = other.IsScenery ? (harm, scenery + more) : (harm + more, scenery);
                }
                if (other.Depth == OfButtons)
                {
                    underButtons += isBody ? 0 : here.ShareHidden(other);
                }
                else if (other.Depth < place.Z + SameDepth)
                {
                    var share = here.ShareHidden(other);
                    (hidden, byOne) = (hidden + share, Math.Max(byOne, share));
                }
            }
            // Some of it shows between several others. It is the worse to be under a button, which would also be pressed.
            hidden = Math.Max(byOne, Math.Min(Lost, hidden + underButtons));
            harm += here.HarmOf(hidden) + here.HarmOf(underButtons);
            // A hat that goes behind a pail seems to stick to it.
            harm += isBack && here.Most == MostOfToy ? ForToy * hidden : 0;
        }
        return harm + Math.Min(scenery, mostOfScenery);
    }

    /// <summary>On a ship people stand closer, and what they hold may reach before the next.</summary>
    private static float HarmAboard(
        Vec3 place,
        Vec3 now,
        List<Sight> itself,
        List<Sight> others,
        Screens? screens,
        bool isBack
    )
    {
        var all = HarmAt(place, now, itself, others, screens, isBack);
        return all == 0
            ? 0
            : Maths.Lerp(
                HarmAt(place, now, itself.FindAll(IsOwn), others.FindAll(IsOwn), screens, isBack),
                all,
                OfHeldAboard
            );

        static bool IsOwn(Sight part) => !part.IsInHand;
    }

    private static float StrideOf(List<Sight> itself) =>
        Maths.Clamp(itself.Max(part => part.Body.Width) / WidthOfPerson, 1, LongestStride);

    private static float MostOfSceneryFor(float stride) => stride > LargeStride ? ForScenery : float.MaxValue;

    private static float Felt(float way) => way + Math.Max(0, way - OutOfReach);

    /// <summary>Only something large goes behind others rather than beside them.</summary>
    private static float LengthOf(Vec3 step) => step.XY.Length + Math.Max(0, step.Y);

    private static GravityManager.GravityFinalPosition LandingBelow(Node thing, PlacementModelBase model, Vec3 place)
    {
        var held = thing.Position;
        thing.Position = place;
        var mask = thing.Get<DynamicObject>()?.GetMask() ?? SemiDynamicObject.GroundAndOffshore;
        var found = GravityManager.Instance.GetGravityFallPosition(model, mask);
        thing.Position = held;
        return found;
    }
}
