/*
 * Puts toys and people into the tray, takes them out again and checks that neither gets stuck,
 * lost or drawn where it should not be. PutInTray fills it and OpenTray shows it; a press has to
 * last a while before the toy below passes from the tray to the finger. While a toy is kept there
 * its state is Selector. Screen positions are in pixels with Y growing upwards, so a finger at y
 * 120 is on the open tray at the bottom.
 */
namespace Marrowvale.Playthroughs.Things.Practice;

public class TrayTests
{
    /// <summary>
    /// Asked for anew at each use, so no test holds on to a tray from before a return or restart.
    /// </summary>
    private static CharacterSelection Tray => CharacterSelection.Instance;

    [Fact]
    public void A_toy_comes_out_of_the_tray_and_goes_back_in()
    {
        using var play = Playtest.OnPractice();
        play.Drag("Skittle", onto: (12, 1));
        play.LeaveAndComeBack();
        Assert.Empty(Tray.GetGUIObjects());
        // A toy shown in the tray may have another scale, so the world scale must be back at
        // exactly one after it was taken out and stored.
        Assert.Equal(Vec3.One, play.Find("Skittle").WorldScale);

        play.PutInTray("Skittle");
        play.LeaveAndComeBack();
        Assert.Equal(PlacementStates.Selector, Assert.Single(Tray.GetGUIObjects()).Node.State);

        play.OpenTray();
        play.Press(play.Find("Skittle").Middle);
        // After 0.4 seconds the tray itself still holds the finger, and at 0.6 the toy does, so
        // the change of hands falls between the two.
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
        // Three swipes of 1500 pixels each pull the row to its end, so the last toy must then
        // stand near the right edge.
        for (var swipe = 0; swipe < 3; swipe++)
        {
            play.FingerDown(new(1700, 120));
            play.FingerMove(new(200, 120), seconds: 0.6f);
            play.FingerUp();
            var tiles = play.Find("Tray/Background").GetAllBelow<Drawable>().Select(tile => tile.Bounds.XY);
            // Merges the tiles into one box, whose ends must reach at least both edges of the
            // screen after each swipe.
            var covered = tiles.Aggregate((all, tile) => all.Union(tile));
            Assert.True(play.OnScreen(covered.Min).X <= 0 && play.OnScreen(covered.Max).X >= Screen.Width);
        }
        // The swipes may move only the row; the floor behind it must stay exactly where it was.
        Assert.Equal(view, play.ViewCentre);
        Assert.InRange(play.OnScreen(Tray.GetGUIObjects()[^1].Node).X, 1750, Screen.Width);

        // Still open after 15 seconds without a touch and gone after 22, when the view must also
        // be back at the floor's own height.
        play.Run(15);
        Assert.True(Tray.IsOpened());
        play.Run(7);
        Assert.False(Tray.Node.IsActive);
        Assert.Equal(0, play.ViewCentre.Y);
    }

    [Fact]
    public void A_save_with_a_finger_on_the_tray_leaves_it_usable()
    {
        using var play = Playtest.OnPractice();
        play.OpenTray();
        // The finger is never lifted before the kill, so the restarted game must not inherit its
        // hold on the tray.
        play.FingerDown(new(300, 120));
        play.SaveNow();
        play.StartAgain(killed: true);
        Assert.Equal(0, play.ViewCentre.Y);
        play.Drag("Skittle", onto: (12, 1));
        Assert.Equal(PlacementStates.IdleGround, play.Find("Skittle").State);
    }

    [Fact]
    public void Nothing_of_a_closed_tray_is_seen_when_the_game_saves()
    {
        using var play = Playtest.OnPractice(floor => floor.Island.InTray(People.Girl));
        play.SaveNow();
        // Her hat trigger sits at her head, so if it is below the lower edge of the screen, she
        // does not peep out.
        Assert.True(play.OnScreen(play.Find("Girl/HatTrigger").Middle).Y < 0);
    }

