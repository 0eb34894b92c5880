/*
 * Plays through the sticker book: earning stickers, sticking them in, turning pages and saving. A
 * new sticker flies to the Waiting area, and from there it can be carried to the slot of its own
 * prize, where it stays. The tests follow each sticker by the node it sits inside. They use one
 * book across islands and restarts, so they also look for stickers lost or given twice.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Features;
using static Marrowvale.Playing.BookPlay;

namespace Marrowvale.Playthroughs.Things.Features;

public class StickerTests
{
    /// <summary>
    /// Inactive stickers are included because those on a page that is not open would otherwise be
    /// missed. Doomed ones are left out, as they are on their way to being removed.
    /// </summary>
    private static List<Sticker> AllStickers =>
        [.. Stage.FindAll<Sticker>(includeInactive: true).Where(sticker => !sticker.IsDoomed)];

    private static StickerBook_Flipper Flipper => Book.GetBelow<StickerBook_Flipper>(includeInactive: true)!;

    [Theory]
    [InlineData(Worlds.DwarfMountain, "MagicAnvil", StickerType.MagicWeapon)]
    [InlineData(Worlds.HalloweenMarket, "DressTrunk", StickerType.MagicDress)]
    [InlineData(Worlds.DragonPlayground, "DragonNest", StickerType.MiniDragon)]
    [InlineData(Worlds.BunnyGarden, "FlowerBarrow", StickerType.MagicFlower)]
    public void Each_source_earns_its_four_stickers_once_and_they_fly_into_the_book(
        string world,
        string source,
        StickerType kind
    )
    {
        using var play = Playtest.OnIsland(world);
        // Six toys are taken from a source with four stickers, so the last ones must earn nothing.
        // The source's position is read anew each time, and each toy is lifted after being carried
        // off.
        for (var i = 0; i < 6; i++)
        {
            play.Carry(source, to: play.Find(source).Position.XY + new Vec2(-3, 3));
            play.Lift();
        }

        // TrueForAll also holds for an empty list, so it is the check for four kinds below that
        // proves stickers were earned.
        play.RunUntil(() => AllStickers.TrueForAll(sticker => sticker.Node.IsInside("Waiting")));

        Assert.Equal([kind, kind, kind, kind], AllStickers.Select(sticker => sticker.GetStickerType()));
        Assert.Equal(4, play.Sounds.Played.Count(sound => sound == MapSounds.Map_StickerFanfare));
        Assert.Equal(Vec3.One, play.Find("StickerRect").LocalScale);
    }

    [Fact]
    public void A_sticker_fits_only_its_own_slot_and_stays_there()
    {
        using var play = Playtest.OnPractice();
        play.Earn(Prize.FrostAxe);
        play.OpenBook();
        var sticker = InBook("FrostAxeSticker");
        var badge = InBook("MagicWeapon")["Count"];
        // Kept to show at the end that dragging stickers about the book has not moved the view of
        // the island behind it.
        var view = play.ViewCentre;
        Assert.True(badge.IsActive);
        // The floor is switched off while the book is open and must return when it closes.
        Assert.False(FloorsManager.Instance.GetFloorTransforms()[0].IsActive);

        play.CarrySticker(Prize.FrostAxe, to: Prize.FlameSword);
        play.FingerUp();
        // Half a second is enough for a sticker dropped on the wrong slot to get back to Waiting.
        play.Run(0.5f);
        Assert.Contains(MapSounds.Map_StickerWrong, play.Sounds.Played);
        Assert.True(sticker.IsInside("Waiting"));

        play.Stick(Prize.FrostAxe);
        // A sticker in its slot can no longer be carried off, so this drag must leave it where it
        // is.
        play.CarrySticker(Prize.FrostAxe, to: Prize.MoonStaff);
        play.FingerUp();
        Assert.True(sticker.IsInside("FrostAxeSlot"));
        Assert.False(badge.IsActive);
        Assert.Equal(0, sticker.Get<Drawable>()!.SortingOrder);
        Assert.Equal(view, play.ViewCentre);
    }

    [Fact]
    public void Arrows_and_tabs_turn_the_leaves_and_the_back_key_only_closes_the_book()
    {
        using var play = Playtest.OnPractice();
        play.OpenBook();
        Assert.False(InBook("Back").IsActive);

        play.TapInBook("Next");
        Assert.Equal(["MagicDressLeftPage", "MagicDressRightPage"], OpenPages());
        play.TapInBook("MagicFlower");
        Assert.Equal(["MagicFlowerLeftPage", "MagicFlowerRightPage"], OpenPages());
        Assert.False(InBook("Next").IsActive);

        // Escape interrupts the page turn just begun. When reopened, the book must show the
        // earlier pair of pages complete, with the flipping panel back at full scale.
        Flipper.FlipPage(-1);
        ((TestWorld)play).Press(Key.Escape);
        Book.Node.SetActive(false);
        play.OpenBook();
        Assert.Equal(["MiniDragonLeftPage", "MiniDragonRightPage"], OpenPages());
        Assert.Equal(Vec3.One, Flipper.m_PanelFlipPage.LocalScale);
        // Escape closed the book without also leaving the island.
        Assert.IsType<GamePlayState>(StateManager.Current);

        play.TapInBook("CloseButton");
        play.RunUntil(() => !Book.IsOpened());
        Assert.True(FloorsManager.Instance.GetFloorTransforms()[0].IsActive);

        static IEnumerable<string> OpenPages() =>
            Flipper.m_LeftParent.Children.Concat(Flipper.m_RightParent.Children).Select(page => page.Name);
    }

    [Fact]
    public void Stickers_survive_saves_other_islands_a_restart_and_a_reset()
    {
        using var play = Playtest.OnPractice();
        play.Earn(Prize.SunBloom);
        play.Earn(Prize.StarBloom);
        play.OpenBook();
        play.TapInBook("MagicFlower");
        play.Stick(Prize.SunBloom);

        // One is in the hand and one in the air when the game saves.
        play.CarrySticker(Prize.StarBloom, to: Prize.HeartBloom);
        play.Earn(Prize.MoonStaff);
        play.SaveNow();
        // Saving closes the book with a sticker still in the hand. The finger comes up afterwards,
        // and the restart must find that sticker in Waiting.
        Assert.False(Book.IsOpened());
        play.FingerUp();
        play.StartAgain(killed: true);
        AssertAllThere();

        play.Visit(PracticeIsland.Twin);
        play.SaveNow();
        // Resetting the saves must not touch the stickers.
        SaveLoadRoutineBase.ResetSaves();
        play.StartAgain(killed: true);
        // This prize was earned before, so it must not add a fourth sticker to the three.
        play.Earn(Prize.SunBloom);
        AssertAllThere();

        static void AssertAllThere()
        {
            Assert.Equal(3, AllStickers.Count);
            Assert.True(InBook("SunBloomSticker").IsInside("SunBloomSlot"));
            Assert.True(InBook("StarBloomSticker").IsInside("Waiting"));
            Assert.True(InBook("MoonStaffSticker").IsInside("Waiting"));
        }
    }

    [Fact]
    public void The_generator_gives_each_sticker_at_most_once()
    {
        using var play = Playtest.OnPractice();
        var generator = Book.Node.Add<TEMP_StickerGenerator>();
        generator.m_SHUnuseds = Book.m_UnusedStickersSH;
        // One template for each prize, so every sticker there is gets offered to the generator.
        generator.m_Stickers = [.. Enum.GetValues<Prize>().Select(prize => Toys.Template(prize.TemplateName()))];

        generator.GenerateStickers();

        // Each sticker must have found a holder of its own. The distinct names below rule out the
        // same total being reached with doubles.
        Assert.Equal(generator.m_Stickers.Count, Book.m_UnusedStickersSH.GetSnappedCount());
        new Node().Add<StickerBook_Icon>().OpenStickerBook();
        Assert.Equal("4", InBook("MiniDragon").GetBelow<WorldText>()!.Text);
        Assert.Distinct(AllStickers.Select(sticker => sticker.Name));
    }
}
