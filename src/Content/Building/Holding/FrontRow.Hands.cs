namespace Marrowvale.Content.Building;

/// <summary>Whose hand or mouth takes what is let go.</summary>
internal sealed partial class FrontRow
{
    /// <summary>It stays in the hand that it was given to if it hides no more than a cheek.</summary>
    private const float ForAim = 1.1f;

    /// <summary>Nor does it change hands for a little less.</summary>
    private const float LeastGain = 0.5f;

    /// <summary>Still less does it go to somebody else, or into a full hand.</summary>
    private const float LeastGainElsewhere = 1.7f;

    /// <summary>What would hide a third of a face, or be out of sight itself, comes to lie at somebody's feet instead.</summary>
    private const float ForRefusal = 2.3f;

    /// <summary>What reaches no further over a neighbour was not meant for them.</summary>
    private const float Sleeve = 0.2f;

    /// <summary>What is let go further from a full hand was not meant to take the place of what it holds.</summary>
    private const float OnHand = 0.3f;

    /// <summary>What is held lower than that before somebody isn't meant for their mouth.</summary>
    private const float BelowMouth = 0.2f;

    /// <summary>What is let go further from a free hand was not meant for it.</summary>
    private const float LongestWay = 2.5f;

    private const float AtFeet = 0.2f;
    private const float BesideShoes = 0.35f;

    /// <summary>So much further aside, what is held no higher than a bench's seat is meant for that.</summary>
    private const float BesideHands = 0.7f;
    private const float AtSeat = 0.55f;

    /// <summary>Behind what else may take a food, but before somebody's feet.</summary>
    private const float AfterHands = FeetHolder.LastOfAll - 1;

    private const float AroundFood = 2.5f;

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

    /// <summary>What is let go over somebody is meant for them, not for the dragon behind, whose paws may be nearer.</summary>
    private void SparePawsBehind(StandardStandardPostDragPlacementModel release)
    {
        if (release.GetPostDragResolver()!.OffersOf<ColorDragonHandsMount>().FirstOrDefault() is not ({ } paws, _))
        {
            return;
        }
        var (dragon, middle) = (paws.GetParentObject()!.Node, Faces.DrawnArea(Node).Center);
        var meant =
            from person in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>()
            where person.Node.Position.Z < dragon.Position.Z && !person.Node.IsWithin(dragon)
            where Faces.DrawnArea(person.Node).Grown(-Sleeve).Contains(middle)
            from trigger in person.GetAllBelow<CharacterTrigger>()
            where trigger is CharacterTriggerHand or CharacterTriggerBody
            from held in GetAll<Mount>()
            where trigger.CanMount(held) && held.CanBeMounted(trigger)
            orderby person.Node.Position.Z, Vec2.Distance(trigger.Node.Position.XY, middle)
            select (Person: person.Node, Trigger: trigger, Held: held);
        if (meant.FirstOrDefault() is ({ } owner, { } taker, { } thing))
        {
            AddInteraction(this, paws, null, float.MaxValue);
            AddInteraction(this, taker, () => taker.Mount(thing), owner.Position.Z);
        }
    }

    /// <summary>Whoever is handed a ride keeps what they hold, as if they had been put on it.</summary>
    private void RideWithFullHands(StandardStandardPostDragPlacementModel release)
    {
        if (
            Get<ScateboardMount>() is { } ride
            && release.GetPostDragResolver()!.OffersOf<CharacterTriggerBody>().FirstOrDefault()
                is ({ m_MountedObject: null } rider, var offer)
            && rider.CanFullAccept(ride) == BodyMountResult.Accept
        )
        {
            AddInteraction(this, rider, () => ride.DoInteraction(rider), offer.Zet);
        }
    }

    /// <summary>A training cone that is set down beside somebody's shoes is not meant for their head.</summary>
    private void StayBesideShoes(StandardStandardPostDragPlacementModel release)
    {
        var area = Faces.DrawnArea(Node);
        foreach (var (head, _) in release.GetPostDragResolver()!.OffersOf<HatTrigger>().ToArray())
        {
            if (
                head.GetParentObject() is { } wearer
                && Math.Abs(area.Center.X - wearer.Node.Position.X) is > BesideShoes and var aside
                && area.Bottom < FeetHolder.FootOf(wearer.Node) + (aside > BesideHands ? AtSeat : AtFeet)
                // Of somebody who lies down, the head is there, too.
                && !(Faces.Of(wearer.Node) is { } face && area.Contains(face.Center))
            )
            {
                AddInteraction(this, head, null, float.MaxValue);
            }
        }
    }

