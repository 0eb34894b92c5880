/*
 * Fits out the winter props that need more than a line or two of wiring. AddToHall sees to the
 * stove, the log basket, the toy box and the present bag, and AddToYard to the coffee maker, the
 * tub, the gift clock, the pit and the stocking. The helpers find nodes by name and build a game
 * component with its references filled in, so whatever a component refers to is made before it.
 * TakePresents and SackRoom also serve the sleigh in SantasWorkshop.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Harbour;
using static Marrowvale.Content.Building.EverydayWords;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The working props of Santa's hall and of the yard behind it.</summary>
internal static class WinterFittings
{
    /// <summary>
    /// The number of spots in a sack. Times PresentStep it gives SackRoom, 8 * 0.03 = 0.24, so a
    /// change here also moves what has to stay clear of the sleigh's sack.
    /// </summary>
    private const int PresentsInBag = 8;
    private const float PresentStep = 0.03f;

    /// <summary>How deep a sack of presents is.</summary>
    public const float SackRoom = PresentsInBag * PresentStep;
    /// <summary>
    /// How many spots, counted from the first, form the bottom of the pit. The art has to list
    /// those before the higher ones.
    /// </summary>
    private const int PitBottomRow = 3;

    private static readonly Template Cloud = new(
        "MeltCloud",
        () => new Node().Steam().Stream(9, seconds: 7).Within(0.8, 0.2).Sized((0.8, 1.5)).Node
    );

    public static void AddToHall(Floor hall)
    {
        AddStove(hall.Prop("Hearth"));
        hall.Prop(WinterGoods.Sheet["LogBasket"], at: "LogSpot").Gives(Cookware.FireLog).Settles();
        var chest = hall.Prop(WinterGoods.Sheet["WinterToyBox"], at: "ChestSpot");
        // No names or tags are given, so what the box takes is left to XMassToyBoxSnapperHolder.
        // Things are held by their bottom mark.
        chest.AddHolder(
            () =>
                new XMassToyBoxSnapperHolder
                {
                    m_ObjectWidth = 1.1f,
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                },
            new() { m_SnapSound = DropSounds.Wood }
        );
        chest.Jolts(PickSounds.Toy);

        var bag = hall.Prop(WinterGoods.Sheet["SantaBag"], at: "BagSpot");
        // The bag accepts the presents named in Presents.Days, and its spots lie one behind
        // another in depth, so that presents do not share one plane.
        TakePresents(bag);
        bag.Jolts(PickSounds.Clothes).LetsScroll();
    }

    /// <summary>The last present that was put into a sack looks out of it.</summary>
    public static void TakePresents(Thing sack) =>
        sack.AddHolder<SantaBag>(
            data: new()
            {
                m_SnapNames = [.. Presents.Days.Select(day => day.Present)],
                m_SnapSound = DropSounds.Clothes,
            },
            spots: Spots.InDepth(sack, PresentsInBag, PresentStep)
        );

    public static void AddToYard(Floor yard)
    {
        AddCoffeeMaker(yard, yard.Prop("CoffeeMaker"));
        AddJacuzzi(yard, yard.Prop("Jacuzzi"));
        AddGiftClock(yard.Prop("GiftClock"));
        AddPit(yard, yard.Prop("SurprisePit"));
        // These all pass through Trinket in WinterToys, so whatever comes out of the stocking can
        // be pocketed and carries the mark by which it hangs in the pit.
        Func<Toy>[] surprises =
        [
            WinterToys.Nutcracker,
            WinterToys.ToySnowman,
            WinterToys.StarBauble,
            WinterToys.RedBauble,
            WinterToys.BlueBauble,
        ];
        var stocking = yard.Prop("Stocking");
        stocking["Inside"].Bears<XMasSock>([.. surprises.Select(Toys.Template)]);
        stocking.Answers(new MotionClip("Swing", 1).Wobble("", 16), PickSounds.Clothes);
        yard.Put(People.Deckhand, at: "BatherSpot").WithHat(WinterToys.Earmuffs);
    }

    private static void AddStove(Prop hearth)
    {
        var fire = hearth["Fire"];
        var brew = hearth["Brew"];
        // The flames, the sparks and the two side smokes are handed over switched off. The core
        // smoke, the bubbles and the steam are not, which makes a quietly simmering pot the state
        // in which the stove begins.
        hearth
            .Body(PhysicsBodyType.StaticInteraction)
            .Add(() =>
                new XMasStovetopFireplace
                {
                    m_MainFire = fire.Then("Flames").Flames().Stream(26).Within(0.5, 0.1).Off(),
                    m_Sparks = fire.Then("Sparks").Sparks().Stream(6).Upwards((1.5, 2.5), 50).Off(),
                    m_SmokeCore = Smoke("Core", 0),
                    m_SmokeSideLeft = Smoke("Left", -0.7f).Off(),
                    m_SmokeSideRight = Smoke("Right", 0.7f).Off(),
                    m_BubblesBack = hearth["BackBubbles"].Bubbles().Within(0.45, 0),
                    m_BubblesFront = brew.Then("Bubbles").Bubbles().Within(0.45, 0),
                    m_Steam = brew.Then("Steam").Steam(),
                }
            );

        hearth.Answers(new MotionClip("Swing", 0.9f).Wobble("Pot", 11), PickSounds.Metal).LetsScroll();
        hearth.Floats(widest: 0.95f);

        // The three smokes rise from the same height above the fire and differ only in name and x.
        // The caller decides which of them begins switched off.
        ParticleEmitter Smoke(string name, float x) =>
            new Node($"{name}Smoke", fire) { LocalPosition = new(x, 0.2f) }
                .Steam()
                .Stream(2)
                .Sized((0.2, 0.3));
    }

    private static void AddCoffeeMaker(Floor yard, Prop maker)
    {
        // The component needs the body itself, so the first one made for Under is taken. If none
        // were made, the index would throw.
        var body = maker.AddBodies(PhysicsBodyType.DynamicInteraction, "Under")[0];
        // Cocoa is given both as the liquid's colour and as that of the falling drops, so the jet
        // matches the drink; change the two together.
        var source = maker.Add(() =>
            new XMasCoffeeMaker
            {
                m_ParameterObject = new()
                {
                    m_ContainerType = LiquidContainerType.FoodSourceContainer,
                    m_CanGiveTo = LiquidWords.Receivers,
                },
                m_PhysicsBody = body,
                m_CenterTransform = maker.Root,
                m_RotatorTransform = maker["Spout"],
                m_LiquidColor = Drinks.Cocoa,
                Particles = maker["Jet"]
                    .Drops()
                    .Stream(20)
                    .Living(0.3)
                    .Sized((0.08, 0.12))
                    .Coloured(Drinks.Cocoa)
                    .Off(),
            }
        );
        // The stream needs the finished source, so it is added to the spout only now.
        PourStream.AddTo(maker["Spout"], source);
        maker.Jolts(PickSounds.Spray);

        // A cup that is let go on the machine is meant to be filled.
        Grounds.Lead(
            yard["BesideSpout"],
            yard.Art["BesideSpout"].Outline,
            yard["Counter"].GetBelow<PolygonCollider>()!,
            near: maker["Under"].Position.XY
        );
    }

    private static void AddJacuzzi(Floor yard, Prop tub)
    {
        // The haze rises behind the bathers, not before their faces.
        tub["Haze"].Steam().Stream(3).Within(2, 0.1).Full();
        tub["Fizz"].Bubbles().Stream(5).Within(2, 0.1);
        // Made before the hub, which keeps it as its source of clouds.
        var clouds = tub["Vapour"]
            .Add(() => new ObjectInstanceCreatorNoClick { m_PossibleObjectsToCreate = [Cloud], m_InitialScale = 1 });
        // Bathers get a node of their own below the yard's things, which keeps them apart from the
        // other toys there. The water's redirect is pointed at it further down.
        var bathers = new Node("InJacuzzi", yard.Things);
        // The hub takes over the key of the yard's own PositionHub. That lookup is not checked for
        // null, so the yard's things must already have one.
        bathers.Add(() =>
            new XmasJacuzziHub
            {
                m_Key = yard.Things.Get<PositionHub>()!.m_Key,
                m_ObjectInstanceCreator = clouds,
                m_JacuzziHolderRoot = tub.Root.MarkAt("Melting", tub["Fizz"].Position),
                m_MeltSplashSound = CastleSounds.WaterSplash,
                m_Emotion = ExpressionType.Pleasure,
            }
        );
        // The redirect now leads to the bathers' node, which is how something that lands in the
        // water comes under the hub.
        var water = yard["Water"].GetBelow<GravityParentRedirect>()!;
        water.m_RedirectTransform = bathers;
        tub.Answers(Bulge(), CastleSounds.WaterSplash).LetsScroll();

        // Whoever is let go over the tub's ends or in front of its wall is still meant to bathe.
        var pool = yard["Water"].GetBelow<PolygonCollider>()!;
        // Each end of the tub is first led to the pool, and the results are passed on together
        // with the pool as the places the wall lifts to. The outline is looked up by the end's own
        // name, as there may be several ends.
        Grounds.Lift(
            yard["TubWall"],
            yard.Art["TubWall"].Outline,
            [pool, .. yard.All("TubEnd").Select(end => Grounds.Lead(end, yard.Art[end.Name].Outline, pool))]
        );
    }

    private static void AddPit(Floor yard, Prop pit)
    {
        var spots = pit.All("Spot");
        // The holder gets all the spots, but only spots 0, 1 and 2 as its roots. With fewer than
        // three spots in the art the slice would throw.
        pit.AddHolder(
            () =>
                new XmasSurprisePitSnapperHolder
                {
                    m_RootTransforms = [.. spots[..PitBottomRow]],
                    m_SnapTransformName = XmasSurprisePitSnapperHolder.Mark,
                },
            new() { m_SnapSound = DropSounds.Hay },
            spots
        );
        pit.Jolts(PickSounds.Ice);
        // Both baubles lie in the bottom row and hang by the mark that Trinket gave them, so they
        // sit at the same height as ones dropped in by hand.
        yard.Put(WinterToys.PinkBauble, spots[0]).HangingBy(XmasSurprisePitSnapperHolder.Mark);
        yard.Put(WinterToys.StarBauble, spots[1]).HangingBy(XmasSurprisePitSnapperHolder.Mark);
    }

    /// <summary>
    /// The order matters here: the gift and its hourglass come first, then the timer and the
    /// controller, and last the key, which holds both of these.
    /// </summary>
    private static void AddGiftClock(Prop clock)
    {
        clock["Sparkles"].Sparkles().Stream(5).Within(0.8);
        var jolt = clock.Root.CanPlay(new MotionClip("Jolt", 0.9f).Squash("", 1, 0.9, 1.05, 0.97, 1));
        clock.Part("Plinth").SoundsOnTouch(PickSounds.Wood).Add(() => new ShiverOnTouch { Shiver = jolt });
        Func<Toy>[] gifts = [WinterGoods.JingleStar, Nursery.Teddy, WinterToys.SnowGlobe, Nursery.ToyTrain];
        // The hourglass clip is made on Glow and not on the gift's own node, so that GiftPile can
        // play it while the gift is inactive. The turn from 0 to 360 ends where it began.
        clock
            .Part("Surprise")
            .Touchable()
            .Add(() =>
                new GiftPile
                {
                    m_PossibleObjectsToCreate = [.. gifts.Select(Toys.Template)],
                    Hourglass = clock["Glow"].CanPlay(new MotionClip("Turn", 0.8f).Turn("Glass", 0, 360)),
                }
            );
        // With a target offset of 1, GiftKey writes 01:00 on the display when the clock is wound
        // again.
        var timer = clock.Add(() =>
            new GiftBoxTimer
            {
                _timerId = 1,
                _startMinuteOffset = -1,
                _targetMinuteOffset = 1,
                _isSet = true,
            }
        );
        // Surprise is the node that carries the GiftPile, so hiding the gift makes the pile
        // inactive and sends a touch to the hourglass. The display starts as empty text.
        var gift = clock.Add(() =>
            new GiftBoxStateController
            {
                _systemGo = clock["Stars"],
                _particlesGo = clock["Sparkles"],
                _lightsGo = clock["Lights"],
                _glowGo = clock["Glow"],
                _timerGo = clock["Display"],
                _giftBox = clock["Surprise"],
                _txtTimer = clock["Display"].AddText("Time", "", 0.44f, Rgba.White),
            }
        );
        // The key is squeezed flat to 0.2 and back twice, which looks like turning. GiftKey
        // restarts the clock only when the timer is complete or too early.
        clock
            .Part("Key")
            .Answers(new MotionClip("Wind", 0.6f).ScaleY("", 1, 0.2, 1, 0.2, 1), CastleSounds.Floor3.HandleSqueakOpen)
            .Add(() => new GiftKey { Timer = timer, Gift = gift });
    }
}
