using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.WitchHouse;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Building;

/// <summary>
/// Where a thing falls that nobody takes. If that is behind somebody, it falls at their feet instead, as if it had been let
/// go over them; and in front of somebody, it falls beside them. What is only tapped goes back to where it was.
/// </summary>
internal sealed partial class FrontRow : InteractableObject, ILandsBesideOthers
{
    /// <summary>How far what stands in a basket may reach up over its carrier's face.</summary>
    private const float MostOfChin = 0.2f;

    /// <summary>How much lower than an empty one a full basket is carried at most.</summary>
    private const float LowestBasket = 1.2f;

    /// <summary>A bird whose feet are so much lower than a mount's is put down there, not up on the saddle.</summary>
    private const float BesideMount = 0.2f;

    private const float FirstOfAll = float.MinValue;

    /// <summary>Further back than anybody's own offer.</summary>
    private const float LastOfAll = 1000;

    /// <summary>A thing that is held for longer is meant for whoever it is held over.</summary>
    private const float LongestTap = 0.45f;

    /// <summary>How long after its release a thing has its place on a seat or plate.</summary>
    private const float Settling = 0.5f;

    private Vec3 _start;
    private float _since;

    /// <summary>The hand or head that it was taken from, until the finger carries it off.</summary>
    private CharacterTrigger? _wearer;

    /// <summary>The seat that somebody was taken from, likewise.</summary>
    private SnapperHolder? _seat;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var drag = Get<BehaviourModelBase>()?.GetCurModel() as StandardDraggingPlacementModel;
        (_start, _since, _wearer) = (mousePosition, Clock.Time, drag?.TakenFrom.OrNull()?.Get<CharacterTrigger>());
        _seat = Node.Has<CharacterSnapper>() && drag?.TakenFrom.OrNull() is { } spot ? HolderAt(spot) : null;
        drag?.TakenFrom.OrNull()?.GetAbove<FrontRow>()?.RiseWhenEmptier();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        if (Vec2.Distance(mousePosition.XY, _start.XY) > StandardDraggingPlacementModel.StillWithin)
        {
            (_wearer, _seat) = (null, null);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (Get<BehaviourModelBase>()?.GetCurModel() is StandardZigZagPlacementModel)
        {
            DriftInSight();
            return;
        }
        if (
            Get<ObjectToGUIBase>() is { m_InGui: true }
            || Get<BehaviourModelBase>()?.GetCurModel() is not StandardStandardPostDragPlacementModel release
        )
        {
            return;
        }

        HangBelowFace();
        StayInView(release);
        StayBesideMount(release);
        SparePawsBehind(release);
        RideWithFullHands(release);
        StayBesideShoes(release);
        SpareGift(release);
        HoldWhatMouthRefuses(release);
        var source = SourceTapped(mousePosition.XY);
        if (source != null)
        {
            StayOutOf(source, release);
        }
        if (source == null || !SpareFullHand(release))
        {
            TakeHandInSight(release);
        }
        TakeBesideWorn(release);
        FeedOpenMouth(release, mousePosition.XY);
        var isTap = Clock.Time - _since < LongestTap;
        if (isTap && release.GetParameters() is PutBackPlacementModelParams)
        {
            AddInteraction(this, this, null, FirstOfAll);
        }
        else if (isTap && Array.Find(GetAll<Mount>(), it => _wearer.OrNull()?.CanMount(it) == true) is { } worn)
        {
            AddInteraction(this, this, () => _wearer!.Mount(worn), FirstOfAll);
        }
        else if (isTap && Get<CharacterSnapper>() is { } sitter && _seat.OrNull()?.CanSnap(sitter) == true)
        {
            // Another seat may be as near.
            AddInteraction(this, this, () => _seat!.Snap(sitter), FirstOfAll);
        }
        else if (
            release is StandardGravityPlacementModel fall
            && fall.GetParameters() is not PutBackPlacementModelParams
        )
        {
            FallInSight(fall);
        }
        else if (release is DragonPostDragPlacementModel or HarpyPostDragPlacementModel)
        {
            HoverInSight(release);
        }
        else if (Get<BehaviourModelBase>() is StandardLeviathanBehaviourModel)
        {
            FloatInSight(release);
        }
        else if (
            release is LeviathanInertionGravityPlacementModel glide
            && (Node.Has<ScateboardSnapperHolder>() || Node.Has<CharacterBase>())
        )
        {
            AddInteraction(this, this, () => RideWords.GlideInSight(Node, glide), LastOfAll);
        }
        else if (release is ConstructableShipIdlePlacementModel hover)
        {
            AddInteraction(this, this, () => RideWords.GlideInSight(Node, hover), LastOfAll);
        }
        RunDelayed<FrontRow>(row => row.ShowInPlace(), Settling);
    }