    /// <summary>What is let go right on somebody's mouth, eyes or hand is for them, not for a basket or cart beside them.</summary>
    private void SpareGift(StandardStandardPostDragPlacementModel release)
    {
        const float RightOn = 0.35f;
        var middle = Faces.DrawnArea(Node).Center;
        var offers = release.GetPostDragResolver()!;
        var covers = offers.OffersOf<PhysicsBody>().Select(body => body.Offer.Zet).DefaultIfEmpty(float.MaxValue).Min();
        var person = (
            from offer in offers.OffersOf<Component>()
            where offer.Taker is MouthEater or CharacterTrigger && offer.Offer.Zet < covers
            where Vec2.Distance(offer.Taker.Node.Position.XY, middle) < RightOn
            where offer.Taker is not MouthEater mouth || mouth.IsFoodLiked(Get<FoodParameters>()!.GetFoodTypes())
            select offer.Taker.Node.GetAbove<CharacterBase>()
        ).FirstOrDefault();
        if (person == null)
        {
            return;
        }
        KeepFromBaskets(release, person);
    }

    private void KeepFromBaskets(StandardStandardPostDragPlacementModel release, CharacterBase person)
    {
        const float Beside = 0.6f;
        var middle = Faces.DrawnArea(Node).Center;
        foreach (var (spot, _) in release.GetPostDragResolver()!.OffersOf<Node>().ToArray())
        {
            if (Vec2.Distance(spot.Position.XY, middle) > Beside && !spot.IsWithin(person.Node))
            {
                AddInteraction(this, spot, null, float.MaxValue);
            }
        }
    }

    /// <returns>The barrel that a mere tap has just brought it out of.</returns>
    private Pile? SourceTapped(Vec2 finger) =>
        Clock.Time - _since < LongestTap
        && Vec2.Distance(finger, _start.XY) <= StandardDraggingPlacementModel.StillWithin
            ? Array.Find(
                DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<Pile>(),
                pile => pile.Given == Node && pile.GivenAt == _since
            )
            : null;

    /// <summary>It doesn't fall back into the barrel, or the tap would seem to give nothing.</summary>
    private void StayOutOf(Pile source, StandardStandardPostDragPlacementModel release)
    {
        foreach (var (spot, _) in release.GetPostDragResolver()!.OffersOf<Node>().ToArray())
        {
            if (spot.IsWithin(source.Node))
            {
                AddInteraction(this, spot, null, float.MaxValue);
            }
        }
    }

