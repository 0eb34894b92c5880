using Marrowvale.Game.Characters;
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.WitchHouse;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Building;

/// <summary>
/// Where a thing falls that nobody takes. If that is behind somebody, it falls at their feet instead, as if it had been let
/// go over them; and in front of somebody, it falls beside them. What is only tapped goes back to where it was.
/// </summary>
internal sealed class FrontRow : InteractableObject, ILandsBesideOthers
{
    /// <summary>It stays in the hand that it was given to if it hides no more than a cheek.</summary>
    private const float ForAim = 1.1f;

    /// <summary>Nor does it change hands for a little less.</summary>
    private const float LeastGain = 0.5f;

    /// <summary>Still less does it go to somebody else, or into a full hand.</summary>
    private const float LeastGainElsewhere = 1.7f;

    /// <summary>What reaches no further over a neighbour was not meant for them.</summary>
    private const float Sleeve = 0.2f;

    /// <summary>What is let go over no more than the edge of a held thing was not meant to take its place.</summary>
    private const float Rim = 0.12f;

    /// <summary>What is held lower than that before somebody isn't meant for their mouth.</summary>
    private const float BelowMouth = 0.2f;

    /// <summary>How far what stands in a basket may reach up over its carrier's face.</summary>
    private const float MostOfChin = 0.2f;

    /// <summary>How much lower than an empty one a full basket is carried at most.</summary>
    private const float LowestBasket = 1.2f;

    /// <summary>A bird whose feet are so much lower than a mount's is put down there, not up on the saddle.</summary>
    private const float BesideMount = 0.2f;

    private const float FirstOfAll = float.MinValue;

    /// <summary>Further back than anybody's own offer.</summary>
    private const float LastOfAll = 1000;

    /// <summary>Behind what else may take a food, but before somebody's feet.</summary>
    private const float AfterHands = FeetHolder.LastOfAll - 1;
    private const float AroundFood = 2.5f;

    /// <summary>A thing that is held for longer is meant for whoever it is held over.</summary>
    private const float LongestTap = 0.45f;

    private Vec3 _start;
    private float _since;

