/*
 * Moves the view by finger, arrow, lift and key and checks where its centre comes to rest. The
 * view is ten units high, so on a screen 1080 pixels high 108 pixels make one unit, and the
 * expected distances follow from that. Floors lie 12 units above each other. Tests that measure a
 * drag wait before lifting the finger, as a lift in motion makes the view glide on.
 */
namespace Marrowvale.Playthroughs.Things.Practice;

public class ViewTests
{
    /// <summary>
    /// Half the width of the view, and so the leftmost centre at which the floor still fills the
    /// screen: 5 * 16 / 9 is about 8.89.
    /// </summary>
    private static readonly float HalfView = 5 * Screen.Aspect;

    [Fact]
    public void The_floor_follows_the_finger_glides_on_and_stops_at_a_touch()
    {
        using var play = Playtest.OnPractice();
        play.FingerDown(new(1500, 900));
        play.FingerMove(new(960, 900), seconds: 1);
        // The finger rests before it is lifted, so no speed is left and the view stays at the 540
        // pixels, or 5 units, that it was dragged.
        play.Run(0.6f);
        play.FingerUp();
        play.Run(0.5f);
        Assert.Equal(HalfView + 5, play.ViewCentre.X, 0.02f);

        // This time the finger lifts while moving, so the view must glide 2 to 8 units beyond the
        // point of release.
        var released = Swipe(play);
        play.Run(1);
        Assert.InRange(play.ViewCentre.X - released, 2, 8);

        Swipe(play);
        play.FingerDown(new(960, 900));
        var caught = play.ViewCentre;
        play.Run(0.5f);
        Assert.Equal(caught, play.ViewCentre);
    }

    [Fact]
    public void The_end_of_a_floor_gives_a_little_and_springs_back()
    {
        using var play = Playtest.OnPractice();
        play.FingerDown(new(400, 900));
        play.FingerMove(new(1400, 900));
        // A pull of 1000 pixels would be more than 9 units, but past the end of the floor the view
        // gives way by only one.
        Assert.Equal(HalfView - 1, play.ViewCentre.X, 0.01f);
        play.FingerUp();
        play.Run(0.6f);
        Assert.Equal(HalfView, play.ViewCentre.X, 0.01f);
    }

    [Fact]
    public void A_second_finger_joins_and_leaves_without_a_jump()
    {
        using var play = Playtest.OnPractice();
        play.LookAt(27);
        play.FingerDown(new(400, 1000));
        play.FingerDown(new(1400, 1000), finger: 1);
        play.Run(0.2f);
        Assert.Equal(27, play.ViewCentre.X, 0.001f);

        // One finger of two moves 216 pixels, or 2 units, so the point midway moves by 1 and the
        // centre goes from 27 to 28. Lifting the other finger must add nothing.
        play.FingerMove(new(1184, 1000), finger: 1);
        play.Run(0.6f);
        play.FingerUp(0);
        play.Run(0.2f);
        Assert.Equal(28, play.ViewCentre.X, 0.01f);
    }

    [Fact]
    public void The_arrows_ride_between_floors_and_show_only_where_they_lead_somewhere()
    {
        using var play = Playtest.OnPractice();
        var floors = FloorsManager.Instance.GetFloorTransforms();
        foreach (var floor in (int[])[0, 1, 2, 1])
        {
            play.RideToFloor(floor);
            play.Run(0.6f);
            Assert.True(Vec2.Distance(new(HalfView, 12 * floor), play.ViewCentre) < 0.001f);
            // The lowest floor offers only the way up, the highest only the way down, and floor 1
            // both.
            Assert.Equal((floor < 2, floor > 0), (play.CanTouch("UpButton"), play.CanTouch("DownButton")));
            Assert.Equal(floors[floor], Assert.Single(floors, root => root.IsActive));
        }
    }

    [Fact]
    public void Under_the_learning_layer_each_ride_counts_towards_the_next_questions()
    {
        using var play = LearningPlaytest.SignedInOn(PracticeIsland.World);
        play.RideToFloor(2);
        // Floor 2 is two rides away, and each must have counted once.
        Assert.Equal(2, StoredSettings.Learning.GetInt("COM_FREQ"));
    }

    [Fact]
    public void The_lift_brings_its_load_along()
    {
        using var play = Playtest.OnPractice();
        play.Drag("Die", onto: (44, 0));
        play.RideToFloor(1);
        play.RunUntil(() => play.Sounds.Played.Contains(DropSounds.Stone), withinSeconds: 1);
        Assert.Equal(9.6f, play.Find("Die").Foot.Y, 0.05f);

        play.LeaveAndComeBack();
        Assert.Equal(9.6f, play.Find("Die").Foot.Y, 0.05f);
        play.Drag("Die", onto: (38, 12));
        // The die came up with the lift, and once it is put down beside it, it must belong to the
        // new floor.
        Assert.True(play.Find("Die").IsInside("Floor1"));
    }

    [Fact]
    public void A_zoom_zone_widens_the_view_and_the_buttons_keep_their_place_and_size()
    {
        using var play = Playtest.OnIsland(PracticeIsland.World, floor: 1);
        var button = play.OnScreen("DownButton");
        play.LookAt(41);
        Assert.Equal(6, Playtest.View.GetOrthoSize());
        // The view grows from 5 to 6, yet the button may not shift by even one pixel on the
        // screen.
        Assert.True(Vec2.Distance(button, play.OnScreen("DownButton")) < 1);
        play.RideToFloor(0);
        Assert.Equal(5, Playtest.View.GetOrthoSize());
    }

    [Fact]
    public void Far_hills_pass_slowly_and_a_brook_fades_with_distance()
    {
        using var play = Playtest.OnPractice();
        var levels = new List<float>();
        foreach (var x in (float[])[39, 22, 12])
        {
            play.LookAt(x);
            // Gives the brook time to reach its new loudness before it is read.
            play.Run(3);
            // The hills move 0.4 units for each unit of the view, starting from 0 at x 27: a view
            // at 39 puts them at 4.8, one at 12 at -6.
            Assert.Equal(0.4f * (x - 27), play.Find("Hills").Position.X, 0.01f);
            levels.Add(play.Sounds.LevelOf("Ambience_Brook"));
        }
        Assert.True(levels[0] > levels[1] && levels[1] > levels[2], string.Join(' ', levels));
    }

    [Fact]
    public void Escape_leads_to_the_map_and_so_does_the_ship_button()
    {
        using var play = Playtest.OnPractice();
        play.Press(Key.Escape);
        play.RunUntil(() => StateManager.Current is MapStateBase, withinSeconds: 2);

        // Returns from the map to the island, so that the button can be tried as the second way.
        play.StartAgain();
        play.Tap("MapButton");
        play.RunUntil(() => StateManager.Current is MapStateBase, withinSeconds: 2);
    }

    /// <summary>
    /// Moves 600 pixels in 0.2 seconds and lifts without a rest. The result is the centre at the
    /// release, from which the glide is measured.
    /// </summary>
    private static float Swipe(Playtest play)
    {
        play.FingerDown(new(1500, 1000));
        play.FingerMove(new(900, 1000), seconds: 0.2f);
        play.FingerUp();
        return play.ViewCentre.X;
    }
}
