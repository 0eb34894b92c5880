/*
 * Furnishes the kitchen end of the grottoes floor: water sources, juice fillers, a magic pot and
 * the ice cream machine, followed by the glasses, food and people. Furnish passes each prop to a
 * helper that adds its components and clips. Fillers and pot share ForGlasses, which decides what
 * may be set under them. The sweets machine is the most entangled part: its cabinet and its hatch
 * have separate components that work on one animation player, and key frames in the clip drive the
 * making of the ice cream.
 */
using Marrowvale.Content.Magic;
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Game.Objects.LiquidContainerType;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The kitchen grotto: two taps, a counter with juice fillers and a magic pot, and the ice cream machine.</summary>
internal static class KitchenGrotto
{
    public static void Furnish(Floor grottoes)
    {
        AddWashbasin(grottoes.Prop("Washbasin"));
        AddFountain(grottoes.Prop("GriffinFountain"));
        // Both fillers are built alike and differ only in the juice passed in.
        AddFiller(grottoes.Prop("OrangeFiller"), Drinks.OrangeJuice);
        AddFiller(grottoes.Prop("BerryFiller"), Drinks.BerryJuice);
        AddMagicPot(grottoes.Prop("MagicPot"));
        AddSweetsMachine(grottoes.Prop("SweetsMachine"));
        grottoes.Prop("StrawJar").Gives(GrottoToys.CurlyStraw).Stirs(new MotionClip("Rattle", 0.6f).Wobble("", 9));

        grottoes.Put(GrottoToys.SodaGlass, at: grottoes.Mark(23.7f, 2.8f));
        grottoes.Put(Vessels.Glass, at: grottoes.Mark(24.8f, 2.8f));
        grottoes.Put(Vessels.Mug, at: grottoes.Mark(26.8f, 2.8f));
        grottoes.Put(GrottoToys.PunchBowl, at: grottoes.Mark(24, -4.5f)).Holding(Food.Strawberry, "Spot1");
        grottoes.Put(Food.Lemon, at: grottoes.Mark(25.6f, -4.4f));
        grottoes.Put(GrottoToys.SodaGlass, at: grottoes.Mark(22.4f, -4.2f));
        grottoes.Put(GrottoToys.DuckPotty, at: grottoes.Mark(17.5f, -4.4f));
        grottoes.Put(People.Toddler, at: grottoes.Mark(19.4f, -4.7f));
        grottoes.Put(People.Cook, at: grottoes.Mark(28.2f, -4.8f));
    }

    /// <summary>
    /// Starts from the settings for cups and adds to their lists in place: the soda glass by name,
    /// potions by tag. It is called afresh for each filler and for the pot, so a new kind of glass
    /// needs adding only here.
    /// </summary>
    private static DataSnapperHolder ForGlasses()
    {
        var glasses = Cookware.ForCups();
        glasses.m_SnapNames.Add(Toys.NameOf(GrottoToys.SodaGlass));
        glasses.m_SnapTags.Add(Potions.Tag);
        return glasses;
    }

    private static void AddWashbasin(Prop basin)
    {
        // This object is used twice, as the container's first settings and as m_TurnedOffData. It
        // names no receivers, so the tap starts out shut; the turned-on data differs by adding
        // m_CanGiveTo.
        var off = new DataLiquidContainer { m_ContainerType = FoodSourceContainer };
        basin.Part("Water").AddContainer<LiquidUnlimitedGiveContainer>("Flow", off).m_LiquidColor = Drinks.Water;
        basin
            .Touchable()
            .Body(PhysicsBodyType.DynamicInteraction, "Under")
            .Add(() =>
                new DwarfBedroom_Sink
                {
                    m_TurnedOffData = off,
                    m_TurnedOnData = new()
                    {
                        m_ContainerType = FoodSourceContainer,
                        m_CanGiveTo = LiquidWords.Receivers,
                    },
                    m_LiquidStream = basin["Water"],
                    m_LoopSoundType = CastleSounds.WaterLoop,
                    m_Flow = basin["Flow"].Pour().Living(0.4).Coloured(Drinks.Water).Waiting(),
                    m_Anim = basin.Root.CanPlay(
                        new MotionClip(DwarfBedroom_Sink.HandleClip, 0.6f).Turn("Handle", 0, -180)
                    ),
                }
            );
        basin.HoldsAnything(widest: 1.7f);
    }

    private static void AddFountain(Prop griffin)
    {
        // Unlike the washbasin, the fountain gets its water through AddTap, and the jaw opens with
        // a two-way clip that can also run back.
        griffin.AddTap(
            Drinks.Water,
            () =>
                new GryphSinkWaterPipe
                {
                    m_Anim = griffin.TwoWay(new MotionClip("Gape", 0.25f).MoveY("Jaw", 0, -0.17)),
                    m_WaterFlowFX = griffin["Splash"].Spatter().Coloured(Hues.Water).Off(),
                }
        );
        griffin.HoldsAnything(widest: 1.7f);
        griffin.RunsInto(griffin["Spot"]);
    }

