namespace Marrowvale.Content.Building;

// Who makes room, so that a newcomer lands where the child let go.
internal static partial class Crowd
{
    /// <summary>Who finds a place so near by needs nobody to make room.</summary>
    private const float NearBy = 1.3f;

    /// <summary>How far a newcomer goes at most if others do.</summary>
    private const float LongestStep = OutOfReach;

    /// <summary>How far each of the others hops at most.</summary>
    private const float LongestHop = 2;

    /// <summary>As if each hop were so much longer, so that few have to.</summary>
    private const float ForHop = 0.3f;

    /// <summary>As if it were so much further for each neighbour whom a newcomer would land beyond.</summary>
    private const float ForPassing = 1.5f;

    /// <summary>Who is let go on somebody may as well land to either side of them.</summary>
    private const float OnSomebody = 0.25f;

    private const int MostHops = 3;

    /// <summary>Those further away have nothing to do with it.</summary>
    private const float Neighbourhood = 5;

    private const float SamePlace = 0.1f;

    /// <summary>Less than a step back, or who is to stand behind a fire would drop to right before it.</summary>
    private const float SameHeight = 0.25f;

    /// <summary>A hop ends on a shelf or deck from a little above it.</summary>
    private const float AboveLine = 0.1f;

    /// <summary>Where a thing lands, and who hops where before it does.</summary>
    /// <param name="Emptied">Whose hands put down what they hold, which would be lost from sight.</param>
    public sealed record Arrival(
        Vec3 Place,
        IReadOnlyList<(InteractableObject Who, Vec3 To)> Hops,
        IReadOnlyList<CharacterTriggerHand>? Emptied = null
    )
    {
        public void MakeRoom()
        {
            foreach (var hand in Emptied ?? [])
            {
                hand.UnMountForcedAll();
            }
            foreach (var (who, to) in Hops)
            {
                FeetHolder.Drop(who, to);
            }
        }
    }

    /// <summary>The same below a place.</summary>
    public static Arrival ArriveBelow(Node thing, StandardDynamicPlacementModel fall, Vec3 place) =>
        ArriveNear(thing, fall, LandingBelow(thing, fall, place).Position);

    /// <summary>The nearest place to a landing for what a child lets go. If that is far away, those who stand here make room.</summary>
    public static Arrival ArriveNear(Node thing, StandardDynamicPlacementModel fall, Vec3 landing)
    {
        var place = PlaceNear(thing, fall, landing);
        landing = BelowToyShelf(thing, fall, landing);
        var view = ViewFrom(thing, fall, landing);
        var isPutDown = IsPutDown(thing);
        var isNear =
            Vec2.Distance(place.XY, landing.XY) <= NearBy * view.Stride && view.HarmAt(place, thing.Position) < ForToy;
        if (isNear && place == landing)
        {
            return new(place, []);
        }
        var neighbours = NeighboursOf(thing, landing, view);
        var passing = neighbours.Sum(it => it.PassingAt(Vec3.Zero, landing.X, place.X));
        if (isNear && passing == 0)
        {
            return new(place, []);
        }
        var least = CostOf(place) + passing;
        var newcomer = new Stander(thing, fall, view, landing);
        if (
            IsAboard(view.Ground)
            && (
                thing.Has<CharacterBase>() || thing.Has<PrimitiveCharacterAnimator>() ? LineUp(newcomer, neighbours)
                : !isPutDown && !IsAboard(LandingBelow(thing, fall, place).Collider)
                    ? LineUp(newcomer, neighbours, withHeld: true)
                : null
            )
                is { } crew
        )
        {
            return crew;
        }
        var best =
            MakeRoomFor(newcomer, neighbours, view, LongestStep * view.Stride, least, onlyAside: isPutDown)?.Arrival
            ?? new(place, []);
        if (best.Hops.Count == 0 && CostOf(LandingBelow(thing, fall, best.Place).Position) >= least)
        {
            // From there it would drop a little further, to before somebody.
            best = new(place, []);
        }
        return best.Hops.Count > 0 || view.HarmAt(best.Place, thing.Position) < ForFace
            ? best
            : new(PlaceFurtherOn(best.Place), []);

        // It may be a long way to where a face is in sight.
        Vec3 PlaceFurtherOn(Vec3 here) =>
            new[] { here, here + Vec3.Left * Neighbourhood, here + Vec3.Right * Neighbourhood }
                .Where(it => CameraControll.Instance.IsInScreen(it, ScreenEdge))
                .Where(it => GoesOn(view.Ground, LandingBelow(thing, fall, it).Collider))
                .Select(it => it == here ? here : PlaceBelow(thing, fall, it))
                .DefaultIfEmpty(here)
                .MinBy(it => ViewFrom(thing, fall, it).HarmAt(it, thing.Position));

        // However wide a hat is, it is looked for at its wearer's feet.
        float CostOf(Vec3 at) =>
            Felt(LengthOf(at - landing) / (isPutDown ? 1 : view.Stride)) + view.HarmAt(at, thing.Position);
    }

