using Marrowvale.Content.Bathing;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Building;

// What people hold up, and what they let go of for it.
internal static partial class Crowd
{
    /// <summary>Who stands further from somebody on the ground is not in the way of what they hold up.</summary>
    private const float BesideHolder = 2.8f;

    /// <summary>How far somebody steps aside for what they are given, so as to stay under the finger.</summary>
    private const float HolderStep = 0.6f;

    /// <summary>Above the logs.</summary>
    private const float HeightOfFlames = 0.6f;

    private static readonly string[] Fires = ["Fire", "Flame", "FlameOfSpot1", "Embers"];

    /// <summary>How much would be hidden by a thing, and of it, if a hand held it up.</summary>
    /// <param name="held">The thing.</param>
    /// <param name="hand">It may be full.</param>
    /// <param name="isGrave">
    /// Whether only people's faces count, and what hides the thing itself, but no round button, from below which it is seen
    /// once the view scrolls.
    /// </param>
    public static float HarmInHand(ArmsUpMount held, CharacterTriggerHand hand, bool isGrave = false)
    {
        if (IsInFire(held, hand))
        {
            return ForFace;
        }
        var (thing, wearer) = (held.Node, hand.GetParentObject()!.Node);
        var (area, place) = HeldUp(held, hand);
        var sight = new Sight(0, area, default, area, MostInHand, IsInHand: true);
        var props = PropsAround(wearer);
        place = place.WithZ(DepthOf(wearer));
        var screens = ScreensAround(thing, place, props);
        if (InteractableObject.StaticGetParentObject(wearer.Parent!) is DynamicObject ship)
        {
            screens.AddBefore(PalmOf(hand).Z, ship.Node);
        }
        var others = Others(thing, props, wearer);
        // Half beside a round button, it is still seen, and taken again without pressing that.
        var middle = area.Center + (place - thing.Position).XY;
        if (!RoundButtons().Any(it => Vec2.Distance(it.Center, middle) < it.Width / 2))
        {
            others.RemoveAll(it => it.Depth == OfButtons && it.Body.Width < Beyond);
        }
        // Everybody knows that a basket is still there behind what is held before it, and the smile on a jar is no face.
        others.RemoveAll(it =>
            it.IsScenery && it.Of is null || it.Of?.Name == Faces.Whole && it.Of.GetAbove<CharacterBase>() is null
        );
        // What a rider holds is before the mount, all but its face.
        if (wearer.Parent?.GetAbove<CharacterBase>() is { } mount)
        {
            others.RemoveAll(it => !it.IsInHand && !it.Body.IsEmpty && it.Of?.GetAbove<CharacterBase>() == mount);
        }
        // A pail, too, as long as some of it shows.
        others = others.ConvertAll(it =>
            it.Most is MostOfToy or MostOfProp && !it.IsInHand ? it with { Most = Lost } : it
        );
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
        var overPot = !isGrave && IsOverHotPot(thing, sight.Moved((place - thing.Position).XY).Body);
        return HarmAt(place, thing.Position, [sight], others, screens) + (overPot ? ForToy : 0);
    }

    /// <summary>A frog that the witch holds up there would seem to be cooked.</summary>
    private static bool IsOverHotPot(Node thing, Rect area) =>
        thing.GetBelow<FeetHolder>() is { m_Aside: > 0 }
        && Array.Exists(
            DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<BathWater>(),
            pot => pot.IsHot && Faces.DrawnArea(pot.Node).Overlaps(area)
        );

    /// <summary>Whether a hand would hold an animal or a doll into a fire or over glowing coals, as it may a sausage.</summary>
    public static bool IsInFire(ArmsUpMount held, CharacterTriggerHand hand)
    {
        if ((Faces.Of(held.Node) is null && !held.Node.Has<Alive>()) || held.Node.Has<FoodParameters>())
        {
            return false;
        }
        var (area, place) = HeldUp(held, hand);
        var middle = area.Center + (place - held.Node.Position).XY;
        var body = Rect.FromCenter(middle, area.Size).Grown(-Swing);
        var faces = new List<(Node Part, Rect Area)>();
        foreach (var (prop, _) in PropsAround(hand.GetParentObject()!.Node))
        {
            if (prop.Subtree().Any(part => Fires.Contains(part.Name)))
            {
                Faces.Collect(prop, faces);
            }
        }
        return faces.Exists(it =>
            it.Part.Name == Faces.Whole && body.Overlaps(it.Area with { Height = it.Area.Height + HeightOfFlames })
        );
    }

