/*
 * Builds the toys of the house, each from its drawing on the "Toys" sheet and a chain of calls
 * that give it sounds, a grip and a way to lie. The donuts differ only by name and icing, so they
 * come as recipes from a table, while every other toy has a method of its own that makes a new one
 * per call. Toys with special behaviour name its type when they are created and then cast to that
 * type to fill its fields, so the two must agree. The stage, the dressing room and the donut maker
 * take some of their toys from here.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The toys that lie about in the witch's house.</summary>
[ToyBox]
internal static class CottageToys
{
    /// <summary>
    /// Each name is at once the recipe's name, the key of the drawing and the key by which the
    /// donut maker finds the template, so all three change together. The order decides which plate
    /// serves which donut.
    /// </summary>
    private static readonly (string Name, string Icing)[] Icings =
    [
        ("PinkDonut", "#f58fb0"),
        ("CocoaDonut", "#8a5540"),
        ("MintDonut", "#7fe0c8"),
    ];

    public static ArtSheet Sheet => CottageWing.Sheet("Toys");

    /// <summary>
    /// A recipe carries a function, so no donut is built until that is called. The donut maker
    /// reads only the names.
    /// </summary>
    public static IEnumerable<ToyRecipe> Donuts() =>
        Icings.Select(donut => new ToyRecipe(
            donut.Name,
            () => new Toy(Sheet[donut.Name]).Sounds(PickSounds.Toy, DropSounds.Tesla).Dish(donut.Icing)
        ));

    public static Toy StarRattle() =>
        new Toy(Sheet["StarRattle"]).Sounds(PickSounds.Shaker, DropSounds.Shaker).InHand().LiesDown().FitsTray();

    public static Toy BatUmbrella() =>
        new Toy(Sheet["BatUmbrella"])
            .Sounds(PickSounds.Clothes, DropSounds.Wood)
            .InHand(lean: 20)
            .LiesDown(-62, flat: true);

    /// <summary>
    /// With hands the half-built toy to the function, which needs it to find the "Notes" part in
    /// the middle of the chain.
    /// </summary>
    public static Toy MoonMicrophone() =>
        new Toy(Sheet["MoonMicrophone"])
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .SoundsWhileHeld(RockBand.LoopGuitar1)
            .With(it => it.EmitsWhileHeld(it["Notes"].Music()))
            .InHand(lean: 0)
            .LiesDown();

    public static Toy YarnBall()
    {
        var ball = new Toy(Sheet["YarnBall"]).Sounds(PickSounds.Clothes, DropSounds.Clothes).Snaps();
        // The trail is kept in a variable because CatBall needs it twice: as the particle system
        // and, through its node, as the transform to scale.
        var yarn = ball["Yarn"].Trails(length: 2, Rgba.Hex("#ea5a8f"));
        return ball.With(it => it.Add(() => new CatBall { m_ScaleTransform = yarn.Node, m_System = yarn })).OnPalm();
    }

    public static Toy ClockworkMouse()
    {
        // The second type is the one that the cast below relies on. With another object type here,
        // that cast would throw.
        var mouse = new Toy(
            Sheet["ClockworkMouse"],
            typeof(StandardDynamicBehaviourModel),
            typeof(CatMouseDynamicObject)
        );
        // The mouse runs to -1 by 0.22 and stands there until 0.28 while its scale flips from 1 to
        // -1, so it turns round on the spot. It does the same at 0.9 between 0.66 and 0.72, then
        // comes back to 0. The key makes six whole turns and ends as it began, so the clip can be
        // played again without a jump.
        var scurry = new MotionClip("Scurry", 2)
            .MoveX("Body", 0, (0.22, -1), (0.28, -1), (0.66, 0.9), (0.72, 0.9), 0)
            .ScaleX("Body", 1, (0.22, 1), (0.28, -1), (0.66, -1), (0.72, 1), 1)
            .Eased(Ease.Linear)
            .TurnY("Key", 0, 6 * 360);
        ((CatMouseDynamicObject)mouse.Object).m_Animation = mouse.Root.CanPlay(scurry);
        return mouse.Sounds(ForestSounds.Floor2.CatToyCarPick, ForestSounds.Floor2.CatToyCarDrop).Snaps().OnPalm();
    }

    public static Toy DiamondLamp()
    {
        var lamp = new Toy(Sheet["DiamondLamp"]).Sounds(PickSounds.Glass, DropSounds.Glass).FitsTray();
        lamp.AddHolder(() =>
        {
            // The holder owns the lamp's effects: the flicker goes on the light's own sprite, and
            // the motes start switched off.
            var holder = new LampSH
            {
                m_SnapTransformName = BottomSnapperHolder.BottomMark,
                m_LightFlickering = lamp["Light"]
                    .Add(() =>
                        new SpriteAlphaFlickering
                        {
                            m_Sprite = lamp["Light"].Get<SpriteView>()!,
                            m_Max = 0.42f,
                            m_RandomInterval = 0.15f,
                        }
                    ),
                m_Particles = lamp["Motes"].Sparkles().Stream(5).Off(),
                m_ZigZags = lamp.AddFlies(around: new(0, 1.1f), count: 3),
            };
            // This flag belongs to the flies that AddFlies returns, so it can be set only after
            // the initialiser has put them in the holder.
            holder.m_ZigZags.m_InitialyAlpha1 = false;
            return holder;
        });
        lamp.Add<LampSelectificator>();
        // The lamp hangs from the hand by its ring.
        lamp.Root.MarkAt(CharacterTriggerHand.Mark, new(0, 1.7f));
        return lamp.SnapsWith(CastleSounds.CandleOn).Snaps().InHand(lean: 0);
    }

    public static Toy HairDryer()
    {
        var toy = new Toy(Sheet["HairDryer"])
            .Sounds(ForestSounds.Floor1.HairDryerPickDrop, ForestSounds.Floor1.HairDryerPickDrop)
            .Body(PhysicsBodyType.DynamicInteraction, "Stream")
            .Snaps();
        // Two emitters share the stream that Blown sets up. "Air" is the tinted draught, and
        // "Hairs" is held to a narrower mouth and spins.
        toy.Add<HairDryer>(dryer =>
        {
            dryer.m_Sound = CastleSounds.Floor1.HorseComb;
            dryer.m_Source = toy["Hairs"];
            dryer.m_RootParticles = Blown(toy["Air"].Emits(Bits.Puff, Bits.Swirl)).Coloured(Hues.Ice.WithAlpha(0.8f));
            Blown(toy["Hairs"].Emits(Bits.Streamer, Bits.Blade)).Within(0.3).Spinning();
        });

        // The dryer rests on its handle and its nozzle.
        return toy.ByHandle(lean: 0).LiesDown(29);

        // Both emitters get the same direction, speed and life, so the hairs travel with the air.
        // Speeds of 3 to 4.5 over lives of 0.4 to 0.6 carry a bit between 1.2 and 2.7 units.
        static ParticleEmitter Blown(ParticleEmitter bits) =>
            bits.Stream(24).Towards(180, (3, 4.5), 30).Living((0.4, 0.6)).Sized((0.22, 0.42));
    }

    public static Toy BatGlasses()
    {
        var toy = Toy.Of<AnimatedGlassesBehaviourModel>(Sheet["BatGlasses"]);
        // The cast holds because Toy.Of has just made the toy with this very behaviour.
        var looks = (AnimatedGlassesBehaviourModel)toy.Behaviour;
        looks.m_AnimationTransform = toy["Spread"];
        looks.m_NoAnimationTransform = toy["Folded"];
        // The angles of 18 and -18 mirror each other, so the wings beat together. Only the spread
        // drawing flaps; the folded one stays still.
        toy["Spread"].Plays(new MotionClip("Flap", 0.6f).Looping().Sway("LeftWing", 18).Sway("RightWing", -18));
        return toy.Sounds(PickSounds.Plastic, DropSounds.Plastic).Glasses();
    }

    /// <summary>The cradle, for which only babies and toddlers are short enough.</summary>
    public static Toy Cradle()
    {
        var cradle = Toy.Of<BabyBedBehaviourModel>(Sheet["Cradle"]).Sounds(PickSounds.Wood, DropSounds.BabyBed);
        cradle.Touchable().Touchable("Rocker/Linen");
        var rocker = cradle.Part("Rocker");
        var guests = rocker.AddBed<SnapperHolderAnimation>(Poses.Lay).Parameters!;
        // With the tags emptied, the names below decide who may lie here. They come from nameof,
        // so renaming one of those methods changes the list with it.
        guests.m_SnapTags = [];
        guests.m_SnapNames = [nameof(CottageFolk.BatBaby), nameof(ChamberFolk.RoyalBaby), nameof(People.Toddler)];
        // The blanket is a holder of its own, apart from the bed, and takes things up to a width
        // of 1.
        rocker.Part("Blanket").HoldsAnything(widest: 1).SnapsWith(DropSounds.Clothes);
        // The swings change sides and shrink from 10 down to 1.5, so the cradle rocks itself to
        // rest at 0, where it started.
        var rock = new MotionClip("Rock", 3.6f).Turn("", 0, 10, -9, 7, -5, 3, -1.5, 0);
        ((BabyBedBehaviourModel)cradle.Behaviour).m_Animation = rocker.Root.CanPlay(rock);
        return cradle;
    }
}