    /// <summary>The hand or head that it was taken from, until the finger carries it off.</summary>
    private CharacterTrigger? _wearer;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var drag = Get<BehaviourModelBase>()?.GetCurModel() as StandardDraggingPlacementModel;
        (_start, _since, _wearer) = (mousePosition, Clock.Time, drag?.TakenFrom.OrNull()?.Get<CharacterTrigger>());
        drag?.TakenFrom.OrNull()?.GetAbove<FrontRow>()?.RiseWhenEmptier();
    }

    public override void ActionStay(Vec3 mousePosition) =>
        _wearer =
            Vec2.Distance(mousePosition.XY, _start.XY) > StandardDraggingPlacementModel.StillWithin ? null : _wearer;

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
        HoldWhatMouthRefuses(release);
        if (!SpareFullHand(release, mousePosition.XY))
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
    }

    public Vec3 PlaceNear(Vec3 landing, StandardDynamicPlacementModel fall) => Crowd.PlaceNear(Node, fall, landing);

    /// <summary>
    /// A holder at the view's edge doesn't take it to where it would be gone from the screen, nor one that somebody carries
    /// to before their face.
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
            var holder = Array.Find(spot.GetAllAbove<SnapperHolder>(), it => it.GetSnapTransforms().Contains(spot));
            if (
                holder != null
                && PlacesOf(thing, holder)
                    .Any(place => !IsInView(place.Position.X) || HidesCarrier(holder, place.Position.XY))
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

    /// <summary>What somebody won't eat they still hold, if it is let go on their chest, where a hand reaches for it.</summary>
    private void HoldWhatMouthRefuses(StandardStandardPostDragPlacementModel release)
    {
        if (
            Get<FoodParameters>() is not { } food
            || release.GetPostDragResolver()!.OffersOf<CharacterTriggerHand>().FirstOrDefault()
                is not
                ({ } hand, var offer)
            || Array.TrueForAll(
                hand.GetParentObject()!.GetAllBelow<CharacterTriggerHand>(),
                palm => palm.m_MountedObject != null
            )
        )
        {
            return;
        }
        foreach (var (mouth, refusal) in release.GetPostDragResolver()!.OffersOf<MouthEater>().ToArray())
        {
            if (
                mouth.GetParentObject() == hand.GetParentObject()
                && !mouth.IsFoodLiked(food.GetFoodTypes())
                && refusal.Zet <= offer.Zet
                && Faces.DrawnArea(Node).Center.Y < mouth.Node.Position.Y - BelowMouth
            )
            {
                AddInteraction(this, hand, offer.Delegate, MathF.BitDecrement(refusal.Zet));
            }
        }
    }

    /// <summary>What a mere tap brings out of a barrel pushes nothing out of the hand of whoever stands beside it.</summary>
    private bool SpareFullHand(StandardStandardPostDragPlacementModel release, Vec2 finger)
    {
        if (
            Clock.Time - _since >= LongestTap
            || Vec2.Distance(finger, _start.XY) > StandardDraggingPlacementModel.StillWithin
            || Get<ArmsUpMount>() is not { } held
            || release.GetPostDragResolver()!.OffersOf<CharacterTriggerHand>().FirstOrDefault()
                is not
                ({ m_MountedObject: not null } hand, var offer)
            || !Array.Exists(
                DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<Pile>(),
                pile => pile.Given == Node
            )
        )
        {
            return false;
        }
        var free = Array.Find(
            hand.GetParentObject()!.GetAllBelow<CharacterTriggerHand>(),
            palm => palm.m_MountedObject == null && palm.CanMount(held) && held.CanBeMounted(palm)
        );
        AddInteraction(
            this,
            hand,
            free == null ? null : () => free.Mount(held),
            free == null ? float.MaxValue : offer.Zet
        );
        return true;
    }

    /// <summary>
    /// Of somebody who stands beside others, the outer hand takes it, or it would be lost behind them or hide a face. If
    /// neither will do, a neighbour over whom it was let go as well may have the better one. A full hand lets go of what it
    /// holds, as ever. Whoever hides in a bush leaves it to those in front.
    /// </summary>
    private void TakeHandInSight(StandardStandardPostDragPlacementModel release)
    {
        if (
            Get<ArmsUpMount>() is not { } held
            || release.GetPostDragResolver()!.OffersOf<CharacterTriggerHand>().FirstOrDefault()
                is not
                ({ } reached, var offer)
        )
        {
            return;
        }
        var front = BeforeBlockers(release);
        var isHidden = offer.Zet > front;
        var hand = isHidden ? reached : MeantHand(held, reached);
        var harm = isHidden ? float.MaxValue : Crowd.HarmInHand(held, hand);
        if (harm <= ForAim)
        {
            TakeWith(hand);
            return;
        }
        var area = Faces.DrawnArea(Node);
        // For the sake of a button or a keg, nobody lets go of what the other hand holds.
        var grave = isHidden ? harm : Crowd.HarmInHand(held, hand, isGrave: true);
        var better =
            from palm in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterTriggerHand>()
            where palm != hand && palm.CanMount(held) && held.CanBeMounted(palm) && palm.Node.Position.Z <= front
            let isOwn = palm.GetParentObject() == hand.GetParentObject()
            let isFull = palm.m_MountedObject != null
            let body = Faces.DrawnArea(palm.GetParentObject()!.Node).Grown(-Sleeve)
            where isOwn || !isFull && (isHidden ? body.Overlaps(area) : body.Contains(area.Center))
            let cost = Crowd.HarmInHand(held, palm) + (isOwn && !isFull ? LeastGain : LeastGainElsewhere)
            where cost < (isFull ? grave : harm)
            // It may as well be under a button as behind a cat for good.
            where isFull || isHidden || Crowd.HarmInHand(held, palm, isGrave: true) <= grave
            orderby cost
            select palm;
        TakeWith(better.FirstOrDefault() ?? hand);

        void TakeWith(CharacterTriggerHand other)
        {
            if (other != reached)
            {
                AddInteraction(this, reached, () => other.Mount(held), isHidden ? other.Node.Position.Z : offer.Zet);
            }
        }
    }

    /// <summary>
    /// What is let go over somebody's head is meant for them, even if only a hand behind them reaches it. A free hand comes
    /// before a full one, unless the thing is let go right on what that holds.
    /// </summary>
    private CharacterTriggerHand MeantHand(ArmsUpMount held, CharacterTriggerHand reached)
    {
        var owner = reached.GetParentObject()!.Node;
        var middle = Faces.DrawnArea(Node).Center;
        var before =
            from person in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>()
            where person.Node.Position.Z < owner.Position.Z && !person.Node.IsWithin(owner)
            where Faces.HeadOf(person.Node) is { } head && Faces.DrawnArea(head).Grown(-Sleeve).Contains(middle)
            orderby person.Node.Position.Z
            select FreeHandOf(person.Node);
        return before.FirstOrDefault(hand => hand is not null)
            ?? (
                reached.m_MountedObject is { } full && !Faces.DrawnArea(full.Node).Grown(-Rim).Contains(middle)
                    ? FreeHandOf(owner)
                    : null
            )
            ?? reached;

        CharacterTriggerHand? FreeHandOf(Node person) =>
            person
                .GetAllBelow<CharacterTriggerHand>()
                .Where(palm => palm.m_MountedObject == null && palm.CanMount(held) && held.CanBeMounted(palm))
                .MinBy(palm => Crowd.HarmInHand(held, palm));
    }

    /// <summary>
    /// What is let go over somebody's tall hat, or over what they hold up, is meant for them, so a free hand takes it.
    /// </summary>
    private void TakeBesideWorn(StandardStandardPostDragPlacementModel release)
    {
        if (Get<ArmsUpMount>() is not { } held || release.GetPostDragResolver()!.OffersOf<CharacterTriggerHand>().Any())
        {
            return;
        }
        var middle = Faces.DrawnArea(Node).Center;
        var hands =
            from worn in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<Mount>()
            // Food goes to the mouth that opens for it.
            where worn is HatMount || (worn is ArmsUpMount && !Node.Has<FoodParameters>())
            where worn.Node != Node && worn.IsMounted() && Faces.DrawnArea(worn.Node).Contains(middle)
            from palm in worn.GetAbove<CharacterBase>()?.GetAllBelow<CharacterTriggerHand>() ?? []
            where palm.m_MountedObject == null && palm.CanMount(held) && held.CanBeMounted(palm)
            orderby Crowd.HarmInHand(held, palm)
            select palm;
        if (hands.FirstOrDefault() is { } hand)
        {
            AddInteraction(this, hand, () => hand.Mount(held), hand.Node.Position.Z + AfterHands);
        }
    }

    /// <summary>
    /// A mouth opens for food that touches it with any part, and eats it if no hand or plate takes it. It also eats what has
    /// slipped beside the head and would only fall to the ground.
    /// </summary>
    private void FeedOpenMouth(StandardStandardPostDragPlacementModel release, Vec2 finger)
    {
        const PhysicsBodyType Contact = PhysicsBodyType.DynamicInteraction;
        if (Get<FoodParameters>() is not { } food)
        {
            return;
        }
        var grid = PhysicsBroadphase.Instance;
        var zone = grid.AddSimulationZone(new(finger, AroundFood, Contact));
        var touched =
            from own in GetAllBelow<PhysicsBody>()
            where own.IsEnabled() && own.m_BodyType == Contact && own.GetRoot() == Node
            from other in grid.GetCollisionsList(own, Contact)
            select other.GetRoot()?.Get<MouthEater>();
        if ((OpenAmong(touched) ?? OpenAmong(Beside())) is { } open)
        {
            AddInteraction(this, food, () => open.EatFood(Node, 0), open.Node.Position.Z + AfterHands);
        }
        grid.RemoveSimulationZone(zone);

        MouthEater? OpenAmong(IEnumerable<MouthEater?> mouths) =>
            mouths
                .Where(mouth =>
                    mouth?.IsFoodLiked(food.GetFoodTypes()) == true
                    && mouth.CanEat(Node)
                    && mouth.GetParentObject()?.Get<CharacterEmotions>()?.GetLastAnimation() == ExpressionType.Open
                )
                .MinBy(mouth => mouth!.Node.Position.Z);

        IEnumerable<MouthEater> Beside()
        {
            var area = Faces.DrawnArea(Node);
            return release.FindLanding().Collider?.Node.LocalAngles.X is null or 0
                ? []
                : DestinationManager
                    .Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>()
                    .Where(person => Faces.HeadOf(person.Node) is { } head && Faces.DrawnArea(head).Overlaps(area))
                    .SelectMany(person => person.Node.GetAllBelow<MouthEater>());
        }
    }

    private void FallInSight(StandardGravityPlacementModel fall)
    {
        if (Get<CharacterSnapper>() is { } person && SeatBelow.Find(person) is var (sitDown, depth))
        {
            AddInteraction(this, this, sitDown, Math.Max(depth, BehindBeds(fall)));
        }
        else if (IslandShip.PlaceAboard(Node) is { } deck && (FallsPlainly(fall) || MayFly(fall)))
        {
            AddInteraction(this, this, () => FallTo(Crowd.PlaceBelow(Node, fall, deck), fall), BeforeBlockers(fall));
        }
        else if (Get<Snapper>() is { } snapper && FindPlace(snapper) is { } feet)
        {
            AddInteraction(this, this, () => feet.Snap(snapper), BeforeBlockers(fall));
        }
        else if (
            (FallsPlainly(fall) || MayFly(fall))
            && PlaceNear(fall.Surface, fall) is var place
            && place != fall.Surface
        )
        {
            AddInteraction(this, this, () => FallTo(place, fall), BeforeBlockers(fall));
        }
    }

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

    /// <summary>Clouds are behind everybody.</summary>
    private void DriftInSight()
    {
        var here = Node.Position;
        var place = Crowd.PlaceInAir(Node, here.WithZ(LastOfAll)).WithZ(here.Z);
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