    /// <summary>Those who stand before a seat, bed or plate make room for who or what has just got its place there.</summary>
    public static void ShowInPlace(Node thing)
    {
        var model = thing.Get<BehaviourModelBase>()!.GetCurModel()!;
        var here = thing.Position.WithZ(DepthOf(thing));
        var view = ViewFrom(thing, model, here);
        var neighbours = NeighboursOf(thing, here, view);
        var newcomer = new Stander(thing, model, view);
        List<Sight> around = [.. neighbours.SelectMany(it => it.After(Vec3.Zero))];
        if (newcomer.HarmBy(around) < ForToy)
        {
            return;
        }
        // Who sits can't come to meet them.
        LookAround(neighbours, view, LongestStep + LongestHop);
        if (Arrange(newcomer, Vec3.Zero, 0, neighbours, newcomer.Harm(Vec3.Zero, around)) is var (_, hops))
        {
            new Arrival(here, hops).MakeRoom();
        }
    }

    private static Stander[] NeighboursOf(Node thing, Vec3 place, View view, float within = Neighbourhood) =>
        [
            .. from row in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<FrontRow>()
            where MayHop(row.Node) && !row.Node.IsWithin(thing) && !thing.IsWithin(row.Node)
            let way = Vec2.Distance(row.Node.Position.XY, place.XY)
            where way < within
            orderby way
            select new Stander(row.Node, row.Get<BehaviourModelBase>()!.GetCurModel()!, view),
        ];

    /// <summary>Has neighbours find where they may hop, and gives all that stays where it is.</summary>
    private static List<Sight> LookAround(Stander[] neighbours, View view, float furthest)
    {
        var others = view.Others.FindAll(it => !Array.Exists(neighbours, one => it.Of?.IsWithin(one.Node) == true));
        // Who is hidden already need not mind.
        Array.ForEach(
            neighbours,
            it => it.LookAround(others, furthest * it.Stride, atHome: it.Harm(Vec3.Zero, others))
        );
        return others;
    }

    /// <summary>The best place around where others hop aside, if there is one that costs less than so much.</summary>
    private static (Arrival Arrival, float Cost)? MakeRoomFor(
        Stander newcomer,
        Stander[] neighbours,
        View view,
        float furthest,
        float least,
        bool onlyAside = false
    )
    {
        var others = LookAround(neighbours, view, LongestHop);
        newcomer.LookAround(others, furthest, atHome: 0, onlyAside);
        var best = default((Arrival, float)?);
        foreach (var (step, cost) in newcomer.Steps)
        {
            if (cost >= least)
            {
                break;
            }
            if (
                newcomer.LandingAfter(step) is { } spot
                && Arrange(newcomer, step, cost, neighbours, least) is var (sum, hops)
            )
            {
                (best, least) = ((new(spot, hops), sum), sum);
            }
        }
        return best;
    }