    /// <summary>What a mere tap brings out of a barrel pushes nothing out of the hand of whoever stands beside it.</summary>
    private bool SpareFullHand(StandardStandardPostDragPlacementModel release)
    {
        if (
            Get<ArmsUpMount>() is not { } held
            || release.GetPostDragResolver()!.OffersOf<CharacterTriggerHand>().FirstOrDefault()
                is not
                ({ m_MountedObject: not null } hand, var offer)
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
    /// neither will do, those around make room; where there is none, a neighbour over whom it was let go as well may have
    /// it. A full hand lets go of what it holds, as ever. Whoever hides in a bush leaves it to those in front.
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
        var owner = Faces.DrawnArea(reached.GetParentObject()!.Node).Grown(-Sleeve);
        if (IsOverItsProp(release) && !owner.Contains(Faces.DrawnArea(Node).Center))
        {
            // A log that is held into a fire is meant to burn, whoever stands beside that.
            AddInteraction(this, reached, null, float.MaxValue);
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
        if (!isHidden && RoomInHand() is var (free, room))
        {
            AddInteraction(this, reached, () => TakeOnce(free, room), offer.Zet);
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
            let further = isOwn && !isFull && !isHidden ? Crowd.WayInto(held, palm) - Crowd.WayInto(held, hand) : 0
            let cost = Crowd.HarmInHand(held, palm)
                + (isOwn && !isFull ? Math.Max(LeastGain, further / 2) : LeastGainElsewhere)
            where cost < (isFull ? grave : harm)
            // It may as well be under a button as behind a cat for good.
            where isFull || isHidden || Crowd.HarmInHand(held, palm, isGrave: true) <= grave
            orderby cost
            select palm;
        var chosen = better.FirstOrDefault() ?? hand;
        if (
            !isHidden
            && (chosen.m_MountedObject == null || Crowd.IsInFire(held, chosen))
            && Crowd.HarmInHand(held, chosen, isGrave: true) >= ForRefusal
        )
        {
            foreach (var (palm, _) in release.GetPostDragResolver()!.OffersOf<CharacterTriggerHand>().ToArray())
            {
                AddInteraction(this, palm, null, float.MaxValue);
            }
            return;
        }
        if (hand.m_MountedObject == null && chosen.m_MountedObject is ArmsUpMount small && Fits(small, hand))
        {
            AddInteraction(this, reached, () => TakeInTurn(small, hand, chosen), offer.Zet);
            return;
        }
        TakeWith(chosen);

        (CharacterTriggerHand, Crowd.Arrival)? RoomInHand()
        {
            var hands = FreeHandsOf(hand.GetParentObject()!.Node, held)
                .Where(palm => !Crowd.IsInFire(held, palm))
                .ToArray();
            var least = hands.Select(palm => Crowd.HarmInHand(held, palm)).DefaultIfEmpty().Min();
            return least <= ForAim ? null : Crowd.RoomInHand(held, hands, least);
        }

        void TakeOnce(CharacterTriggerHand free, Crowd.Arrival room)
        {
            room.MakeRoom();
            free.Mount(held);
        }

        void TakeWith(CharacterTriggerHand other)
        {
            if (other != reached)
            {
                AddInteraction(this, reached, () => other.Mount(held), isHidden ? other.Node.Position.Z : offer.Zet);
            }
        }

        // Beside a horse's head there is room for a strawberry, but not for a carrot.
        bool Fits(ArmsUpMount small, CharacterTriggerHand free) =>
            free.CanMount(small) && small.CanBeMounted(free) && Crowd.HarmInHand(small, free) < LeastGainElsewhere;

        void TakeInTurn(ArmsUpMount small, CharacterTriggerHand free, CharacterTriggerHand full)
        {
            full.UnMount(small, force: false);
            free.Mount(small);
            full.Mount(held);
        }
    }

    /// <summary>Whether something fixed has a use of its own for it, as a fire has for logs.</summary>
    private bool IsOverItsProp(StandardStandardPostDragPlacementModel release) =>
        release
            .GetPostDragResolver()!
            .OffersOf<InteractableObject>()
            .Any(offer =>
                offer.Taker is not CharacterTrigger
                && offer.Taker.GetParentObject() is not (null or DynamicObject)
                && (offer.Taker as MouthEater)?.IsFoodLiked(Get<FoodParameters>()!.GetFoodTypes()) != false
            );

    /// <summary>
    /// What is let go over somebody's head is meant for them, even if only a hand behind them reaches it. A free hand comes
    /// before a full one, unless the thing is let go right on that.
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
                reached.m_MountedObject != null && Vec2.Distance(reached.Node.Position.XY, middle) > OnHand
                    ? FreeHandOf(owner)
                    : null
            )
            ?? reached;

        CharacterTriggerHand? FreeHandOf(Node person) =>
            FreeHandsOf(person, held).MinBy(palm => Crowd.HarmInHand(held, palm));
    }

    private static IEnumerable<CharacterTriggerHand> FreeHandsOf(Node person, ArmsUpMount held) =>
        person
            .GetAllBelow<CharacterTriggerHand>()
            .Where(palm => palm.m_MountedObject == null && palm.CanMount(held) && held.CanBeMounted(palm));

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
            where Crowd.WayInto(held, palm) < LongestWay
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
            if (
                open.Node.GetAbove<CharacterBase>() is { } eater
                && Faces.Of(eater.Node)?.Contains(Faces.DrawnArea(Node).Center) == true
            )
            {
                KeepFromBaskets(release, eater);
            }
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
}