    public Vec3 PlaceNear(Vec3 landing, StandardDynamicPlacementModel fall)
    {
        if (!Node.Has<HatMount>() || !Crowd.IsPutDown(Node))
        {
            return Crowd.PlaceNear(Node, fall, landing);
        }
        // A hat belongs at its wearer's feet, whatever lies there.
        var arrival = Crowd.ArriveNear(Node, fall, landing);
        arrival.MakeRoom();
        return arrival.Place;
    }

    private void ShowInPlace()
    {
        if (Crowd.IsInPlace(Node) && !Node.Has<CompositorSnapper>())
        {
            Crowd.ShowInPlace(Node);
        }
        else if (Get<BodyMount>()?.IsMounted() == true)
        {
            Crowd.ShowCarried(Node);
        }
    }

    /// <summary>
    /// A holder at the view's edge doesn't take it to where it would be gone from the screen, unless that is so large that
    /// it was let go right on it, nor one that somebody carries to before their face.
    /// </summary>
    private void StayInView(StandardStandardPostDragPlacementModel release)
    {
        // Stickers are stuck in on another camera, and who sits down at the edge is still seen a little.
        if (
            Get<Snapper>() is not { } thing
            || thing is CharacterSnapper
            || !Node.IsWithin(DestinationManager.Instance.m_GameWorldRoot)
        )
        {
            return;
        }
        foreach (var (spot, _) in release.GetPostDragResolver()!.OffersOf<Node>().ToArray())
        {
            var holder = HolderAt(spot);
            if (
                holder != null
                && PlacesOf(thing, holder)
                    .Any(place =>
                        !IsInView(place.Position.X) && !IsRightOn(holder) || HidesCarrier(holder, place.Position.XY)
                    )
            )
            {
                AddInteraction(this, spot, null, float.MaxValue);
            }
        }

        bool IsInView(float x)
        {
            var half = Get<ObjectBottom>()!.m_Width / 2;
            return CameraControll.Instance.IsInScreen(new(x - half, 0), 0)
                || CameraControll.Instance.IsInScreen(new(x + half, 0), 0);
        }

        bool IsRightOn(SnapperHolder holder)
        {
            var (own, whole) = (Faces.DrawnArea(Node), Faces.DrawnArea(holder.GetParentObject()?.Node ?? holder.Node));
            return whole.Contains(own.Min) && whole.Contains(own.Max);
        }
    }

    /// <summary>The taller the things in a basket, the lower it is carried.</summary>
    private void HangBelowFace()
    {
        if (
            Node.Has<BodyMount>()
            && Node.GetAllBelow<WidthUnlimitedSnapperHolder>() is [_, ..]
            && FindInObjectScope(Node, CharacterTriggerBody.Mark) is { } grip
        )
        {
            var bottom = Get<ObjectBottom>()!;
            var above = Faces.DrawnArea(Node, worn: true).Top - Faces.DrawnArea(Node).Top;
            var top = bottom.m_Center.Y + bottom.m_DrawnHeight + Math.Min(above, LowestBasket);
            grip.LocalPosition = grip.LocalPosition.WithY(top - WearWords.AboveHands);
        }
    }

    /// <summary>Its carrier lifts a basket again when something tall is taken out.</summary>
    private void RiseWhenEmptier()
    {
        if (Get<BodyMount>()?.IsMounted() == true && FindInObjectScope(Node, CharacterTriggerBody.Mark) is { } grip)
        {
            var before = grip.LocalPosition;
            HangBelowFace();
            Node.LocalPosition += before - grip.LocalPosition;
        }
    }

    /// <summary>A hen or duck that is put down at a mount's feet doesn't fly up onto the saddle.</summary>
    private void StayBesideMount(StandardStandardPostDragPlacementModel release)
    {
        if (!Node.Has<PrimitiveCharacterAnimator>())
        {
            return;
        }
        foreach (var (spot, _) in release.GetPostDragResolver()!.OffersOf<Node>().ToArray())
        {
            if (
                spot.GetAbove<HorseSHA>() is { } saddle
                && FeetHolder.FootOf(Node) < FeetHolder.FootOf(saddle.m_Horse.Node) - BesideMount
            )
            {
                AddInteraction(this, spot, null, float.MaxValue);
            }
        }
    }