    /// <summary>Lets everybody around a newcomer hop aside, the nearest first, before whom the next may have to.</summary>
    private static (float Cost, List<(InteractableObject, Vec3)> Hops)? Arrange(
        Stander newcomer,
        Vec3 step,
        float cost,
        Stander[] neighbours,
        float least
    )
    {
        var placed = newcomer.After(step);
        var hops = new List<(InteractableObject, Vec3)>();
        var middle = newcomer.Home + step;
        var waiting = neighbours.OrderBy(it => Vec2.Distance(it.Home.XY, middle.XY)).ToList();
        while (waiting.Count > 0 && cost < least)
        {
            var next = waiting[0];
            waiting.RemoveAt(0);
            var (hop, more) = next.StepFor(placed, waiting, newcomer.Home.X, middle.X);
            cost += more;
            placed.AddRange(next.After(hop));
            if (hop != Vec3.Zero)
            {
                hops.Add((next.Node.Get<FrontRow>()!, next.LandingAfter(hop)!.Value));
            }
        }
        return cost < least && hops.Count <= MostHops ? (cost, hops) : null;
    }

    /// <summary>Who stands, lies or swims free, and isn't on the way.</summary>
    private static bool MayHop(Node thing) =>
        thing.Get<BehaviourModelBase>() is StandardDynamicBehaviourModel behaviour
        && behaviour.GetLockSession() == ""
        && behaviour.GetCurModel() is not null
        && !IsInHand(thing)
        && (
            Lying.Contains(behaviour.GetCurModelType())
            || behaviour.GetCurModelType() == DragonBehaviourModel.IdleGroundIdle
            // A ridden harpy hovers right above the deck, in line with all aboard.
            || (behaviour.GetCurModelType() == HarpyBehaviourModel.IdleGroundFly && IsAboard(thing))
        )
        && thing.Get<ObjectToGUIBase>() is not { m_InGui: true };

    /// <summary>Somebody who may stand a little further on.</summary>
    private sealed class Stander
    {
        private readonly PlacementModelBase _model;
        private readonly List<Sight> _itself;
        private readonly Screens? _screens;
        private readonly Vec3 _now;
        private readonly bool _isSeen;
        private readonly GravityManager.GravityFinalPosition _landing;
        private readonly Dictionary<Vec3, Vec3?> _landings = [];

        public Stander(Node node, PlacementModelBase model, View view, Vec3? landing = null)
        {
            (Node, _model, _screens, _now) = (node, model, view.Screens, node.Position);
            Home = landing ?? node.Position.WithZ(DepthOf(node));
            _itself = landing is null ? Itself(node, flips: node.LocalScale.X < 0) : view.Itself;
            Stride = StrideOf(_itself);
            _isSeen = CameraControll.Instance.IsInScreen(Home, landing is null ? 0 : -ScreenSurroundings);
            if (landing is null && SurfaceAbove(node, model, Home) is { } surface)
            {
                (Home, _now) = (surface, _now + surface - Home);
            }
            _landing = LandingBelow(node, model, Home);
            if (IsOnLine)
            {
                Home += Vec3.Up * AboveLine;
                _landing = LandingBelow(node, model, Home);
            }
        }

        public Node Node { get; }

        public Vec3 Home { get; private set; }

        public Collider? Ground => _landing.Collider;

        /// <summary>How far its face reaches to both sides.</summary>
        public (float Left, float Right) Face =>
            ExtentOf(_itself.Where(it => it.Most == MostOfFace && !it.IsInHand).Select(it => it.Part));

        /// <summary>The same of all that may hide others.</summary>
        public (float Left, float Right) Outline(bool withHeld) =>
            ExtentOf(_itself.Where(it => withHeld || !it.IsInHand).SelectMany(it => (Rect[])[it.Body, it.Head]));

        /// <summary>As on a deck or shelf, where there is only aside.</summary>
        private bool IsOnLine => Ground?.Node.LocalAngles.X == 0;

        public float Stride { get; }

        /// <summary>Where it may go, the best first, and what that costs while nobody is in the way.</summary>
        public List<(Vec3 Step, float Cost)> Steps { get; private set; } = [];

        public void LookAround(List<Sight> others, float furthest, float atHome, bool onlyAside = false)
        {
            Steps =
            [
                .. from step in Crowd.Steps.Prepend(Vec3.Zero)
                let way = LengthOf(step)
                where way <= furthest && (!(IsOnLine || onlyAside) || step.Y == 0)
                let cost = way / Stride
                    + Math.Max(
                        0,
                        HarmAt(Home + step, _now, _itself, others, _screens, mostOfScenery: MostOfSceneryFor(Stride))
                            - atHome
                    )
                orderby cost
                select (step, cost),
            ];
        }

