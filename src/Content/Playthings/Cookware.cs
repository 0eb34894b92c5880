/*
 * Assembles the kitchen's toys, each from a drawing and a chain of calls that adds sounds, bodies,
 * holders and a way to be carried. Metal, Clay and Wooden give the common start, and Heats,
 * NeverEmpties and AddContainer add the components that need several fields filled. Those three
 * return the component and not the toy, so a method goes on from its own variable after them.
 * ForFood and ForCups say what a holder accepts, food by its tag and cups by their names. Parts
 * are looked up by name, so the names here must match those in the drawings.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Game.Objects.LiquidContainerType;

namespace Marrowvale.Content.Playthings;

/// <summary>The kitchen's pots, pans and tools.</summary>
[ToyBox]
internal static class Cookware
{
    /// <summary>The marker of whatever can stand on a hot plate.</summary>
    public const string HobMark = "SHTransKaitlente";

    /// <summary>The tag of what fires take.</summary>
    public const string Firewood = Fireplace.FirewoodTag;

    private const PhysicsBodyType Contact = PhysicsBodyType.DynamicInteraction;

    public static ArtSheet Sheet => Art.Sheet("Playthings/Cookware");

    public static Toy FryingPan()
    {
        var pan = new Toy(Sheet["FryingPan"]).Sounds(PickSounds.Metal, DropSounds.Keptuve).FitsTray();
        Spots.MakeRoom(pan, [pan["Inside/Reach"]], 2 * Spots.Room);
        var inside = pan.Part("Inside").HoldsTagged(FoodParameters.Tag);
        var snapper = pan.Heats<KeptuveSnapper>(CastleSounds.Floor2.BakingLoop);
        // The holder and its body both come from the Inside part, so HoldsTagged has to run before
        // they are looked up.
        snapper.m_InnerSH = inside.Get<SnapperHolder>();
        snapper.m_PhysicsBodySH = inside.Root.GetBelow<PhysicsBody>()!;
        pan.OnPalm().Get<ArmsUpMount>().m_InitialFlip = true;
        return pan;
    }

    public static Toy RedPot() => SmallPot(Sheet);

    /// <summary>
    /// Each pair is a colour of the drawing and its replacement. All else comes from SmallPot, so a
    /// change there alters both pots.
    /// </summary>
    public static Toy BluePot() =>
        SmallPot(Sheet.Recoloured(("#ea5a4f", "#4a9cc4"), ("#cf4545", "#3a82ab"), ("#a8353a", "#2a5f78")));

    public static Toy Kettle()
    {
        var kettle = Metal("Kettle");
        kettle.Heats<SnapperHeating>(CastleSounds.Floor2.KettleWhistle);
        var tea = kettle.NeverEmpties<KettleLC>(Drinks.MintTea);
        // AddContainer has made the spout the rotator; the kettle turns about its Tilt part
        // instead, so this must come after NeverEmpties.
        tea.m_RotatorTransform = kettle["Tilt"];
        tea.Parameters.m_RotateToTarget = true;
        tea.Parameters.m_FlipToTarget = true;
        PourStream.AddTo(kettle["Spout"].Then("Arc"), tea);
        return kettle.InBothArms();
    }

    public static Toy Amphora()
    {
        var amphora = Clay("Amphora").Snaps();
        amphora.NeverEmpties<AmforaLC>(Drinks.GrapeJuice).m_VisualPart = amphora["Body"];
        return amphora.InBothArms();
    }

    public static Toy SoupBowl()
    {
        // Food shows only in these two areas, which are measured from the spot.
        var aboveRim = new Vec4(-2, 0.3f, 4, 4);
        // Read as left, bottom, width and height, the two areas meet at the rim: 0.1 + 0.2 = 0.3,
        // where the upper one begins. Both are centred on the spot, from -0.4 to 0.4 and from -2
        // to 2. Change one height without the other and a gap would cut through the food.
        var withinBowl = new Vec4(-0.4f, 0.1f, 0.8f, 0.2f);
        var bowl = Clay("SoupBowl").Pours(capacity: 1).Snaps().OnPalm();
        bowl.AddHolder(
            () =>
                new MaskedSnapperHolder
                {
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    m_MaskMaterial = new Material(Look.ClippedLocally),
                    m_MaterialIsMovable = true,
                    m_MaterialOffset = aboveRim,
                    m_MaterialOffset2 = withinBowl,
                },
            ForFood()
        );
        return bowl.Splashes();
    }

    /// <summary>A platter for either food or a cup.</summary>
    public static Toy Platter()
    {
        var platter = Metal("Platter").Snaps();
        var food = platter.AddHolder<PlateFoodSnapperHolder>(data: ForFood());
        // The two holders point at each other. The food holder must exist first, since the cup
        // holder takes it as m_FoodSnapper, and this assignment then closes the circle.
        food.m_AlternateSnapperHolder = platter
            .Part("Coaster")
            .AddHolder(
                () =>
                    new PlateSnapperHolder
                    {
                        m_FoodSnapper = food,
                        m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    },
                ForCups(),
                [platter["Stand"]]
            );
        return platter.OnPalm();
    }

    public static Toy KitchenPail() =>
        Metal("KitchenPail")
            .Body(PhysicsBodyType.Snapper)
            .With(it => it.Add<BucketSnapper>())
            .Pours(capacity: 4)
            .Hooks("Nozzle")
            .InBothArms();

    /// <summary>A funnel, which in the pail passes on whatever is poured into it.</summary>
    public static Toy Funnel()
    {
        var funnel = Metal("Funnel").Snaps();
        // Kettle and Amphora are themselves of the type FoodBigContainer, so that type has to be
        // among those it takes from, beside the small ones.
        funnel.AddContainer<ByPassLiquidContainer>(
            "Opening",
            new() { m_ContainerType = FoodBigContainer, m_CanTakeFrom = [FoodSmallContainer, FoodBigContainer] }
        );
        return funnel.OnPalm();
    }

    public static Toy Ladle() => Metal("Ladle").Snaps().InHand().LiesDown();

    public static Toy RollingPin() => Wooden("RollingPin").OnPalm();

    /// <summary>
    /// The tag is the one fires look for, and the hint's goal is the drawing of the fire in the
    /// fittings' sheet.
    /// </summary>
    public static Toy FireLog() =>
        Wooden("FireLog")
            .Tagged(Firewood)
            .Body(PhysicsBodyType.StaticInteraction)
            .Recycles(TrashType.Food)
            .OnPalm()
            .Hints("FireLogDynamic", goal: Fittings.Sheet["Fire"], low: true);

    public static Toy Candelabra() =>
        new Toy(Fittings.Sheet["Candelabra"])
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .FitsTray()
            .LightsUp(startsOn: true)
            .OnPalm(lean: 20);

    internal static DataSnapperHolder ForFood() => new() { m_SnapTags = [FoodParameters.Tag] };

    internal static DataSnapperHolder ForCups()
    {
        // Listed by their methods and not as text, so that a renamed cup is still found through
        // NameOf. A new cup has to be added here before the platter will take it.
        Func<Toy>[] cups =
        [
            Vessels.Cup,
            Vessels.Mug,
            Vessels.CocoaMug,
            Vessels.Glass,
            Vessels.MilkGlass,
            Vessels.Goblet,
        ];
        return new() { m_SnapNames = [.. cups.Select(Toys.NameOf)], m_SnapSound = DropSounds.Glass };
    }

    /// <summary>A container without a picture of its level, which meets others with its shape "Near" or else its body.</summary>
    internal static T AddContainer<T>(this Thing thing, string centre, DataLiquidContainer data)
        where T : LiquidContainer, new()
    {
        // Find gives null when the drawing has no "Near", and the body's own shape then serves.
        // The body is made first because the component needs it.
        var body = thing.AddBodies(Contact, thing.Art.Find("Near")?.Name)[0];
        // Centre and rotator both begin at the named part. Callers that need another node
        // overwrite them afterwards, as NeverEmpties does with the centre.
        return thing.Add(() =>
            new T
            {
                m_ParameterObject = data,
                m_PhysicsBody = body,
                m_CenterTransform = thing[centre],
                m_RotatorTransform = thing[centre],
            }
        );
    }

    private static Toy SmallPot(ArtSheet sheet)
    {
        var pot = new Toy(sheet["SmallPot"]).Sounds(PickSounds.Metal, DropSounds.Metal).FitsTray();
        pot.Heats<SnapperHeating>(CastleSounds.Floor2.BoilingPot);
        // Pours makes the container that FullOf then fills, so the pot starts with its 2 measures
        // of water.
        pot.Pours(capacity: 2).FullOf(Drinks.Water);
        pot.AddHolder(() =>
            new MiniPuodasSH
            {
                m_Width = 0.9f,
                m_Distance = 0.04f,
                m_Speed = 2.4f,
            }
        );
        // Spices get a holder of their own, apart from the pot's main one, which takes only tagged
        // food and snaps it at the pot's Pinch. It needs its own call to Splashes, since the one
        // below covers the pot alone.
        var spices = pot.Part("Spices");
        spices.AddHolder<MiniPuodasSpeciesSH>(data: ForFood(), spots: [pot["Pinch"]]);
        spices.Splashes();
        return pot.Splashes().InBothArms();
    }

    /// <summary>
    /// Gives the toy a snapper body and the component that heats it, with the loop and steam to
    /// use. The drawing needs a part named Vapour, where the steam rises.
    /// </summary>
    private static T Heats<T>(this Toy toy, SoundType loop)
        where T : SnapperHeating, new() =>
        toy.Body(PhysicsBodyType.Snapper)
            .Add(() =>
                new T
                {
                    m_EffectSound = loop,
                    m_EffectParticles = ParticleType.SteamParticle,
                    m_ParticlePosition = toy["Vapour"],
                }
            );

    /// <summary>
    /// Made for kettles and what derives from them. It sets whom the vessel may give to but names
    /// nobody to take from, and the stream of drops starts switched off.
    /// </summary>
    private static T NeverEmpties<T>(this Toy toy, Rgba drink)
        where T : KettleLC, new()
    {
        var vessel = toy.AddContainer<T>(
            "Spout",
            new() { m_ContainerType = FoodBigContainer, m_CanGiveTo = LiquidWords.Receivers }
        );
        vessel.m_LiquidColor = drink;
        // Replaces the spout, which AddContainer set as the centre, with the whole toy.
        vessel.m_CenterTransform = toy.Root;
        vessel.Particles = toy["Spout"].Pour().Outwards((0, 0.15)).Falling(12).Living(0.3).Off();
        return vessel;
    }

    private static T Splashes<T>(this T thing)
        where T : Thing => thing.SnapsWith(CastleSounds.WaterSplash, ParticleType.FRS_WaterSplashForSnap);

    private static Toy Metal(string name) => new Toy(Sheet[name]).Sounds(PickSounds.Metal, DropSounds.Metal).FitsTray();

    private static Toy Clay(string name) => new Toy(Sheet[name]).Sounds(PickSounds.Clay, DropSounds.Clay).FitsTray();

    /// <summary>
    /// Unlike Metal and Clay, this already includes Snaps, so wooden toys need not ask for it
    /// again.
    /// </summary>
    private static Toy Wooden(string name) =>
        new Toy(Sheet[name]).Sounds(PickSounds.Wood, DropSounds.Wood).Snaps().FitsTray();
}
