/*
 * Furnishes one wing of the castle, area by area, on a floor that AddTo creates and returns. Toys
 * reach their places in two ways: Put sets them at a named spot, while Fill writes them into the
 * island's first state, one for each spot of a holder. StartsAs uses the same first state for
 * curtains and lids. Each chest comes as a lid and a holder that must be joined before FillAndShut
 * stocks it and records the lid as shut.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The left wing of the middle floor: the lift's landing, the throne room and the music hall.</summary>
internal static class GreatHall
{
    public static Floor AddTo(Island island)
    {
        var hall = island.AddFloor(Oakhollow.Sheet("Hall/Hall"));
        FurnishLanding(hall);
        FurnishThroneRoom(hall);
        AddTreasureChest(hall);
        AddMusicBox(hall);
        SetStage(hall);
        FurnishTumblersCorner(hall);
        return hall;
    }

    private static void FurnishLanding(Floor hall)
    {
        hall.StartsAs(hall.Prop("WindowCurtain").AddFittedCurtain(), on: true);
        // Both cogs take 14 seconds for a turn, and the -1 makes the small one go the other way,
        // as meshing cogs do.
        hall["BigCog"].Plays(new MotionClip("Turn", 14).Looping().Spin(""));
        hall["SmallCog"].Plays(new MotionClip("Turn", 14).Looping().Spin("", -1));
        hall.Prop("Gong").Answers(new MotionClip("Ring", 1.4f).Turn("Disc", 0, 12, -9, 6, -3, 0), RovidavSounds.Gong);
    }

    private static void FurnishThroneRoom(Floor hall)
    {
        hall.Put(Seats.Throne, at: "KingsPlace").Holding(People.King, "Spot");
        hall.Put(Seats.Throne, at: "QueensPlace").Holding(People.Queen, "Spot");
        hall.Put(Seats.Cushion, at: "CushionSpot");
        hall.Put(Treasures.JewelCasket, at: "CasketSpot").Holding(Treasures.RoyalSapphire, "Spot1");
        hall.Prop("Candles").LightsUp(startsOn: true);

        // The king hides his sweets and his teddy behind the curtain.
        hall.Prop("Curtain").Touchable("Pelmet").AddCurtain(behind: hall.Prop("Nook").HoldsAnything(widest: 1.3f));
        // The nook became a holder inside the curtain's argument just above, so these three toys
        // must be put after that line.
        hall.Put(Food.Cupcake, at: "Nook/Spot1").Held();
        hall.Put(Food.Cookie, at: "Nook/Spot2").Held();
        hall.Put(Nursery.Teddy, at: "Nook/Spot3").Held();
    }

    private static void AddTreasureChest(Floor hall)
    {
        // The chest accepts all 11 toys of both lists, but only the three in the first are inside
        // at the start. A new treasure that should merely fit belongs in the second.
        Func<Toy>[] first = [Treasures.RoyalRuby, Treasures.RoyalEmerald, Hats.Tiara];
        Func<Toy>[] others =
        [
            Treasures.RoyalSapphire,
            Hats.KingsCrown,
            Handhelds.RoyalSceptre,
            Trinkets.PearlNecklace,
            Trinkets.GoldMedal,
            Trinkets.LuckyKey,
            Trinkets.AnkleBells,
            Vessels.Goblet,
        ];

        var chest = hall.Prop(ChestWords.Sheet["TreasureChest"], at: "TreasureSpot");
        var lid = chest.AddChest<ChestState, BrangenybiuSkryniaSH>(out var inside);
        // The holder needs the lid that AddChest returned, and it gets it only here.
        inside.m_ChestState = lid;
        inside.Parameters.m_SnapNames = [.. first.Concat(others).Select(Toys.NameOf)];
        inside.Parameters.m_SnapSound = CastleSounds.Floor3.TreasureChestSnap;
        // Get expects a PlayAction that the chest already has, so this has to follow AddChest.
        // Each time that action fires, the holder refreshes its objects.
        chest.Get<PlayAction>().m_Event.Bind(inside.RefreshObjects);
        chest["Glint"].Sparkles().Stream(3).Within(0.9, 0.4).Carried();
        hall.FillAndShut(chest, lid, first);
    }

    private static void AddMusicBox(Floor hall)
    {
        var box = hall.Prop(ChestWords.Sheet["MusicBox"], at: "MusicBoxSpot");
        var lid = box.AddChest<MusicBoxChestState, MusicBoxSnapperHolder>(out var inside);
        lid.m_Holder = inside;
        inside.m_ChestState = lid;
        // Unlike the treasure chest, the box accepts by tag, so a tagged instrument needs no entry
        // in a list of names.
        inside.Parameters.m_SnapTags = [BandWords.InstrumentTag];
        hall.FillAndShut(
            box,
            lid,
            [BandToys.WoodenBells, BandToys.Cittern, BandToys.Tambourine, BandToys.Bagpipes, BandToys.Recorder]
        );
        box.Add(() => new LidTune { Lid = lid });
    }

    private static void SetStage(Floor hall)
    {
        hall.Put(People.Redhead, at: "Minstrel");
        hall.Put(People.Prince, at: "Dancer");

        // The sun is down by half time. The moon shows from 0.4, swells to 1.1 at 0.85 and settles
        // at 1, so it rises while the night is still fading in.
        var nightfall = new MotionClip("Nightfall", 1)
            .MoveY("Sun", 0, (0.5, -2.6), -2.6)
            .Show("Night", from: 0.02)
            .Fade("Night", 0, (0.7, 1), 1)
            .Show("Moon", from: 0.4)
            .Scale("Moon", 0, (0.4, 0), (0.85, 1.1), 1);
        var backcloth = hall.Prop("Backcloth");
        backcloth["Clouds"].Plays(new MotionClip("Drift", 5).Looping().MoveX("", -0.08, 0.08, -0.08));
        var scene = backcloth.Add(() => new Simple2StateAnimation { m_Animation = backcloth.TwoWay(nightfall) });

        var pull = new MotionClip("Pull", 0.5f).ScaleY("Rope", 1, 1.1, 1).Announced();
        var cord = hall.Prop("StageCord").Toggles(pull, CastleSounds.CurtainsClose, CastleSounds.CurtainsOpen);
        cord.Add(() => new AudioOnUp { m_Sound = RovidavSounds.BellRing });
        // The scene copies the cord's state instead of flipping its own, so the two can't drift
        // apart.
        cord.Add<PlayAction>().m_Event.Bind(() => scene.SetOn(cord.Get<ClickAnd2StateAnimation>().IsOn()));
    }

    private static void FurnishTumblersCorner(Floor hall)
    {
        hall.Put(People.Jester, at: "JestersPlace");

        var shelf = hall.RowShelf(at: "ShelfSpot");
        Fill(hall, shelf, [TumblersToys.JugglingBalls, TumblersToys.FireStick, Hats.PartyHat]);

        // The clip calls PlaySoundFromAnim by name shortly after it starts, so the trampoline
        // needs the SoundsFromAnim added below.
        var give = new MotionClip("Give", 0.45f)
            .MoveY("Net", 0, -0.09, 0.05, 0)
            .Squash("Net", 1, 0.8, 1.15, 1)
            .Event(0.05, nameof(SoundsFromAnim.PlaySoundFromAnim), 0);
        var trampoline = hall.Prop("Trampoline").Touchable();
        trampoline.Add(() =>
            new SoundsFromAnim { m_Sounds = [MountainSounds.Floor3.Trampoline1], m_Position = trampoline }
        );
        trampoline.AddSeat(Poses.Trampoline, () => new Trampoline { m_Animation = trampoline.Root.CanPlay(give) });
    }

    /// <summary>
    /// The value goes into the island's starting state under this part, and the part itself isn't
    /// switched here.
    /// </summary>
    private static void StartsAs(this Floor hall, InteractableObject part, bool on) =>
        hall.Island.FirstState.Set(part, new BoolMicroSaveData { ValueB = on });

    private static void FillAndShut(this Floor hall, Prop chest, ChestState lid, Func<Toy>[] toys)
    {
        Fill(hall, chest, toys);
        hall.StartsAs(lid, on: false);
    }

    /// <summary>
    /// Toys and spots are paired in order, and Zip stops at the shorter list: five toys for four
    /// spots would lose the fifth without an error. The holder must already have a SnapperHolder on
    /// or below its root, or this throws.
    /// </summary>
    private static void Fill(Floor hall, Prop holder, Func<Toy>[] toys)
    {
        foreach (var (toy, spot) in toys.Zip(holder.Root.GetBelow<SnapperHolder>()!.m_SnapTransforms))
        {
            hall.Island.FirstState.Add(Toys.NameOf(toy), spot, hall).Held();
        }
    }
}
