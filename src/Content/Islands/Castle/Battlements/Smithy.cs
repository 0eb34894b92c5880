/*
 * Sets up the forge and its neighbours so that metal can pass between them. Ingots carry the tag
 * in Metal, and the hearth, fire and anvil accept them by it. AddFire returns the furnace
 * component because the bellows have to be tied to it, so the fire is built first. The crate and
 * scuttle hand out the toys, while the first state lays one ingot on the hearth and one on the
 * anvil.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The forge with its bellows, the anvil, the grindstone, and the stocks of coal and metal.</summary>
internal static class Smithy
{
    /// <summary>
    /// These are factory methods, not finished toys, so nothing is built when the class loads.
    /// </summary>
    private static readonly Func<Toy>[] Ingots =
    [
        SmithyToys.GoldIngot,
        SmithyToys.FlameIngot,
        SmithyToys.SteelIngot,
        SmithyToys.FrostIngot,
        SmithyToys.SilverIngot,
        SmithyToys.ThunderIngot,
        SmithyToys.CopperIngot,
        SmithyToys.MoonIngot,
        SmithyToys.IronIngot,
    ];

    /// <summary>The things that the fire burns besides ingots. The child can get each of them again.</summary>
    private static readonly string[] Burnable =
    [
        nameof(SmithyToys.CoalLump),
        nameof(Handhelds.HuntersSpear),
        nameof(SmithyToys.ForgedSword),
        nameof(SmithyToys.ForgedAxe),
        nameof(SmithyToys.ForgedCrown),
        nameof(SmithyToys.ForgedBell),
        nameof(SmithyToys.LuckyHorseshoe),
        nameof(MagicToys.FlameSword),
        nameof(MagicToys.FrostAxe),
        nameof(MagicToys.ThunderHammer),
        nameof(MagicToys.MoonStaff),
    ];

    private static ArtSheet Sheet => BattlementsWing.Sheet("Smithy");

    public static void Furnish(Floor wing)
    {
        var forge = wing.Prop(Sheet["Forge"], at: "ForgeSpot");
        AddHearth(wing, forge.Part("Hearth"));
        AddBellows(wing, AddFire(forge.Part("Fire")));
        AddAnvil(wing);
        AddGrindstone(wing);
        wing.Prop(Sheet["IngotCrate"], at: "IngotsSpot").Gives(Ingots).Settles();
        wing.Prop(Sheet["CoalScuttle"], at: "CoalSpot").Gives(SmithyToys.CoalLump).Settles();
        wing.Sounds(Soundscape.Fireside, at: "ForgeSpot");
    }

    /// <summary>
    /// Takes things by the metal tag alone, so coal and the forged pieces, which lack it, belong in
    /// the fire and not here.
    /// </summary>
    private static void AddHearth(Floor wing, Thing hearth)
    {
        hearth.AddHolder<KalveSH>(data: new() { m_SnapTags = [Metal.Tag] });
        hearth["Embers"].Sparkles().Stream(3).Within(1, 0.1).Upwards((0.5, 1)).Sized((0.12, 0.22)).Coloured(Hues.Lemon);
        hearth.BurstsOnTouch(ParticleType.SparksHit, CastleSounds.FireSnapAdditive);
        wing.Island.FirstState.Add(nameof(SmithyToys.CopperIngot), hearth["Spot1"], wing).Held();
    }

    private static Kalve AddFire(Thing fire)
    {
        Liveliness.SetMoving(fire["Flame"], fire.Art["Flame"]);
        // Ingots get in by their tag and the other fuel by name. The names are spread into a new
        // collection, so the holder does not share the static array. The three emitters are made
        // waiting, for the furnace to set off.
        var furnace = fire.AddHolder(
            () =>
                new Kalve
                {
                    m_FlamesBurst = Flare(fire["Burst"], width: 0.5, rise: 1.3),
                    m_FlamesTopBurst = Flare(fire["TopBurst"], width: 0.3, rise: 0.8),
                    m_Sparks = fire["Sparks"].Sparks().Once(22).Upwards((4, 7), 110).Waiting(),
                },
            new()
            {
                m_SnapTags = [Metal.Tag],
                m_SnapNames = [.. Burnable],
                m_SnapSound = CastleSounds.Floor3.FireGust,
            }
        );
        fire.Touchable("Reach").BurstsOnTouch(ParticleType.SparksHit, CastleSounds.FireSnapAdditive);
        return furnace;

        // The flames stay below the arch.
        static ParticleEmitter Flare(Node node, double width, double rise) =>
            node.Flames().Stream(40, 0.7).Within(width, 0.1).Upwards((rise / 2, rise), 20).Sized((0.6, 0.9)).Waiting();
    }

    private static void AddBellows(Floor wing, Kalve fire)
    {
        var prop = wing.Prop(Sheet["Bellows"], at: "BellowsSpot").Touchable();
        // The board swings to 19 degrees as the bag is pressed to 0.3 of its height, both by 0.25
        // of the clip, about 0.28 seconds. They hold until 0.4 and overshoot together at 0.85, so
        // a change to one track needs the same in the other.
        var blow = new MotionClip("Blow", 1.1f)
            .Turn("Board", 0, (0.25, 19), (0.4, 19), (0.85, -2), 0)
            .ScaleY("Bag", 1, (0.25, 0.3), (0.4, 0.3), (0.85, 1.07), 1);
        // The furnace passed in is the one that AddFire built, which lets a click on the bellows
        // reach the fire.
        prop.Add(() =>
            new Dumples
            {
                m_ParticlePosition = prop["Blast"],
                m_Kalve = fire,
                m_Animator = prop.Root.Follows(new StateGraph().State("Idle").OnTrigger(Dumples.ClickTrigger, blow, 0)),
            }
        );
    }

    private static void AddAnvil(Floor wing)
    {
        var anvil = wing.Prop(Sheet["Anvil"], at: "AnvilSpot");
        anvil.AddHolder<PriekalasSH>(data: new() { m_SnapTags = [Metal.Tag], m_SnapSound = DropSounds.Metal });
        anvil.BurstsOnTouch(ParticleType.SparksHit, CastleSounds.Floor3.HammerHit);
        // Recorded after the anvil has its holder, on the spot where the ingot lies ready for the
        // hammer.
        wing.Island.FirstState.Add(nameof(SmithyToys.IronIngot), anvil["Spot"], wing).Held();
    }

    private static void AddGrindstone(Floor wing)
    {
        // The rim has a Sharpener body, the counterpart of the SharpeningEdge body that SmithyToys
        // gives to blades.
        var prop = wing.Prop(Sheet["Grindstone"], at: "GrindstoneSpot")
            .Touchable()
            .Body(PhysicsBodyType.Sharpener, "Rim");
        // The wheel and the face run in separate layers, so the mood can change without disturbing
        // the turning. The stone's pace comes from the speed parameter. The face goes round in one
        // direction: Calm to Whee once the speed is above 0, to Glad when the smile is on, and
        // back to Calm when it is off.
        var moods = new StateGraph()
            .State(
                new MotionClip("Spin", 1).Looping().Spin("Stone", -1).Spin("Crank", -1),
                speedFrom: GrindWheel.SpeedParameter
            )
            .Layer("Face")
            .State("Calm")
            .State(Face("Whee", 0.4f).Looping().Bob("Face", 0.025))
            .State(Face("Glad", 0.6f).Scale("Face", 1, 1.15, 1))
            .Link("Calm", "Whee", When.Above(GrindWheel.SpeedParameter, 0), fade: 0)
            .Link("Whee", "Glad", When.On(GrindWheel.SmileParameter), fade: 0)
            .Link("Glad", "Calm", When.Off(GrindWheel.SmileParameter), fade: 0);
        prop.Add(() =>
            new GrindWheel
            {
                m_Particle = prop["Sparks"].Sparks().Stream(60).Towards(50, (3, 6), 70).Off(),
                m_Animator = prop.Root.Follows(moods),
                m_Acceleration = 2,
                m_Deceleration = -0.6f,
            }
        );
        prop.SoundsOnTouch(PickSounds.Metal);

        // The mood names both the state and the part of the drawing to show. Calm is hidden
        // meanwhile, so two faces do not overlap.
        static MotionClip Face(string mood, float seconds) => new MotionClip(mood, seconds).Hide("Calm").Show(mood);
    }
}
