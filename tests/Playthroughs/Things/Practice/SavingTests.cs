/*
 * Plays the practice island, saves or restarts in awkward moments and checks that the world comes
 * back the same. Each test opens its own play, acts through taps, drags and rides, then calls
 * StartAgain or Visit and reads the Stage afresh. The helpers Ids and Census turn the toys into
 * sorted strings, so two moments compare by value and a lost or doubled toy shows up as a
 * difference.
 */
namespace Marrowvale.Playthroughs.Things.Practice;

public class SavingTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_is_as_it_was_after_closing_the_window_or_losing_focus_and_being_killed(bool killed)
    {
        using var play = Playtest.OnPractice();
        play.Drag("Die", onto: "Sandpit");
        play.Drag("Skittle", onto: (24.8, 1));
        play.Tap("Chest");
        play.RideToFloor(1);
        play.Drag("Marble", onto: (20, 14));
        var before = Census();
        var view = play.ViewCentre;

        // Only the killed run saves by an explicit call; the other must come back the same with
        // nothing but StartAgain(false).
        if (killed)
        {
            play.SaveNow();
        }
        play.StartAgain(killed);

        Assert.Equal(before, Census());
        Assert.True(Vec2.Distance(view, play.ViewCentre) < 0.01f);
        Assert.True(play.Find("Chest").Get<Simple2StatesObject>()!.IsOn());
        play.JumpToFloor(0);
        Assert.Equal(70, play.Find("Chest/Lid").LocalAngles.Z, 1f);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(12)]
    public void A_save_in_mid_drag_or_mid_fall_loses_and_doubles_nothing(int framesFalling)
    {
        using var play = Playtest.OnPractice();
        var ids = Ids();
        play.Carry("Die", to: (15, 3));
        // -1 saves with the die still in the finger, 0 in the very moment of letting go, and 12
        // after twelve frames of falling.
        if (framesFalling >= 0)
        {
            play.Lift();
            play.Step(framesFalling);
        }
        play.SaveNow();
        // The save itself must already have landed the die, so the same check runs before and
        // after the restart.
        AssertLanded();
        play.StartAgain(killed: true);
        AssertLanded();

        void AssertLanded()
        {
            Assert.Equal(ids, Ids());
            Assert.Equal(PlacementStates.IdleGround, play.Find("Die").State);
            Assert.True(Vec2.Distance(new(15, PracticeIsland.GroundTop), play.Find("Die").Foot) < 0.05f);
            Assert.True(play.CanTouch("Die"));
        }
    }

    [Fact]
    public void A_save_in_mid_ride_keeps_the_floor_ahead_and_the_game_goes_on()
    {
        using var play = Playtest.OnPractice();
        play.Tap("UpButton");
        play.Run(0.5f);
        play.SaveNow();
        // The ride has to finish after the save, or the marble on floor 1 could not be dragged
        // before the kill.
        play.Run(2);
        play.Drag("Marble", onto: (10, 12));
        play.StartAgain(killed: true);
        Assert.Equal((1, 12), (play.Floor, play.ViewCentre.Y));
    }

    [Fact]
    public void What_lies_on_the_ship_arrives_on_the_next_island_beside_its_namesake()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            // The shelf reaches two units either side of its mark, so the die let go at x 12 has a
            // deck to land on.
            var deck = floor.Island.Ship.MarkAt("Deck", new(12, 0, 1));
            Grounds.Add(deck, [new(-2, 0), new(2, 0)], GroundKind.Shelf, floor.Island.Ship);
        });
        play.Drag("Die", onto: (12, 2));
        play.Visit(PracticeIsland.Twin);
        Assert.Equal(2, play.Count("Die"));
        Assert.Single(play.FindAll("Die"), die => die.IsInside("Ship"));
    }

    private static string[] Ids() => [.. Stage.FindAll<DynamicObject>(true).Select(toy => toy.Name).Order()];

    /// <summary>
    /// Positions are rounded to a tenth and angles to whole degrees, so tiny drift is ignored.
    /// Nothing is made distinct, so a doubled toy makes the list longer.
    /// </summary>
    private static string[] Census() =>
        [
            .. Stage
                .FindAll<DynamicObject>(true)
                .Where(toy => !toy.Node.IsNamed("Floater"))
                .Select(toy =>
                    $"{toy.Node.Path} {toy.Node.State} {toy.Node.Foot.X:F1} {toy.Node.Foot.Y:F1} {toy.Node.Angles.Z:F0}"
                )
                .Order(),
        ];
}