    /// <summary>How far a thing would fly from where it is to be held up in a hand.</summary>
    public static float WayInto(ArmsUpMount held, CharacterTriggerHand hand)
    {
        var (area, place) = HeldUp(held, hand);
        return (area.Center + (place - held.Node.Position).XY - Faces.DrawnArea(held.Node, worn: true).Center).Length;
    }

    /// <summary>Which of somebody's hands shows a thing best once those around make room, and how they do.</summary>
    /// <param name="held">The thing.</param>
    /// <param name="hands">Those that are free.</param>
    /// <param name="least">How much one of them would hide if nobody made room.</param>
    public static (CharacterTriggerHand Hand, Arrival Room)? RoomInHand(
        ArmsUpMount held,
        CharacterTriggerHand[] hands,
        float least
    )
    {
        var best = default((CharacterTriggerHand, Arrival)?);
        foreach (var hand in hands)
        {
            if (RoomInHand(held, hand, least) is var (room, cost))
            {
                (best, least) = ((hand, room), cost);
            }
        }
        return best;
    }

    private static (Arrival Room, float Cost)? RoomInHand(ArmsUpMount held, CharacterTriggerHand hand, float least)
    {
        var holder = hand.GetParentObject()!.Node;
        if (!MayHop(holder))
        {
            return null;
        }
        var stand = holder.Get<BehaviourModelBase>()!.GetCurModel()!;
        var home = holder.Position.WithZ(DepthOf(holder));
        var view = ViewFrom(holder, stand, home);
        view = view with { Others = view.Others.FindAll(it => it.Of?.IsWithin(held.Node) != true) };
        var before = view.HarmAt(home, holder.Position);
        var (area, place) = HeldUp(held, hand);
        // What they make room for had better be seen as well as a face.
        var thing = new Sight(0, area, default, area, MostOfFace, IsInHand: true).Moved(
            (place - held.Node.Position).XY
        );
        view = view with { Itself = [.. view.Itself, thing] };
        var neighbours = NeighboursOf(holder, home, view, IsAboard(view.Ground) ? Neighbourhood : BesideHolder);
        var self = new Stander(holder, stand, view, home);
        if (!IsAboard(view.Ground))
        {
            return MakeRoomFor(self, neighbours, view, HolderStep, before + least) is var (room, sum)
                ? (WithHolder(room), sum - before)
                : null;
        }
        if (LineUp(self, neighbours, withHeld: true) is not { } crew)
        {
            return null;
        }
        crew = WithHolder(crew);
        var cost = crew.Hops.Sum(hop => Math.Abs(hop.To.X - hop.Who.Node.Position.X));
        return cost < least ? (crew, cost) : null;

        Arrival WithHolder(Arrival room) =>
            Vec2.Distance(room.Place.XY, self.Home.XY) < SamePlace
                ? room
                : room with
                {
                    Hops = [.. room.Hops, (holder.Get<FrontRow>()!, room.Place)],
                };
    }

    /// <summary>Whoever is given a thing for both hands that those before them hide hops aside with it.</summary>
    public static void ShowCarried(Node thing)
    {
        var bearer = thing.GetAbove<CharacterBase>()!.Node;
        if (!MayHop(bearer))
        {
            return;
        }
        var model = bearer.Get<BehaviourModelBase>()!.GetCurModel()!;
        var view = ViewFrom(bearer, model, bearer.Position.WithZ(DepthOf(bearer)));
        var (carrier, carried) = (new Stander(bearer, model, view), new Stander(thing, model, view));
        if (carried.HarmBy(view.Others) < ForCheek)
        {
            return;
        }
        carrier.LookAround(view.Others, Neighbourhood, atHome: 0);
        var places =
            from it in carrier.Steps
            where it.Cost < Neighbourhood && carried.Harm(it.Step, view.Others) < ForCheek
            let place = carrier.LandingAfter(it.Step)
            where place is not null
            select place.Value;
        var best = places.FirstOrDefault(carrier.Home);
        if (best != carrier.Home)
        {
            FeetHolder.Drop(bearer.Get<FrontRow>()!, best);
        }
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
            let sight = new Sight(DepthOf(wearer), default, default, held.Area, MostInHand, IsInHand: true)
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
}
