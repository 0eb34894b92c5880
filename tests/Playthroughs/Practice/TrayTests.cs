/*
 * Moves toys between the floor and the tray with a simulated finger and checks where they are,
 * what holds the finger and how the view moves. Saves and restarts in between show that the tray's
 * contents and the view survive them.
 */
namespace Marrowvale.Playthroughs.Practice;

public class TrayTests
{
    /// <summary>
    /// Looked up at each use, because leaving or starting again can put another instance in place.
    /// </summary>
    private static CharacterSelection Tray => CharacterSelection.Instance;

    [Fact]
    public void A_toy_comes_out_of_the_tray_and_goes_back_in()
    {
        using var play = Playtest.OnPractice();
        play.Drag("Skittle", onto: (12, 1));
        play.LeaveAndComeBack();
        Assert.Empty(Tray.GetGUIObjects());
        // A toy from the tray must be back at full size on the floor.
        Assert.Equal(Vec3.One, play.Find("Skittle").WorldScale);

        play.PutInTray("Skittle");
        play.LeaveAndComeBack();
        Assert.Equal(PlacementStates.Selector, Assert.Single(Tray.GetGUIObjects()).Node.State);

        play.OpenTray();
        play.Press(play.Find("Skittle").Middle);
        // After 0.4 seconds the tray still has the finger, which could be a scroll; by 0.6 seconds
        // the hold counts as picking up the toy.
        play.Run(0.4f);
        Assert.Equal(Tray.Node, play.HeldBy());
        play.Run(0.2f);
        Assert.Equal(play.Find("Skittle"), play.HeldBy());
    }

    [Fact]
    public void A_long_row_scrolls_over_an_unbroken_background_and_the_tray_closes_by_itself()
    {
        using var play = Playtest.OnPractice(floor => floor.Island.InTray([.. Enumerable.Repeat("Skittle", 40)]));
        play.OpenTray();
        var view = play.ViewCentre;
        for (var swipe = 0; swipe < 3; swipe++)
        {
            play.FingerDown(new(1700, 120));
            play.FingerMove(new(200, 120), seconds: 0.6f);
            play.FingerUp();
            var tiles = play.Find("Tray/Background").GetAllBelow<Drawable>().Select(tile => tile.Bounds.XY);
            // The joined bounds of all tiles must reach both screen edges after each swipe.
            var covered = tiles.Aggregate((all, tile) => all.Union(tile));
            Assert.True(play.OnScreen(covered.Min).X <= 0 && play.OnScreen(covered.Max).X >= Screen.Width);
        }
        Assert.Equal(view, play.ViewCentre);
        // Three swipes of 1500 pixels reach the end of the row, where the last of the 40 toys
        // stops near the right edge.
        Assert.InRange(play.OnScreen(Tray.GetGUIObjects()[^1].Node).X, 1750, Screen.Width);

        // Seven seconds without a touch close the tray and bring the view back down to zero.
        play.Run(7);
        Assert.False(Tray.Node.IsActive);
        Assert.Equal(0, play.ViewCentre.Y);
    }

    [Fact]
    public void A_save_with_a_finger_on_the_tray_leaves_it_usable()
    {
        using var play = Playtest.OnPractice();
        play.OpenTray();
        play.FingerDown(new(300, 120));
        play.SaveNow();
        play.StartAgain(killed: true);
        Assert.Equal(0, play.ViewCentre.Y);
        play.Drag("Skittle", onto: (12, 1));
        Assert.Equal(PlacementStates.IdleGround, play.Find("Skittle").State);
    }
}
