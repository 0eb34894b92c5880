using Marrowvale.Content.Bathing;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Building;

// What there is to be seen around a thing, and of itself.
internal static partial class Crowd
{
    /// <summary>From a slide's end, around which riders' faces pass.</summary>
    private static readonly Vec2 RiderFace = new(-0.75f, 1.05f);
    private static readonly Vec2 RiderFaceSize = new(3, 0.9f);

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
        var here = AreaAround(thing, landing);
        return new(props.FindAll(it => it.Area.Overlaps(here)).ConvertAll(it => it.Prop), here, landing.Z + ForFace);
    }

    /// <summary>Of all that is drawn before a depth.</summary>
    private static Screens ScreensBefore(Node thing, Vec3 place, float depth, List<(Node Prop, Rect Area)> props)
    {
        var screens = new Screens([], AreaAround(thing, place), depth);
        props.ForEach(it => screens.AddBefore(depth, it.Prop));
        return screens;
    }

    private static Rect AreaAround(Node thing, Vec3 place)
    {
        var area = Faces.DrawnArea(thing, worn: true);
        return Rect.FromCenter(area.Center + (place - thing.Position).XY, area.Size + new Vec2(2 * ForFace, ForFace));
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
        if (thing.Get<DynamicObject>()?.m_IdleRotation == Vec3.Zero && !IsInPlace(thing))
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
        var sights = faces.ConvertAll(face => new Sight(
            0,
            default,
            default,
            face.Area,
            MostOfFace,
            IsInHand: IsInHand(face.Part)
        ));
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
        if (LyingOutlineOf(thing) is not null && BloomOf(thing) is { } bloom)
        {
            // A stalk alone is not seen to be a flower.
            sights.Add(new(0, default, default, bloom, MostInHand));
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
                sights.Add(new(0, area.Grown(Restless), default, area, MostOfProp, IsInHand: true));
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
        var staysThere = IsInPlace(thing);
        var sights = Frame(thing);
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
                var owner = InteractableObject.StaticGetParentObject(part);
                // Before a fire, anybody would seem to burn.
                var isFixed =
                    owner is DynamicObject ? owner.Node.Has<CompositorSnapper>() : owner?.Node.IsAlight != true;
                sights.Add(
                    new(DepthHere(part), default, default, area, MostOfFace, null, IsInHand(part), part, isFixed)
                );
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
                && (IsPerson(other) || staysThere || !(thing.IsWithin(other) || wearer.IsWithin(other)))
                && other.Get<ObjectToGUIBase>() is not { m_InGui: true }
                && (IsPerson(other) || IsInHand(other) || !NotThere.Contains(state))
                && (withParts || state != PlacementStates.IdleAfterSnap || !other.Has<CompositorSnapper>())
                && !(state == PlacementStates.IdleAfterSnap && IsShutAway(Faces.DrawnArea(other).Center, other))
            )
            {
                var (body, head) = OutlineOf(other);
                if (body.IsEmpty)
                {
                    continue;
                }
                var most =
                    IsPerson(other) ? MostOfPerson
                    : Lying.Contains(state) ? MostOfToy
                    : state is PlacementStates.IdleAfterSnap or StillGrowing || IsInHand(other) ? MostOfProp
                    : 1;
                var ink = IsPerson(other) ? null : new Ink(other, body);
                var isFixed = !IsPerson(other) && state is PlacementStates.IdleAfterSnap or StillGrowing;
                sights.Add(new(DepthHere(other), body, head, body, most, ink, IsInHand(other), other, isFixed));
                if (IsPerson(other) && (thing.Has<HatMount>() || thing.Has<Clothes>() || thing.IsWithin(other)))
                {
                    var legs = new Rect(body.X, body.Y, body.Width, body.Height / 2);
                    var mostOfLegs = thing.Has<Clothes>() ? MostOfShoes : MostOfLegs;
                    sights.Add(new(DepthOf(other), default, default, legs, mostOfLegs, Of: other));
                }
            }
        }
        sights.AddRange(
            props.Select(it => new Sight(DepthOf(it.Prop), default, default, it.Area, MostOfProp, IsScenery: true))
        );
        sights.AddRange(
            from slide in root.GetAllBelow<FrogSlide>()
            let end = slide.Node.Find(SlideWords.End)
            where end is not null && IsNear(end.Position)
            let rider = Rect.FromCenter(end.Position.XY + RiderFace, RiderFaceSize)
            select new Sight(DepthOf(slide.Node), default, default, rider, MostOfFace)
        );
        if (Array.Find(root.GetAllBelow<Pile>(), pile => pile.Given == thing)?.Node is { } source)
        {
            var (pile, own) = (Faces.DrawnArea(source), thing.Get<ObjectBottom>()!);
            var most = MostBeforeSource * own.m_Width * own.m_DrawnHeight / (pile.Width * pile.Height);
            sights.Add(new(DepthOf(source), default, default, pile, most));
        }
        return sights;

        // What floats beside a bather may be drawn behind what they hold up.
        float DepthHere(Node part) =>
            DepthOf(part)
            + (
                part.GetAbove<BathWater>() is { } bath && wearer.IsWithin(bath.Node)
                    ? part.Position.Z - wearer.Position.Z
                    : 0
            );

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
    /// <param name="thing">A flower or spade is also kept from lying down beyond the screen's sides, out of sight.</param>
    private static List<Sight> Frame(Node thing)
    {
        var camera = CameraControll.Instance.GetCamera();
        var (low, high) = (camera.ScreenToWorld(Vec2.Zero).XY, camera.ScreenToWorld(Screen.Size).XY);
        Rect above = new(high.X - Beyond, high.Y, 2 * Beyond, Beyond);
        Rect[] sides = [new(low.X - Beyond, low.Y, Beyond, high.Y - low.Y), new(high.X, low.Y, Beyond, high.Y - low.Y)];
        if (LyingOutlineOf(thing) is null)
        {
            // Who stands half beyond the screen's edge is seen again when it scrolls, but not at the world's end.
            var floor = CameraControll.Instance.Floorer.GetCurrentFloorRect();
            var (left, right) = SnoutOf(thing);
            sides = [sides[0] with { X = floor.Left + left - Beyond }, sides[1] with { X = floor.Right - right }];
        }
        return
        [
            .. from edge in (Rect[])[above, .. sides] select new Sight(OfButtons, edge, default, default, 1),
            .. from button in RoundButtons()
            select new Sight(OfButtons, button.Grown(AroundButton), default, default, 1),
        ];
    }

    /// <summary>How far an animal's head reaches beyond its face to either side.</summary>
    private static (float Left, float Right) SnoutOf(Node thing)
    {
        if (IsPerson(thing) || Faces.Of(thing) is not { } face)
        {
            return default;
        }
        var head = Faces.DrawnArea(Faces.HeadOf(thing)!);
        return (Math.Max(0, face.X - head.X), Math.Max(0, head.Right - face.Right));
    }

    /// <summary>As landings are measured: in water, where a thing ends up being drawn is another matter.</summary>
    public static float DepthOf(Node part) =>
        part.GetAllAbove<PositionBase>().LastOrDefault(it => it.GetHub() is not null)?.GetGamePosition().Z
        ?? part.Position.Z;

    /// <summary>Whether a seat, bed or plate has it, which may also lay it down.</summary>
    public static bool IsInPlace(Node thing) =>
        thing.Get<BehaviourModelBase>()?.GetCurModelType() == PlacementStates.IdleAfterSnap;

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

    /// <summary>Where a flower has its blossom once it lies down.</summary>
    private static Rect? BloomOf(Node thing)
    {
        if ((thing.Find("Sway/Stem/Bloom") ?? thing.Find("Star")) is not { } bloom)
        {
            return null;
        }
        var (area, turn) = (Faces.DrawnArea(bloom), thing.Get<DynamicObject>()!.m_IdleRotation.Z);
        var middle = thing.Position.XY + (area.Center - thing.Position.XY).Rotated(turn);
        return Rect.FromCenter(middle, area.Size);
    }

    /// <summary>Hair, horns and hats reach further than the rest, and a harpy's wings too.</summary>
    private static (Rect Body, Rect Head) OutlineOf(Node thing, bool worn = false)
    {
        if (thing.Has<CharacterHarpy>() && thing.Find("Scaler/HarpyBird") is { } bird)
        {
            // There is room above her tail.
            return (Faces.DrawnArea(bird, worn), Faces.DrawnArea(thing["Scaler/Model"], worn));
        }
        if (!IsPerson(thing))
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

    /// <summary>What a thing would see and hide around a landing.</summary>
    private sealed record View(
        Collider? Ground,
        bool IsPlain,
        bool IsInWater,
        List<Sight> Itself,
        List<Sight> Others,
        Screens? Screens
    )
    {
        public float Stride { get; } = StrideOf(Itself);

        public float HarmAt(Vec3 place, Vec3 now, bool isBack = false) =>
            Crowd.HarmAt(place, now, Itself, Others, Screens, isBack, MostOfSceneryFor(Stride));
    }

    /// <param name="Depth">How far back it stands.</param>
    /// <param name="Body">What it hides of others.</param>
    /// <param name="Head">The same.</param>
    /// <param name="Part">What has to be seen of it: its face, or a whole toy.</param>
    /// <param name="Most">The share of that which may be hidden.</param>
    /// <param name="Ink">Where in that part there is something to be seen, if not all over.</param>
    /// <param name="IsInHand">Whether somebody holds it up.</param>
    /// <param name="Of">Whom or what it is a part of, where that may move.</param>
    /// <param name="IsScenery">Whether it is fixed there, or grows.</param>
    private readonly record struct Sight(
        float Depth,
        Rect Body,
        Rect Head,
        Rect Part,
        float Most,
        Ink? Ink = null,
        bool IsInHand = false,
        Node? Of = null,
        bool IsScenery = false
    )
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
            // Of what somebody holds up, the other hand may show more.
            : Math.Min(IsInHand && Most == MostInHand ? ForLost : ForToy, ForToy / 2 * hidden / Most);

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