    [Fact]
    public void Everybody_and_everything_can_be_taken_out_of_the_tray_again_and_again()
    {
        using var play = Playtest.OnPractice();

        // Two looks, the tallest, the widest with a neighbour, and things that lie in others.
        string[] things = ["Towel", "Giant", "Harpy", "Girl", "Basket"];
        foreach (var thing in things)
        {
            play.PutInTray(play.Put(thing, (9, -4)));
        }
        play.Run(2);
        // The slice takes Giant, Harpy and Girl. ToList measures the heads now; left lazy, they
        // would be read inside the loop, after earlier people were already pulled about.
        var heads = things[1..4].Select(name => play.Find($"{name}/HatTrigger").Middle).ToList();
        foreach (var (name, head) in things[1..4].Zip(heads))
        {
            play.OpenTray();
            play.Press(head);
            // Longer than the 0.6 seconds a press needs to get hold of what lies under it.
            play.Run(0.7f);
            Assert.Equal(play.Find(name), play.HeldBy());
            play.Lift();
            play.Run(0.3f);
        }
        foreach (var thing in things)
        {
            play.Drag(thing, onto: (9, 1));
            Assert.True(play.CanTouch(thing), thing);
            // Clears the landing place for the next one by lining them up 2.5 apart: Towel at 3,
            // Giant at 5.5, up to Basket at 13.
            play.Drag(thing, onto: (3 + 2.5f * Array.IndexOf(things, thing), -1));
        }
    }

    [Fact]
    public void What_is_let_go_in_the_tray_stays_there_though_somebody_stands_behind_it()
    {
        using var play = Playtest.OnPractice();
        var apple = play.Put("Apple", (7, -4));
        // All three stand at the centre of the view, behind the tray, where they could catch the
        // apple instead.
        Array.ForEach(["Giant", "Boy", "Girl"], name => play.Put(name, (play.ViewCentre.X, -5)));
        play.PutInTray(apple);
        Assert.Equal(PlacementStates.Selector, apple.State);
    }

    [Fact]
    public void Who_is_pulled_out_at_a_slant_hangs_and_lands_under_the_finger()
    {
        using var play = Playtest.OnPractice();
        play.PutInTray(play.Put("Girl", (9, -4)));
        play.Run(1);
        play.Press(play.Find("Girl").Middle);
        // 480 pixels sideways and 300 up in half a second, so the girl has to catch up with the
        // finger both while she hangs and after the drop.
        play.FingerMove(play.FingerPosition() + new Vec2(480, 300), seconds: 0.5f);
        play.Run(0.5f);
        var finger = Playtest.View.ScreenToWorldPoint(play.FingerPosition()).X;
        Assert.Equal(finger, play.Find("Girl").Position.X, 0.05f);
        play.Drop();
        Assert.Equal(finger, play.Find("Girl").Position.X, 0.05f);
    }

    [Fact]
    public void Two_fingers_that_pull_at_once_both_take_somebody_out()
    {
        using var play = Playtest.OnPractice(floor => floor.Island.InTray(People.Girl, People.Boy));
        play.OpenTray();
        Node[] people = [play.Find("Girl"), play.Find("Boy")];
        // Both fingers press before either pulls, hence two loops; the index of each person serves
        // as the finger's number.
        foreach (var (finger, person) in people.Index())
        {
            play.Press(person.Middle, finger);
        }
        foreach (var (finger, person) in people.Index())
        {
            play.FingerMove(play.FingerPosition(finger) + Vec2.Up * 300, finger: finger);
            Assert.Same(person, play.HeldBy(finger));
        }
    }

    [Fact]
    public void An_outfit_in_a_basket_that_was_in_the_tray_is_folded_and_can_be_taken()
    {
        using var play = Playtest.OnPractice();
        play.Put("Basket", (9, -4));
        play.Drag(play.Put("SunDress", (5, -4)), onto: "Basket");
        Assert.True(play.Find("SunDress").IsInside("Basket"));

        play.PutInTray("Basket");
        play.Drag("Basket", onto: (9, 1));

        // An outfit has a packed and a worn look, and its time in the tray must not leave it
        // showing the worn one inside the basket.
        Assert.True(play.Find($"SunDress/{Clothes.PackedName}").IsActive);
        play.Drag("SunDress", onto: (4, 0));
        Assert.Equal(PlacementStates.IdleGround, play.Find("SunDress").State);
    }

    [Fact]
    public void A_drink_that_dipped_into_the_tray_is_still_drunk()
    {
        using var play = Playtest.OnPractice();
        var girl = play.Put("Girl", (5, -3.6f));
        var milk = play.Put("MilkGlass", (9, -3.6f));
        play.OpenTray();
        play.Grab(milk);
        // Dips the held glass to 12 percent of the screen's height, into the open tray, before it
        // goes to her mouth.
        play.FingerMove(new(Screen.Center.X, Screen.Height * 0.12f), seconds: 0.5f);
        play.MoveTo(girl.GetBelow<MouthEater>()!.Node.Position.XY + new Vec2(0.5f, -0.1f));

        // This wait is the check itself: the glass has to become quite empty.
        play.RunUntil(() => milk.Get<LiquidContainer>()!.m_LiquidValue == 0);
    }
}