        /// <summary>The least that it must go aside for others, without changing sides with the newcomer.</summary>
        public (Vec3 Step, float Cost) StepFor(List<Sight> placed, List<Stander> waiting, float before, float after)
        {
            var (best, least) = (Vec3.Zero, PassingAt(Vec3.Zero, before, after) + Harm(Vec3.Zero, placed));
            if (least == 0)
            {
                return (best, 0);
            }
            foreach (var (step, cost) in Steps)
            {
                if (cost + ForHop >= least)
                {
                    break;
                }
                if (IsOnLine && (Home.X - before) * (Home.X + step.X - after) < 0)
                {
                    continue;
                }
                var sum = cost + ForHop + PassingAt(step, before, after) + Harm(step, placed);
                if (sum < least)
                {
                    sum += waiting.Sum(it => Math.Min(ForHop, Harm(step, it.After(Vec3.Zero))));
                }
                if (sum < least && LandingAfter(step) is not null)
                {
                    (best, least) = (step, sum);
                }
            }
            return (best, least);
        }

        /// <summary>What it costs if it and a newcomer, who comes to stand elsewhere than where they were let go, change sides.</summary>
        public float PassingAt(Vec3 step, float before, float after) =>
            _itself.Exists(it => it.Most == MostOfFace)
            && Math.Abs(Home.X - before) > OnSomebody
            && (Home.X - before) * (Home.X + step.X - after) < 0
                ? ForPassing
                : 0;

        public List<Sight> After(Vec3 step)
        {
            var by = (Home + step - _now).XY;
            return _itself.ConvertAll(part => part.Moved(by) with { Depth = Home.Z + step.Z });
        }

        /// <summary>Where on the same ground it comes down so much further on.</summary>
        public Vec3? LandingAfter(Vec3 step)
        {
            if (!_landings.TryGetValue(step, out var landing))
            {
                var found = LandingBelow(Node, _model, Home + step);
                var isThere =
                    GoesOn(_landing.Collider, found.Collider)
                    && Math.Abs(found.Position.X - _landing.Position.X - step.X) < SamePlace
                    && Math.Abs(found.Position.Y - _landing.Position.Y - step.Y) < SameHeight
                    && (
                        !_isSeen
                        || CameraControll.Instance.IsInScreen(
                            Home + step,
                            IsAboard(found.Collider) ? BeyondEdge : ScreenEdge
                        )
                    );
                _landings[step] = landing = isThere ? Home + step : null;
            }
            return landing;
        }

        /// <summary>Who swims has sunk below the water's line, or even to where there is only the shore.</summary>
        private static Vec3? SurfaceAbove(Node swimmer, PlacementModelBase model, Vec3 place)
        {
            if (swimmer.Get<BehaviourModelBase>()!.GetCurModelType() != PlacementStates.IdleOcean)
            {
                return null;
            }
            for (var rise = 0f; rise < HeightOfSitter; rise += AboveLine)
            {
                if (LandingBelow(swimmer, model, place + Vec3.Up * rise).Parent == swimmer.Parent)
                {
                    return place + Vec3.Up * rise;
                }
            }
            return null;
        }

        private (float Left, float Right) ExtentOf(IEnumerable<Rect> parts)
        {
            Rect[] drawn = [.. parts.Where(it => !it.IsEmpty)];
            return drawn.Length == 0
                ? default
                : (_now.X - drawn.Min(it => it.Left), drawn.Max(it => it.Right) - _now.X);
        }

        /// <summary>How badly others hide its face, or the whole of a toy. Somebody's body need not be in sight.</summary>
        public float HarmBy(List<Sight> others) =>
            HarmAt(Home, _now, _itself.FindAll(it => it.Most != MostOfPerson), others);

        public float Harm(Vec3 step, List<Sight> others) => HarmAt(Home + step, _now, _itself, others);
    }
}
