using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Building;

/// <summary>
/// Who and what stands about. A thing that would come to rest right behind another, or right in front of it, lands a little
/// further on, or a child would think that one of them is gone. Nor may it cover a face, be it a mushroom's or an oven's,
/// or lie under a round button. Where there is no room, it goes where it hides least.
/// </summary>
internal static class Crowd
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

    /// <summary>Of what somebody holds up, whose other hand may be in the open.</summary>
    private const float MostInHand = 0.3f;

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
    private const float LongestStride = 1.8f;

    /// <summary>How much further it goes rather than leave the table, bale or mud that it was let go on.</summary>
    private const float ToStay = 1.5f;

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
        var edge = staysAboard ? BeyondEdge : ScreenEdge;
        var props = PropsAround(thing);
        // It lands facing the way it is drawn, however it was held.
        var (itself, others) = (
            Itself(thing, flips: thing.Parent?.WorldScale.X < 0),
            Others(thing, props, alongDeck: staysAboard)
        );
        var wearer = thing.Parent?.GetAbove<CharacterBase>();
        if (wearer is not null)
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
        // What the snake dragon has carried home would be lost to it on the shore.
        var isHoard =
            ground?.Get<GravityParentRedirect>()?.m_RedirectTransform.Has<SnakeDragonLairGroundMarker>() == true;
        var screens = isPlain ? ScreensAround(thing, landing, props) : null;
        if (IsAboard(ground) && DestinationManager.Instance.m_Ship!.Find("Stems") is { } stems)
        {
            screens?.AddBefore(landing.Z, stems);
        }
        var (best, least) = (landing, HarmAt(landing));
        if (least == 0)
        {
            return landing;
        }

        // What is let go on the very edge is not to go on out of sight.
        var isSeen = CameraControll.Instance.IsInScreen(landing, MathF.Min(edge, -ScreenEdge));
        // Rather than fall from a shelf that goes on beyond the screen's edge, a toy stands there half in sight.
        var isOnShelf = isPlain && ground!.Node.LocalAngles.X == 0 && !thing.Has<CharacterBase>();
        edge = isOnShelf ? 0 : edge;
        var stride = Maths.Clamp(itself.Max(part => part.Body.Width) / WidthOfPerson, 1, LongestStride);
        stride *= staysAboard ? AlongDeck : 1;
        // A charm that shows an ant may fall from a full shelf like any toy.
        var isSomebody = thing.Subtree().Any(part => part.Name == Faces.Eyes);
        // What somebody puts down stays at their feet, as far in front as it fell.
        var isPutDown = wearer is not null;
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
                (!isPutDown || step.Y == 0)
                && step.Y <= highest
                && way < least
                && (!isSeen || CameraControll.Instance.IsInScreen(landing + step, edge))
            let cost = way + HarmAt(landing + step)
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
                (GoesOn(ground, found.Collider) || (!isHoard && place.Z < landing.Z + SameGround) || fliesAshore)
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
        if (isAshore && !staysAboard && ground!.Node.Has<Tub>())
        {
            // There may be room in it that is still out of view.
            return PlaceNear(thing, fall, landing, staysAboard: true);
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
            GoesOn(ground, other) ? Felt(LengthOf(place - landing) / stride)
            : other?.Node.Has<GroundSubLayer>() != false ? ForFace * others.Count
            : fliesAshore ? Felt(LengthOf(place - landing) / stride)
            : (isInWater ? ForFace : ToStay)
                + Felt(isSomebody ? Vec2.Distance(place.XY, landing.XY) : Math.Abs(place.X - landing.X));

        // Waves are meant to hide what floats further back.
        float HarmAt(Vec3 place) =>
            Crowd.HarmAt(
                place,
                thing.Position,
                itself,
                others,
                screens,
                isBack: !isInWater && place.Z > landing.Z + SameDepth
            );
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

    private static bool IsAboard(Collider? ground) =>
        DestinationManager.Instance.m_Ship.OrNull() is { } ship && ground?.Node.IsWithin(ship) == true;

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

    /// <summary>Whether it is one ground, which may be drawn in several wings.</summary>
    private static bool GoesOn(Collider? ground, Collider? other) =>
        ground == other
        || (
            ground is { Node: { LocalAngles.X: not 0, Parent.Name: var name } }
            && other is { Node: { LocalAngles.X: not 0, Parent.Name: var next } }
            && name == next
        );

    /// <summary>The same for a dragon or cloud that hovers.</summary>
    /// <param name="stride">How much further it may go than others.</param>
    /// <param name="intoZone">Where it ends up if it goes to a place.</param>
    /// <param name="rises">Whether it may go up as far as down.</param>
    public static Vec3 PlaceInAir(
        Node flier,
        Vec3 hover,
        float stride = 1,
        Func<Vec2, Vec2>? intoZone = null,
        bool rises = false
    )
    {
        var (itself, others) = (
            Itself(flier, flier.LocalScale.X < 0),
            Others(flier, PropsAround(flier), withParts: false)
        );
        if (HarmAt(hover, flier.Position, itself, others) == 0)
        {
            return hover;
        }
        var steps = rises ? Steps.Concat(Steps.Select(step => -step)) : Steps;
        var lowest = CameraControll.Instance.GetCamera().ScreenToWorld(Vec2.Zero).Y;
        return steps
            .Select(step => hover.XY + step.XY * stride)
            .Select(place => (intoZone?.Invoke(place) ?? place).WithZ(hover.Z))
            .Where(place =>
                place.Y > lowest && CameraControll.Instance.IsInScreen(place, ScreenSurroundings / (stride * stride))
            )
            .Prepend(hover)
            .MinBy(place => Felt(Vec3.Distance(place, hover) / stride) + HarmAt(place, flier.Position, itself, others));
    }

    /// <summary>How much would be hidden by a thing, and of it, if a hand held it up.</summary>
    /// <param name="held">The thing.</param>
    /// <param name="hand">It may be full.</param>
    /// <param name="isGrave">
    /// Whether only people's faces count, and what hides the thing itself, but no round button, from below which it is seen
    /// once the view scrolls.
    /// </param>
    public static float HarmInHand(ArmsUpMount held, CharacterTriggerHand hand, bool isGrave = false)
    {
        var (thing, wearer) = (held.Node, hand.GetParentObject()!.Node);
        var (area, place) = HeldUp(held, hand);
        var sight = new Sight(0, area, default, area, MostInHand);
        var props = PropsAround(wearer);
        place = place.WithZ(DepthOf(wearer));
        var screens = ScreensAround(thing, place, props);
        if (InteractableObject.StaticGetParentObject(wearer.Parent!) is DynamicObject ship)
        {
            screens.AddBefore(PalmOf(hand).Z, ship.Node);
        }
        var others = Others(thing, props, wearer);
        if (isGrave)
        {
            others.RemoveAll(it => it.Depth == OfButtons || it.Body.IsEmpty);
            others.AddRange(
                from person in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>()
                where person.Node != wearer && IsAround(wearer, person.Node.Position)
                let face = Faces.Of(person.Node)
                where face is not null
                select new Sight(DepthOf(person.Node), default, default, face.Value, MostOfFace)
            );
        }
        return HarmAt(place, thing.Position, [sight], others, screens);
    }

    /// <summary>What a thing covers, turned as a hand would hold it up, and where it would be then.</summary>
    private static (Rect Area, Vec3 Place) HeldUp(ArmsUpMount held, CharacterTriggerHand hand)
    {
        var thing = held.Node;
        var grip = InteractableObject.FindInObjectScope(thing, CharacterTriggerHand.Mark)?.LocalPosition ?? Vec3.Zero;
        // A can is drawn with its handle on the other side.
        var isTurned = hand.m_RightHand != held.m_InitialFlip;
        // With the fruit in a bowl.
        var area = Faces.DrawnArea(thing, worn: true);
        if (isTurned)
        {
            area = area with { X = 2 * thing.Position.X - area.Right };
        }
        return (area, PalmOf(hand) - new Vec3(isTurned ? -grip.X : grip.X, grip.Y));
    }

    /// <summary>A baby holds things where its hand is.</summary>
    private static Vec3 PalmOf(CharacterTriggerHand hand) =>
        hand.GetParentObject()!
            .Node.Find(CharacterScelet.ChestPath)
            ?.ToWorld(new Vec3(hand.m_RightHand ? -RaisedHand.X : RaisedHand.X, RaisedHand.Y))
        ?? hand.Node.Position;

    /// <summary>What pushes a thing out of somebody's hands will be held up there in a moment.</summary>
    private static IEnumerable<Sight> GivenInstead(Node thing, Node wearer)
    {
        var around = Faces.DrawnArea(wearer);
        return from given in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<FrontRow>()
            where given.Node != thing && given.Get<ArmsUpMount>() is not null
            where given.Get<BehaviourModelBase>()?.GetCurModelType() == PlacementStates.PostDrag
            where Faces.DrawnArea(given.Node).Overlaps(around)
            from hand in wearer.GetAllBelow<CharacterTriggerHand>()
            where hand.m_MountedObject == null && (hand.Node == thing.Parent || !IsInHand(thing))
            let held = HeldUp(given.Get<ArmsUpMount>()!, hand)
            let sight = new Sight(DepthOf(wearer), default, default, held.Area, MostOfToy)
            select sight.Moved((held.Place - given.Node.Position).XY);
    }

    /// <summary>The same for an instrument, whose parts will go to their places on the body.</summary>
    private static IEnumerable<Sight> PlayedInstead(Node thing, Node wearer)
    {
        var around = Faces.DrawnArea(wearer);
        return from given in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<BodyMount>()
            where thing.Has<BodyMount>() && given.Node != thing
            where given.Get<BehaviourModelBase>()?.GetCurModelType() == PlacementStates.PostDrag
            where Faces.DrawnArea(given.Node).Overlaps(around)
            from part in given.Node.GetAllBelow<DepartObject>()
            from place in wearer.GetAllBelow<DepartMarker>()
            where place.Name == part.m_DestinationName
            let area = Faces.DrawnArea(part.m_DepartTransform)
            let sight = new Sight(DepthOf(wearer), default, default, area, MostInHand)
            select sight.Moved((place.Node.Position + part.m_DepartPosition - part.m_DepartTransform.Position).XY);
    }

    /// <param name="isBack">Whether that is further back than where it was let go.</param>
    private static float HarmAt(
        Vec3 place,
        Vec3 now,
        List<Sight> itself,
        List<Sight> others,
        Screens? screens = null,
        bool isBack = false
    )
    {
        var (by, harm) = ((place - now).XY, 0f);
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
                    harm += other.HarmOf(other.ShareHidden(here));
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
        return harm;
    }

    private static float Felt(float way) => way + Math.Max(0, way - OutOfReach);

    /// <summary>Only something large goes behind others rather than beside them.</summary>
    private static float LengthOf(Vec3 step) => step.XY.Length + Math.Max(0, step.Y);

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

    private static List<(Node Prop, Rect Area)> PropsAround(Node thing) =>
        [
            .. from prop in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<StaticObject>()
            where !thing.IsWithin(prop.Node)
            let area = Faces.DrawnArea(prop.Node)
            where !area.IsEmpty && IsAround(thing, area.Center)
            select (prop.Node, area),
        ];

    /// <summary>In sight, or near to what comes down out of sight, as from a slide that the child has scrolled away from.</summary>
    private static bool IsAround(Node thing, Vec3 place) =>
        CameraControll.Instance.IsInScreen(thing.Position, -ScreenSurroundings)
            ? CameraControll.Instance.IsInScreen(place, -ScreenSurroundings)
            : Vec2.Distance(thing.Position.XY, place.XY) < Unseen;

    private static Screens ScreensAround(Node thing, Vec3 landing, List<(Node Prop, Rect Area)> props)
    {
        var area = Faces.DrawnArea(thing, worn: true);
        var here = Rect.FromCenter(
            area.Center + (landing - thing.Position).XY,
            area.Size + new Vec2(2 * ForFace, ForFace)
        );
        return new(props.FindAll(it => it.Area.Overlaps(here)).ConvertAll(it => it.Prop), here, landing.Z + ForFace);
    }

    /// <summary>
    /// A thing and whoever it carries, at full size and upright: what comes out of a pile is still growing, and what is
    /// thrown still tilted.
    /// </summary>
    private static List<Sight> Itself(Node thing, bool flips)
    {
        var (scale, angles) = (thing.LocalScale, thing.LocalAngles);
        // An instrument's parts are still on their way back from who played it.
        var parts = Array.ConvertAll(
            thing.GetAllBelow<DepartObject>(),
            part => (Node: part.m_DepartTransform, At: part.m_DepartTransform.LocalPosition, part.Home)
        );
        Array.ForEach(parts, part => part.Node.LocalPosition = part.Home);
        thing.LocalScale = new(flips ? -1 : 1, 1, 1);
        if (thing.Get<DynamicObject>()?.m_IdleRotation == Vec3.Zero)
        {
            thing.Angles = Vec3.Zero;
        }
        var faces = new List<(Node Part, Rect Area)>();
        Faces.Collect(thing, faces);
        var (body, head) =
            LyingOutlineOf(thing) is { } lying ? (lying, default)
            // There is room beside a tree's trunk, and its crown is round.
            : thing.Find("Model/Crown") is { } crown
                ? (Faces.DrawnArea(thing["Model/Body"]), Faces.DrawnArea(crown).Grown(-RoundCorner))
            : OutlineOf(thing, worn: true);
        head = IsPerson(thing) && !head.IsEmpty ? head.Grown(Swing) : head;
        var sights = faces.ConvertAll(face => new Sight(0, default, default, face.Area, MostOfFace));
        // Much of the box around a dragon is empty.
        var limbs = thing.GetAllBelow<ColorDragonPart>();
        foreach (var limb in limbs)
        {
            sights.Add(new(0, Faces.DrawnArea(limb.Node).Grown(Restless), default, default, 1));
        }
        if (limbs.Length == 0)
        {
            sights.Add(new(0, body, head, body, IsPerson(thing) ? MostOfPerson : MostOfToy));
        }
        if (thing.Get<VikingBrownieMover>() is { } mover && mover.m_Cur.OrNull() is { } brownie)
        {
            var follower = new Sight(0, Faces.DrawnArea(brownie), default, Faces.Of(brownie) ?? default, MostOfFace);
            sights.Add(follower.Moved((mover.m_Target.Position - brownie.Position).XY));
        }
        if (faces.Count == 0 && thing.GetAllBelow<SnapperHolderAnimation>() is [var seat, ..])
        {
            // Whoever sits down on it later is to hide nobody either.
            var sitter = new Vec2(WidthOfPerson, HeightOfSitter);
            var middle = seat.GetSnapTransform(0).Position.XY + Vec2.Up * (HeightOfSitter / 2);
            sights.Add(new(0, Rect.FromCenter(middle, sitter), default, default, 1));
        }
        foreach (var row in thing.GetAllBelow<FrontRow>())
        {
            if (row.Node != thing && IsPerson(row.Node))
            {
                (body, head) = OutlineOf(row.Node);
                sights.Add(new(0, body, head, default, 1));
            }
            else if (IsHeldUp(row.Node))
            {
                var area = Faces.DrawnArea(row.Node);
                sights.Add(new(0, area.Grown(Restless), default, area, MostOfProp));
            }
        }
        (thing.LocalScale, thing.LocalAngles) = (scale, angles);
        Array.ForEach(parts, part => part.Node.LocalPosition = part.At);
        return sights;
    }

    /// <param name="thing">It and what it carries are left out.</param>
    /// <param name="props">Those on the screen.</param>
    /// <param name="wearer">Left out as well, with all that they wear.</param>
    /// <param name="withParts">Whether each part of a built house or dragon counts as a toy.</param>
    /// <param name="alongDeck">
    /// Whether people anywhere on the ship count, but not the curls at its ends, which small animals look out between.
    /// </param>
    private static List<Sight> Others(
        Node thing,
        List<(Node Prop, Rect Area)> props,
        Node? wearer = null,
        bool withParts = true,
        bool alongDeck = false
    )
    {
        wearer ??= thing;
        var sights = Frame(withSides: LyingOutlineOf(thing) is not null);
        var root = DestinationManager.Instance.m_GameWorldRoot;
        var faces = new List<(Node Part, Rect Area)>();
        Faces.Collect(root, faces);
        // A brownie trails after its bowl on its own.
        foreach (var bowl in root.GetAllBelow<VikingBrownieMover>())
        {
            if (bowl.Node != thing && bowl.m_Cur.OrNull() is { } brownie && Faces.Of(brownie) is { } face)
            {
                sights.Add(new(DepthOf(bowl.Node), default, default, face, MostOfFace));
            }
        }
        foreach (var (part, area) in faces)
        {
            if (
                !part.IsWithin(thing)
                && !part.IsWithin(wearer)
                && IsNear(part.Position)
                && !(alongDeck && part.Parent!.Parent == DestinationManager.Instance.m_Ship)
                // Somebody who hides will come out again.
                && (part.GetAbove<CharacterBase>() is not null || !IsShutAway(area.Center, part))
            )
            {
                sights.Add(new(DepthOf(part), default, default, area, MostOfFace));
            }
        }
        foreach (var row in root.GetAllBelow<FrontRow>())
        {
            var other = row.Node;
            if (!IsNear(other.Position))
            {
                continue;
            }
            var state = other.Get<BehaviourModelBase>()?.GetCurModelType() ?? "";
            if (
                !other.IsWithin(thing)
                && !other.IsWithin(wearer)
                && (IsPerson(other) || !(thing.IsWithin(other) || wearer.IsWithin(other)))
                && other.Get<ObjectToGUIBase>() is not { m_InGui: true }
                && (IsPerson(other) || IsInHand(other) || !NotThere.Contains(state))
                && (withParts || state != PlacementStates.IdleAfterSnap || !other.Has<CompositorSnapper>())
                && !(state == PlacementStates.IdleAfterSnap && IsShutAway(Faces.DrawnArea(other).Center, other))
            )
            {
                var (body, head) = OutlineOf(other);
                var most =
                    IsPerson(other) ? MostOfPerson
                    : Lying.Contains(state) ? MostOfToy
                    : state is PlacementStates.IdleAfterSnap or StillGrowing || IsInHand(other) ? MostOfProp
                    : 1;
                var ink = IsPerson(other) ? null : new Ink(other, body);
                sights.Add(new(DepthOf(other), body, head, body, most, ink));
                if (IsPerson(other) && (thing.Has<HatMount>() || thing.IsWithin(other)))
                {
                    var legs = new Rect(body.X, body.Y, body.Width, body.Height / 2);
                    sights.Add(new(DepthOf(other), default, default, legs, MostOfLegs));
                }
            }
        }
        sights.AddRange(props.Select(it => new Sight(DepthOf(it.Prop), default, default, it.Area, MostOfProp)));
        if (Array.Find(root.GetAllBelow<Pile>(), pile => pile.Given == thing)?.Node is { } source)
        {
            var (pile, own) = (Faces.DrawnArea(source), thing.Get<ObjectBottom>()!);
            var most = MostBeforeSource * own.m_Width * own.m_DrawnHeight / (pile.Width * pile.Height);
            sights.Add(new(DepthOf(source), default, default, pile, most));
        }
        return sights;

        bool IsNear(Vec3 place) =>
            IsAround(thing, place) || (alongDeck && Vec2.Distance(thing.Position.XY, place.XY) < FurthestShore);
    }

    /// <summary>Nobody sees what is behind a shut door or a machine's front, but bars hide nothing.</summary>
    private static bool IsShutAway(Vec2 middle, Node part) =>
        PhysicsBroadphase
            .Instance.Ray(middle, PhysicsBodyType.InteractionBlock)
            .Exists(front =>
                front.IsEnabled() && front.Node.Position.Z < part.Position.Z && front.Node.Parent?.Name != Bars
            );

    public static IEnumerable<Rect> RoundButtons() =>
        from button in GameButtonsAnimator.Instance.OrNull()?.GetAllBelow<HudButton>() ?? []
        where button.Node.IsActive
        select Faces.DrawnArea(button.Node);

    /// <summary>What is before everything: the round buttons, which would also take touches, and the screen's upper edge.</summary>
    /// <param name="withSides">For a flower or spade that would lie down beyond the screen's sides, out of sight.</param>
    private static List<Sight> Frame(bool withSides)
    {
        var camera = CameraControll.Instance.GetCamera();
        var (low, high) = (camera.ScreenToWorld(Vec2.Zero).XY, camera.ScreenToWorld(Screen.Size).XY);
        Rect above = new(high.X - Beyond, high.Y, 2 * Beyond, Beyond);
        Rect[] sides = [new(low.X - Beyond, low.Y, Beyond, high.Y - low.Y), new(high.X, low.Y, Beyond, high.Y - low.Y)];
        if (!withSides)
        {
            // Who stands half beyond the screen's edge is seen again when it scrolls, but not at the world's end.
            var floor = CameraControll.Instance.Floorer.GetCurrentFloorRect();
            sides = [sides[0] with { X = floor.Left - Beyond }, sides[1] with { X = floor.Right }];
        }
        return
        [
            .. from edge in (Rect[])[above, .. sides] select new Sight(OfButtons, edge, default, default, 1),
            .. from button in RoundButtons()
            select new Sight(OfButtons, button.Grown(AroundButton), default, default, 1),
        ];
    }

    /// <summary>As landings are measured: in water, where a thing ends up being drawn is another matter.</summary>
    public static float DepthOf(Node part) =>
        part.GetAllAbove<PositionBase>().LastOrDefault(it => it.GetHub() is not null)?.GetGamePosition().Z
        ?? part.Position.Z;

    private static bool IsHeldUp(Node thing) => thing.Get<ArmsUpMount>() is { } held && held.IsMounted();

    private static bool IsPerson(Node thing) => thing.Tag == Figure.Tag;

    private static bool IsInHand(Node thing) => thing.GetAbove<CharacterTriggerHand>() is not null;

    /// <summary>Of what the finger holds upright or raised to strike, but lies down or sinks back on landing.</summary>
    private static Rect? LyingOutlineOf(Node thing)
    {
        if (thing.Get<ObjectBottom>() is not { } bottom)
        {
            return null;
        }
        if (bottom.m_LyingDown == Vec2.Zero && thing.Get<DynamicObject>()!.m_IdleRotation.X != 0)
        {
            return Faces.DrawnArea(thing) with { Height = bottom.m_DrawnHeight };
        }
        var (width, height) = (bottom.m_Width, bottom.m_DrawnHeight);
        var corner = thing.Position.XY + bottom.m_Center + new Vec2(-width / 2, 0);
        var isRaised = thing.Subtree().Any(part => part.Name == ToolWords.Aim && part.LocalPosition.XY.Length > Raised);
        return isRaised || bottom.m_LyingDown != Vec2.Zero ? new(corner.X, corner.Y, width, height) : null;
    }

    /// <summary>Hair, horns and hats reach further than the rest, and a harpy's wings too.</summary>
    private static (Rect Body, Rect Head) OutlineOf(Node thing, bool worn = false)
    {
        if (!IsPerson(thing) || thing.Has<CharacterHarpy>())
        {
            return (Faces.DrawnArea(thing, worn), default);
        }
        var bottom = thing.Get<ObjectBottom>()!;
        var foot = thing.Position + bottom.GetOffset(ObjectBottomType.Ground);
        var width = bottom.GetWidth(ObjectBottomType.Body);
        return (
            new(foot.X - width / 2, foot.Y, width, bottom.GetLeviathanHeight()),
            Faces.HeadOf(thing) is { } head ? Faces.DrawnArea(head, worn: true) : default
        );
    }

    /// <param name="Depth">How far back it stands.</param>
    /// <param name="Body">What it hides of others.</param>
    /// <param name="Head">The same.</param>
    /// <param name="Part">What has to be seen of it: its face, or a whole toy.</param>
    /// <param name="Most">The share of that which may be hidden.</param>
    /// <param name="Ink">Where in that part there is something to be seen, if not all over.</param>
    private readonly record struct Sight(float Depth, Rect Body, Rect Head, Rect Part, float Most, Ink? Ink = null)
    {
        /// <summary>How much of what has to be seen another one covers.</summary>
        public float ShareHidden(in Sight other)
        {
            if (!Part.Overlaps(other.Body) && !Part.Overlaps(other.Head))
            {
                return 0;
            }
            if (Ink is not null)
            {
                return Ink.ShareIn(other.Body, other.Head);
            }
            var (body, head) = (Part.Intersection(other.Body), Part.Intersection(other.Head));
            var both = body.IsEmpty || head.IsEmpty ? default : body.Intersection(head);
            return (AreaOf(body) + AreaOf(head) - AreaOf(both)) / AreaOf(Part);
        }

        /// <summary>How far one had better go aside.</summary>
        public float HarmOf(float hidden) =>
            !(hidden > Most) ? 0
            : Most == MostOfFace ? Felt(ForCheek + (ForFace - ForCheek) * hidden)
            : Most == MostOfPerson ? ForBody * hidden
            : hidden > Lost ? ForLost
            : Math.Min(ForToy, ForToy / 2 * hidden / Most);

        public Sight Moved(Vec2 by) =>
            this with
            {
                Body = Moved(Body, by),
                Head = Moved(Head, by),
                Part = Moved(Part, by),
            };

        private static Rect Moved(Rect area, Vec2 by) => new(area.X + by.X, area.Y + by.Y, area.Width, area.Height);

        private static float AreaOf(Rect area) => area.IsEmpty ? 0 : area.Width * area.Height;
    }
}