    /// <summary>Whether it would stand before the face of whoever holds the basket that is to take it.</summary>
    private bool HidesCarrier(SnapperHolder basket, Vec2 place)
    {
        var carrier = basket.GetParentObject()?.Node.Parent?.GetAllAbove<Character>().FirstOrDefault();
        if (carrier == null || Faces.Of(carrier.Node) is not { } face)
        {
            return false;
        }
        var size = Faces.DrawnArea(Node).Size;
        var standing = new Rect(place.X - size.X / 2, place.Y, size.X, size.Y);
        return standing.Overlaps(face) && standing.Top > face.Y + face.Height * MostOfChin;
    }

    private static SnapperHolder? HolderAt(Node spot) =>
        Array.Find(spot.GetAllAbove<SnapperHolder>(), it => it.GetSnapTransforms().Contains(spot));

    /// <summary>Where a holder may put a thing: into the nearest of its free spots, but a heap into any.</summary>
    private static IEnumerable<Node> PlacesOf(Snapper thing, SnapperHolder holder) =>
        holder is HeapSnapperHolder
            ? holder
                .GetSnapTransforms()
                .Zip(holder.GetSnappedSnappers())
                .Where(it => it.Second == null)
                .Select(it => it.First)
        : holder.GetFreeSpotIndex(thing) is >= 0 and var index ? [holder.GetSnapTransform(index)]
        : [];

    /// <summary>A shut door hides the holders behind it, not the ground before it.</summary>
    private static float BeforeBlockers(StandardStandardPostDragPlacementModel release) =>
        release
            .GetPostDragResolver()!
            .OffersOf<PhysicsBody>()
            .Select(blocker => MathF.BitDecrement(blocker.Offer.Zet))
            .Append(LastOfAll)
            .Min();

    private void FallInSight(StandardGravityPlacementModel fall)
    {
        if (Get<CharacterSnapper>() is { } person && SeatBelow.Find(person) is var (sitDown, depth))
        {
            AddInteraction(this, this, sitDown, Math.Max(depth, BehindBeds(fall)));
        }
        else if (
            Get<Snapper>() is { } thing
            && BasketBelow.Find(thing, fall, BeforeBlockers(fall)) is var (basket, before)
        )
        {
            AddInteraction(this, this, () => basket.Snap(thing), before);
        }
        else if (
            SwimmersBelow(fall) is var swimmers
            && IslandShip.PlaceAboard(Node, alsoFromAbove: swimmers.Length > 0) is { } deck
            && (FallsPlainly(fall) || MayFly(fall))
        )
        {
            Array.ForEach(swimmers, feet => AddInteraction(this, feet, null, float.MaxValue));
            AddInteraction(this, this, () => Arrive(Crowd.ArriveBelow(Node, fall, deck), fall), BeforeBlockers(fall));
        }
        else if (Get<Snapper>() is { } snapper && FindPlace(snapper) is { } feet)
        {
            AddInteraction(this, this, () => feet.Snap(snapper), BeforeBlockers(fall));
        }
        else if (
            (FallsPlainly(fall) || MayFly(fall))
            && Crowd.ArriveNear(Node, fall, fall.Surface) is var arrival
            && (arrival.Place != fall.Surface || arrival.Hops.Count > 0)
        )
        {
            AddInteraction(this, this, () => Arrive(arrival, fall), BeforeBlockers(fall));
        }
    }

    /// <summary>The feet of those in the water, to which nobody is drawn down who comes aboard.</summary>
    private static Node[] SwimmersBelow(StandardGravityPlacementModel fall) =>
        [
            .. from offer in fall.GetPostDragResolver()!.OffersOf<Node>()
            let feet = offer.Taker
            where feet.Parent?.Has<FeetHolder>() == true && !feet.IsWithin(DestinationManager.Instance.m_Ship)
            select feet,
        ];

    /// <summary>A bed on a ledge takes whoever is let go over it, whatever there is to sit on below.</summary>
    private static float BehindBeds(StandardGravityPlacementModel fall)
    {
        var front = BeforeBlockers(fall);
        return fall.GetPostDragResolver()!
            .OffersOf<Node>()
            .Where(it => it.Taker.Parent?.Has<FeetHolder>() != true && it.Offer.Zet < front)
            .Select(it => MathF.BitIncrement(it.Offer.Zet))
            .Append(float.MinValue)
            .Max();
    }

