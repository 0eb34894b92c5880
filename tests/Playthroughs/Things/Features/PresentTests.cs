/*
 * Plays through wrapped presents and the December calendar that leads to them. Most present tests
 * put one gift on the practice floor, pull or unpack it, and then count what lies there, so that
 * lost and doubled contents both show. The calendar tests set the world's date before the title,
 * map or island is started, because the date decides which boxes can be opened. Unpacking a
 * present on the island is what marks its calendar box as open, and that mark belongs to one year.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Features;
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Things.Features;

public class PresentTests
{
    private const string Present = "GoldenBellGift";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pulled_ribbon_drops_the_dressed_contents_once(bool savesMidway)
    {
        using var play = WithPresent();
        var box = play.Find(Present).GetBelow<GiftBox>()!;
        var tie = play.Find($"{Present}/Tie").Position.XY;
        play.Press($"{Present}/Pull");
        play.MoveTo(tie + Vec2.Up * 1.5f);
        // A pull of 1.5 units swells the box to 1.175 but does not open it; at 3.2 units, below,
        // it starts unpacking.
        Assert.Equal(1.175f, box.Node.LocalScale.X, 0.01f);
        Assert.False(box.IsUnpacking());

        play.MoveTo(tie + Vec2.Up * 3.2f);
        // Saves and kills the game while the box is still unpacking. The restarted game must
        // finish the job and reach the same counts as an undisturbed run.
        if (savesMidway)
        {
            Assert.True(box.IsUnpacking());
            play.SaveNow();
            play.StartAgain(killed: true);
        }

        play.Run(2);
        Assert.Equal((0, 1, 1), (play.Count(Present), play.Count("GoldenBell"), play.Count("Lookout")));
        Assert.True(play.Find("PartyHat").IsInside("Lookout"));
        Assert.True(play.Find("StarGlasses").IsInside("Lookout"));
        Assert.Equal(
            (PlacementStates.IdleGround, Vec3.One),
            (play.Find("GoldenBell").State, play.Find("GoldenBell").LocalScale)
        );
    }

    [Fact]
    public void In_a_holder_a_touch_on_the_ribbon_takes_the_whole_present()
    {
        using var play = WithPresent();
        var shelf = new Node("Shelf") { Position = new(8, -1) }.Add<SnapperHolder>(holder =>
            holder.m_SnapTransforms = [holder.Node]
        );
        var snapper = play.Find(Present).Get<GiftBoxSnapper>()!;
        shelf.FastSnap(snapper);

        // While the present sits in a holder, a touch at the ribbon's position picks up the whole
        // snapper. Once it has been taken out and dropped, the same ribbon is held by itself.
        play.Press(play.Find($"{Present}/Pull").Position.XY);
        Assert.Equal(snapper.Node, play.HeldBy());
        play.Drop();
        play.Press($"{Present}/Pull");
        Assert.Equal("Pull", play.HeldBy()!.Name);
    }

    [Fact]
    public void Under_the_tree_each_keepsake_lands_where_a_finger_finds_it()
    {
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop, floor: 2);
        foreach (var day in Presents.Days)
        {
            play.Find(day.Present).GetBelow<GiftBox>()!.Unpack();
            play.Run(2);
            // Pressing at the middle of the keepsake proves that nothing else there takes the
            // touch. It is dropped again so that the hand is empty for the next day.
            play.Press(play.Find(day.Keepsake).Middle);
            Assert.Equal(play.Find(day.Keepsake), play.HeldBy());
            play.Drop();
        }
    }

    [Fact]
    public void The_clothes_kits_box_keeps_its_colours()
    {
        using var play = Playtest.OnPractice();
        var box = new Node().Add<ConstructableGiftVisualization>();
        var loaded = new Node().Add<ConstructableGiftVisualization>();
        // An index of 0 could match a fresh component even if ApplyState did nothing, so the box
        // is shuffled until its index is above 0.
        play.RunUntil(() =>
        {
            box.Randomize();
            return box.m_Index > 0;
        });

        loaded.ApplyState(box.GetState());

        Assert.Equal(box.m_Index, loaded.m_Index);
    }

    [Fact]
    public void A_present_keeps_its_look_and_shows_the_pull_at_each_tap()
    {
        using var play = WithPresent();
        var look = Look();
        play.LeaveAndComeBack();
        Assert.Equal(look, Look());

        // Four taps in a row must each show the pull, unlike the weapon hint, which skips
        // requests. Five seconds are enough for each pointer to go away before the next tap.
        for (var taps = 0; taps < 4; taps++)
        {
            play.Tap(Present);
            Assert.Single(HintsManager.Instance.Node.Children);
            play.Run(5);
            Assert.Empty(HintsManager.Instance.Node.Children);
        }

        // Joins the name and material colour of each sprite in the box, so a change in either one,
        // or in their order, makes the looks differ.
        string Look() =>
            string.Join(
                ' ',
                play.Find($"{Present}/Box")
                    .GetAllBelow<SpriteView>()
                    .Select(view => $"{view.Name}{view.Material?.Colour}")
            );
    }

    /// <summary>
    /// The dates sit on both sides of the first of December and of the turn of the year, in the
    /// first and last years tried.
    /// </summary>
    [Theory]
    [InlineData("2027-11-30", false)]
    [InlineData("2027-12-01", true)]
    [InlineData("2040-12-31", true)]
    [InlineData("2041-01-01", false)]
    public void The_calendar_comes_every_December(string date, bool shown)
    {
        using var world = new TestWorld
        {
            Now = DateTime.Parse(date, System.Globalization.CultureInfo.InvariantCulture),
        };
        world.StartOnTitle();
        Assert.Equal(shown, Stage.Find<Calendar>() != null);
        // Even in December the calendar cannot be opened from the title. When it is not shown at
        // all, this holds by itself.
        Assert.False(shown && world.CanTapUi("OpenCalendar"));
    }

    [Fact]
    public void A_due_box_leads_to_its_present_and_is_open_once_that_is_unpacked()
    {
        using var world = new TestWorld { Now = new DateTime(2027, 12, 7) };
        world.StartOnMap();
        OpenCalendar();
        // On the seventh, the box for the tenth is not yet due and must not answer a tap.
        Assert.False(world.CanTapUi("Day10/Tap"));

        world.TapUi("Day7/Tap");
        world.RunUntil(() => StateManager.Current is GamePlayState { IsLoading: false });
        world.Run(1);
        var box = Stage.FindAll<GiftBox>().Single(gift => gift.Node.IsInside(Present));
        // Viewport coordinates run from 0 to 1, so the present must lie between 0.1 and 0.9 across
        // and anywhere in the height of the screen.
        Assert.True(
            new Rect(0.1f, 0, 0.8f, 1).Contains(CameraControll.Instance.WorldToViewportPoint(box.Node.Position).XY)
        );
        box.Unpack();

        // Travelling from an island must save it first.
        var travelled = StateManager.Current;
        // The state the game is already in is also a loaded GamePlayState, so the wait compares
        // with the one noted above; otherwise it would end before the journey began.
        Stage.FindAll<CalendarItem>()[0].OnClick();
        world.RunUntil(() =>
            StateManager.Current != travelled && StateManager.Current is GamePlayState { IsLoading: false }
        );
        ((GamePlayState)StateManager.Current!).OnMap();
        world.WaitForMap();
        OpenCalendar();
        Assert.Equal((true, false), (world.CanTapUi("Day4/Tap"), world.CanTapUi("Day7/Tap")));
        // A day is written as year * 10000 + month * 100 + day, so 7 December 2027 is 20271207. It
        // must be the only box marked as unpacked.
        Assert.Equal(
            [20271207],
            Stage.FindAll<CalendarItem>().Where(item => item.m_UnpackedTransform.IsActive).Select(item => item.m_Day)
        );

        // Generate on the last item makes the box for the 24th open to a tap although the date is
        // still the seventh.
        Stage.FindAll<CalendarItem>()[^1].Generate();
        Assert.True(world.CanTapUi("Day24/Tap"));

        world.Press(Key.Escape);
        Assert.False(CalendarLoader.Instance.IsOpened());

        void OpenCalendar()
        {
            world.RunUntil(() => world.CanTapUi("OpenCalendar"));
            world.TapUi("OpenCalendar");
            // A wobbling box shows that the calendar is up, so callers can go on to test or tap
            // its days.
            world.RunUntil(() => Stage.FindAll<CalendarItemAnimation>().Any(wobble => wobble.IsPlaying()));
        }
    }

    [Fact]
    public void Each_December_the_boxes_are_closed_and_full_again_whatever_was_unpacked_before()
    {
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop);
        // Unpacks once before any year is set, so that the first round too starts with a present
        // that is already gone.
        Unpack();
        foreach (var year in (int[])[2027, 2028])
        {
            // The new date takes effect with the restart that follows. On the 24th the box of the
            // seventh is long due, so a closed one is closed because of the new year.
            play.Now = new DateTime(year, 12, 24);
            play.StartAgain();
            play.LeaveAndComeBack();
            Assert.Empty(OpenBoxes());
            Assert.Equal((1, 1), (play.Count(Present), play.Count("FeltStockingGift")));

            Unpack();
            play.LeaveAndComeBack();
            // In 2028 this gives 20281207 alone: the box opened in 2027 no longer counts.
            Assert.Equal([year * 10000 + 1207], OpenBoxes());
            Assert.Equal(0, play.Count(Present));
        }

        void Unpack()
        {
            play.JumpToFloor(2);
            play.Find(Present).GetBelow<GiftBox>()!.Unpack();
            play.Run(2);
        }

        static IEnumerable<int> OpenBoxes()
        {
            // The boxes are refreshed first so that their open marks match what has been unpacked
            // by now.
            Stage.Find<Calendar>()!.Refresh();
            return Stage
                .FindAll<CalendarItem>()
                .Where(box => box.m_UnpackedTransform.IsActive)
                .Select(box => box.GetTimeInt());
        }
    }

    private static Playtest WithPresent() => Playtest.OnPractice(floor => floor.Put(Present, at: floor.Mark(8, -4)));
}