    private static void AddFiller(Prop filler, Rgba juice)
    {
        // The lever has -45 twice in a row, so it stays down for a while before it springs back.
        var press = new MotionClip("Press", 0.7f).Turn("Lever", 0, -45, -45, 0).Squash("Tank", 1, 0.92, 1.05, 1);
        filler
            .Touchable()
            .AddHolder(
                () =>
                    new LiquidFillSnapperHolder
                    {
                        m_FillLiquidColor = juice,
                        m_FillAnimation = filler.Root.CanPlay(press),
                        m_SnapTransformName = BottomSnapperHolder.BottomMark,
                        m_LiquidParticles = filler["Flow"].Pour().Living(0.4).Coloured(juice).Off(),
                    },
                ForGlasses()
            );
    }

    /// <summary>With no recipe given, the pot pours the drink that turns an animal back.</summary>
    private static void AddMagicPot(Prop pot)
    {
        pot["Fumes"].Sparkles().Stream(3);
        // Works like a juice filler, but tips with a two-way clip, and its stream is given no
        // colour here.
        pot.Touchable()
            .AddHolder(
                () =>
                {
                    // The factory needs a body because the colour is set by a method call, which
                    // cannot stand in an object initializer. It comes after the initializer, when
                    // the particles are already assigned.
                    var it = new MagicPotSnapperHolder
                    {
                        m_FillAnimation = pot.TwoWay(new MotionClip("Tip", 0.25f).Turn("Pot", 0, 36)),
                        m_LiquidParticles = pot["Flow"].Pour().Living(0.52).Off(),
                        m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    };
                    it.SetLiquidColor(Hues.Violet);
                    return it;
                },
                ForGlasses()
            );
        pot.SoundsOnTouch(PickSounds.Metal);
    }

    /// <summary>
    /// The order matters: the creator of ice creams goes into the machine, the machine goes into
    /// the doors, and the clips take their names from fields of the machine and the doors. None of
    /// these steps can move ahead of the one it reads from.
    /// </summary>
    private static void AddSweetsMachine(Prop cabinet)
    {
        // The clip calls the method by name; nameof makes the compiler catch a rename.
        const string KeyFrame = nameof(SweetsMachine.AnimationKeyFrame);
        // The width of a folded door. The making clip ends at it and the shutting clips start from
        // it, so the doors do not jump between clips.
        const double Folded = 0.14;
        var supply = cabinet
            .Part("Chute")
            .Add(() => new ObjectInstanceCreator { m_PossibleObjectsToCreate = [Toys.Template(GrottoToys.IceCream)] });
        var machine = cabinet.Touchable().AddHolder(() => new SweetsMachine { m_IceCreamCreator = supply });
        var doors = cabinet.Part("Hatch").Touchable().Add(() => new SweetsMachineDoors { m_Machine = machine });
        cabinet.Part("Hatch").SoundsOnTouch(PickSounds.Metal);
        // The steps follow one another: CreateKey at 0.12, the cream in view from 0.4, PourKey at
        // 0.42, the cream gone at 0.68, and the doors folding from 0.8. FinishedKey at 0.95 falls
        // while they are still folding.
        var making = new MotionClip(machine.m_ProcessAnimation, 2.8f)
            .Scale("Button", 1, (0.04, 0.85), (0.12, 1), 1)
            .Turn("Sign", 0, 9, -9, 9, -9, 9, -9, 0)
            .Show("Cream", from: 0.4, to: 0.68)
            .ScaleX("LeftDoor", 1, (0.8, 1), Folded)
            .ScaleX("RightDoor", 1, (0.8, 1), Folded)
            .Event(0.12, KeyFrame, SweetsMachine.CreateKey)
            .Event(0.42, KeyFrame, SweetsMachine.PourKey)
            .Event(0.95, KeyFrame, SweetsMachine.FinishedKey);
        // Machine and doors get the same player with all three clips, so both work the same pair
        // of doors on one animation.
        machine.m_Animation = doors.m_Animation = cabinet.Root.CanPlay(
            making,
            Shutting(machine.m_ReleaseAnimation, 0.7f),
            Shutting(doors.m_DoorsAnimation, 0.3f)
        );
        // The nod has a player of its own, apart from the making, and is shared so that a touch on
        // the cabinet or on the hatch gives the same answer.
        var nod = cabinet.Root.CanPlay(
            new MotionClip("Nod", 0.8f).Squash("Sign", 1, 0.85, 1.1, 0.96, 1).Squash("Button", 1, 0.8, 1.1, 1)
        );
        cabinet.Add(() => new ShiverOnTouch { Shiver = nod });
        cabinet.Part("Hatch").Add(() => new ShiverOnTouch { Shiver = nod });

        // Runs both doors from the folded width of 0.14 back to 1. The release and the doors' own
        // clip differ just in name and length: 0.7 and 0.3 seconds.
        static MotionClip Shutting(string name, float seconds) =>
            new MotionClip(name, seconds).ScaleX("LeftDoor", Folded, 1).ScaleX("RightDoor", Folded, 1);
    }
}