    private void HoverInSight(StandardStandardPostDragPlacementModel release)
    {
        var thing = Get<DynamicObject>()!;
        var hover = StandardGravityPlacementModel.GetFallPosition(release, thing, leviathan: true).Position;
        var inLine = release.InLineWithGround(hover);
        float? behind = release is HarpyPostDragPlacementModel ? release.FindLanding().Position.Z : null;
        var place =
            inLine == hover ? Crowd.PlaceInAir(Node, hover, behind: behind) : Crowd.PlaceNear(Node, release, inLine);
        if (place != inLine)
        {
            AddInteraction(this, this, HoverThere, BeforeBlockers(release));
        }

        void HoverThere() =>
            Get<BehaviourModelBase>()!
                .CreatePlacementModel(
                    ColorDragonBehaviourModel.PostDragFly,
                    parameters: new PutBackPlacementModelParams(place, thing.m_IdleRotation)
                );
    }

    /// <summary>A balloon leaves every face free, wherever it hangs.</summary>
    private void FloatInSight(StandardStandardPostDragPlacementModel release)
    {
        var thing = Get<DynamicObject>()!;
        var hover = StandardGravityPlacementModel.GetFallPosition(release, thing, leviathan: true).Position;
        var place = Crowd.PlaceInAir(Node, hover);
        if (place != hover)
        {
            AddInteraction(
                this,
                this,
                () =>
                    Get<BehaviourModelBase>()!
                        .CreatePlacementModel(
                            PlacementStates.PostDrag,
                            parameters: new PutBackPlacementModelParams(place, thing.m_IdleRotation)
                        ),
                BeforeBlockers(release)
            );
        }
    }

    /// <summary>Clouds are behind everybody, and behind the foremost props.</summary>
    private void DriftInSight()
    {
        var here = Node.Position;
        var depth = Get<RandomZigZagEntity>()?.m_startZ;
        var place = Crowd.PlaceInAir(Node, here.WithZ(LastOfAll), rises: true, drawnAt: depth).WithZ(here.Z);
        if (place != here)
        {
            Get<BehaviourModelBase>()!
                .CreatePlacementModel(
                    PlacementStates.PostDrag,
                    parameters: new ZigZagPlacementParams
                    {
                        m_Area = StandardZigZagPlacementModel.AreaAround(place),
                        m_SpeedDistance = RandomZigZagEntity.UsualSpeedDistance,
                        m_SpeedDistanceLimitation = RandomZigZagEntity.UsualSpeedDistanceLimitation,
                    }
                );
        }
    }

    private bool MayFly(StandardGravityPlacementModel fall) =>
        fall
            is DragonGravityPlacementModel
                or BabyBedRockingPlacementModel
                or PapugaGravityPlacementModel
                or DrillToolStandardGravityPlacementModel
        || Node.Has<CharacterBase>()
        || Get<BehaviourModelBase>() is LeviathanInertionBehaviourModel;

    private bool FallsPlainly(StandardGravityPlacementModel fall) =>
        fall.GetType() == typeof(StandardGravityPlacementModel)
        && Get<BehaviourModelBase>()!.GetCurModelType() == PlacementStates.PostDrag;

    private void Arrive(Crowd.Arrival arrival, StandardGravityPlacementModel fall)
    {
        arrival.MakeRoom();
        FallTo(arrival.Place, fall);
    }

    /// <summary>Birds and dragons come down in states of their own, which their young wait for, and a cradle rocks.</summary>
    private void FallTo(Vec3 place, StandardGravityPlacementModel fall)
    {
        if (FallsPlainly(fall))
        {
            FeetHolder.Drop(this, place);
            return;
        }
        var behaviour = Get<BehaviourModelBase>()!;
        behaviour.UnLockForced();
        behaviour.CreatePlacementModel(
            behaviour.GetCurModelType(),
            parameters: new PutBackPlacementModelParams(place, Get<DynamicObject>()!.m_IdleRotation)
        );
    }

    /// <summary>The foremost of those who would hide it one after the other.</summary>
    private static FeetHolder? FindPlace(Snapper thing)
    {
        var others = DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<FeetHolder>();
        var (foot, last) = (FeetHolder.LandingOf(thing.Node), default(FeetHolder));
        while (Array.Find(others, one => one.Covers(thing.Node, foot) && one.CanSnap(thing)) is { } next)
        {
            (foot, last) = (next.Front, next);
        }
        return last;
    }
}
