/*
 * Drops, taps and carries toys on the practice islands and checks where they come to rest, what
 * state they take and which of them is in front. A test usually places or finds a toy, moves it
 * through the Playtest fingers and then compares its Foot, State or Position.Z, where a smaller Z
 * is nearer to the viewer. Several tests leave the island and come back to see that the result was
 * also stored. Most positions are compared within the shared tolerance Near.
 */
namespace Marrowvale.Playthroughs.Things.Practice;

public class ToyTests
{
    /// <summary>
    /// World units, wide enough for the small settling of a landing but far narrower than a toy's
    /// step to another surface.
    /// </summary>
    private const float Near = 0.08f;

    /// <summary>
    /// Each row gives the point of release, then the expected foot and state. A toy let go at x
    /// 27.85 over the table's end is brought in to 27.57, and one let go at x 50 over the sea comes
    /// back to 46.67.
    /// </summary>
    [Theory]
    [InlineData("in the air", 9, 2, 9, PracticeIsland.GroundTop, "IdleGround")]
    [InlineData("on the grass", 14, -3.6, 14, -4, "IdleGround")]
    [InlineData("over a shelf", 19.6, 3, 19.6, 0.5, "IdleGround")]
    [InlineData("just under a shelf", 19.6, 0.65, 19.6, 0.5, "IdleGround")]
    [InlineData("over the end of a table", 27.85, 1, 27.57, -2, "IdleGround")]
    [InlineData("in the pond", 39, -3.6, 39, -4, "IdlePool")]
    [InlineData("in the sea", 50, -3.6, 46.67, -4, "IdleGround")]
    [InlineData("above the sea", 50, 2, 46.67, -3, "IdleGround")]
    public void A_released_toy_lands_and_is_still_there_next_time(
        string where,
        double x,
        double y,
        double footX,
        double footY,
        string state
    )
    {
        using var play = Playtest.OnPractice();
        play.Drag("Marble", onto: (x, y));
        Check();
        play.LeaveAndComeBack();
        Check();

        void Check()
        {
            // Marbles on higher floors are left out by their height. Single also fails when the
            // marble is lost or doubled by the return.
            var marble = play.FindAll("Marble").Single(node => node.Position.Y < 5);
            // A toy in the pool may rest further from the given point than one on firm ground, so
            // it gets 0.4 instead of 0.08.
            var slack = state == "IdlePool" ? 0.4f : Near;
            Assert.True(Vec2.Distance(marble.Foot, new((float)footX, (float)footY)) < slack, $"{where}: {marble.Foot}");
            Assert.Equal(state, marble.State);
            Assert.True(play.CanTouch(marble));
        }
    }

    [Fact]
    public void Soft_ground_answers_a_landing_in_its_own_way()
    {
        using var play = Playtest.OnPractice();
        play.Drag("Die", onto: "Sandpit");
        // DeltaAngle makes 350 degrees count as -10, so a tilt to either side passes, but lying
        // perfectly level does not.
        Assert.InRange(MathF.Abs(Maths.DeltaAngle(0, play.Find("Die").LocalAngles.Z)), 0.01f, 10);

        // Forgets the sounds of the drag to the sandpit, so that only the next pick and landing
        // are compared.
        play.Sounds.Played.Clear();
        play.Drag("Die", onto: (39, -3.5));
        // Keeps the names whose second character is an underscore; the order matters, wood at the
        // pick and then the splash.
        Assert.Equal([PickSounds.Wood, CastleSounds.WaterSplash], play.Sounds.Played.Where(name => name[1] == '_'));

        play.JumpToFloor(2);
        Assert.Equal(PlacementStates.IdleClouds, play.Put(PracticeToys.Die, at: (9, 27)).State);
    }

    [Theory]
    [InlineData(9, -3.6)]
    [InlineData(39, -3.6)]
    [InlineData(34, -4)]
    public void A_toy_that_is_only_tapped_stays_where_it_lies(double x, double y)
    {
        using var play = Playtest.OnPractice();
        var die = play.Put(PracticeToys.Die, at: (x, y));
        var lay = die.Position;
        // Five taps let a small shift add up: 0.02 per tap in one direction would make 0.1 and
        // exceed Near.
        for (var i = 0; i < 5; i++)
        {
            play.Hold(die, seconds: 0.1f);
            play.Settle(die);
        }
        Assert.True(Vec2.Distance(lay.XY, die.Position.XY) < Near, $"{lay} {die.Position}");
    }

    [Fact]
    public void Nobody_takes_or_drops_a_toy_that_is_only_tapped()
    {
        using var play = Playtest.OnPractice();
        play.Put(People.Girl, at: (9, -3.5));
        // The apple lies only 0.2 beside the girl, near enough that a tap mistaken for a drop
        // could hand it to her.
        var apple = play.Put(Food.Apple, at: (9.2, -3.6));
        var sword = play.Put(Handhelds.ToySword, at: (14, -4));
        play.Drag(sword, onto: "Girl");
        // Remembered after the sword was given, so that a tap which takes it out and puts it
        // elsewhere is noticed.
        var hand = sword.Parent;
        foreach (var toy in (Node[])[apple, sword])
        {
            play.Hold(toy, seconds: 0.2f);
            play.Settle(toy);
        }
        Assert.Equal(PlacementStates.IdleGround, apple.State);
        Assert.Same(hand, sword.Parent);
    }

    [Fact]
    public void A_tall_hat_lies_down_on_the_shelf_that_it_is_held_over()
    {
        using var play = Playtest.OnPractice();
        var hat = play.Put(Hats.WizardsHat, at: (16, -4));
        // The shelf's surface is at 0.5, so the hat is let go just above it and must not fall past
        // to the grass.
        play.Drag(hat, onto: (19.6, 1.1));
        Assert.InRange(hat.Foot.Y, 0.4f, 0.6f);
    }

    [Fact]
    public void A_witchs_hat_that_is_swapped_off_does_not_hide_who_wore_it()
    {
        using var play = Playtest.OnIsland("WitchHouse");
        var witch = play.Find("Witch");
        var hat = play.Find("WitchsHat");
        // The party hat starts three units to her left and is dropped on her hat trigger, which
        // pushes the old hat off.
        play.Drag(
            play.Put(Hats.PartyHat, at: witch.Middle + new Vec2(-3, 0)),
            onto: play.Find("Witch/HatTrigger").Middle
        );
        play.Settle(hat);
        // The top edge of the fallen hat must stay below her middle, so her upper half remains in
        // sight.
        Assert.True(hat.Get<Drawable>()!.Bounds.XY.Top < witch.Middle.Y);
    }

    [Fact]
    public void What_is_let_go_high_above_somebody_falls_at_their_feet()
    {
        using var play = Playtest.OnPractice();
        var girl = play.Put(People.Girl, at: (9, -4));
        var apple = play.Put(Food.Apple, at: (12, -4));
        play.Drag(apple, onto: (9.1, 3));
        // At most 0.1 below her feet and with a smaller Z, the apple lies before her and not
        // behind.
        Assert.InRange(apple.Foot.Y, girl.Foot.Y - 0.1f, girl.Foot.Y);
        Assert.True(apple.Position.Z < girl.Position.Z);
    }

    [Fact]
    public void A_toy_is_lifted_clear_of_the_finger_and_pushes_the_view_at_the_edge()
    {
        using var play = Playtest.OnPractice();
        var marble = play.Find("Marble");
        var rest = marble.Position.Y;
        play.Grab(marble);
        // The grab alone raises the toy by 0.6, before the finger has moved.
        Assert.Equal(rest + 0.6f, marble.Position.Y, Near);

        var from = play.ViewCentre.X;
        // Five pixels from the right edge is enough to push the view, which must travel 5 to 8
        // units in the second that follows.
        play.FingerMove(new(Screen.Width - 5, 600));
        play.Run(1);
        Assert.InRange(play.ViewCentre.X - from, 5, 8);
        // The view moves under a finger that stands still, so the marble has to be carried along
        // to stay within 15 pixels of it.
        Assert.Equal(Screen.Width - 5, play.OnScreen(marble).X, 15f);

        play.Drop();
        // Read right after the drop and compared exactly: letting go must end the push at once,
        // without gliding on.
        var stopped = play.ViewCentre;
        play.Run(0.5f);
        Assert.Equal(stopped, play.ViewCentre);
    }

    [Fact]
    public void Toys_at_one_place_never_interleave_and_the_front_one_is_picked()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            // Both dice get the very same mark, so only their depth can keep them apart.
            var spot = floor.Mark(8, -3.5f);
            floor.Put(PracticeToys.Die, spot);
            floor.Put(PracticeToys.Die, spot);
        });
        AssertApart();
        play.LeaveAndComeBack();
        // The front die is looked up again because the return rebuilds the island; it is the one
        // the finger must pick.
        var front = AssertApart();
        play.Press((8, -3));
        Assert.Equal(front, play.HeldBy());

        Node AssertApart()
        {
            // The limit at x 10 leaves out the island's own die. Sorting by Z puts the front die
            // first, and it must lie wholly before even the pips of the other.
            var dice = play.FindAll("Die").Where(die => die.Position.X < 10).OrderBy(die => die.Position.Z).ToList();
            Assert.True(dice[0].Position.Z < dice[1]["Pips"].Position.Z);
            return dice[0];
        }
    }

    [Fact]
    public void A_toy_stands_in_front_of_a_prop_on_it_or_behind_it_but_never_hidden()
    {
        using var play = Playtest.OnPractice(floor =>
            floor.Prop(PracticeIsland.Sheet("Practice/Meadow")["Chest"], at: floor.Mark(8, -4.7f))
        );
        // The added chest is reached as Chest%2 at x 8 and the other as Chest%1 at x 30.2. The
        // flag says whether the marble must have the smaller Z: below the added chest at -4.8 it
        // is in front, let go above it at 1 it is behind.
        AssertPlaces("Table", (24.8, -4.2, true), (24.8, 1, true));
        AssertPlaces("Chest%2", (8, -4.8, true), (8, 1, false));
        AssertPlaces("Chest%1", (30.2, 1, true), (30.2, -2.8, true));

        void AssertPlaces(string name, params (double X, double Y, bool IsInFront)[] places)
        {
            var marble = play.Find("Marble");
            var prop = play.Find(name);
            foreach (var (x, y, isInFront) in places)
            {
                play.Drag(marble, onto: (x, y));
                Assert.Equal(isInFront, marble.Position.Z < prop.Position.Z);
            }
        }
    }

    [Fact]
    public void Two_fingers_carry_two_toys_and_neither_can_take_what_the_other_holds()
    {
        using var play = Playtest.OnPractice();
        var marble = play.Find("Marble");
        var die = play.Find("Die");
        play.LookAt(22);
        play.Carry(marble, to: (17, 2));
        // The second finger presses on a marble that the first still holds and must get nothing.
        // It is lifted again so that it can take the die afterwards.
        play.Press(marble, finger: 1);
        Assert.Null(play.HeldBy(1));
        play.Lift(1);

        play.Carry(die, to: (23, 3), finger: 1);
        // Without a finger number this moves the first finger, so the marble goes to 16 while the
        // die stays at 23.
        play.MoveTo((16, 1));
        Assert.Equal((marble, die), (play.HeldBy(0), play.HeldBy(1)));
        Assert.NotEqual(marble.Position.Z, die.Position.Z);
        play.Drop(0);
        play.Drop(1);
        Assert.Equal(16, marble.Foot.X, Near);
        Assert.Equal(23, die.Foot.X, Near);
    }

    [Fact]
    public void A_hovering_toy_stays_where_it_is_let_go()
    {
        using var play = Playtest.OnIsland(PracticeIsland.World, floor: 2);
        play.Drag("Floater", onto: (5, 26));
        play.LeaveAndComeBack();
        // Measured by the middle instead of the foot, as the toy hangs in the air at y 26 and must
        // not have sunk to a surface.
        Assert.True(Vec2.Distance(play.Find("Floater").Middle, new(5, 26)) < 0.4f);
    }

    [Fact]
    public void On_a_slope_a_toy_sinks_in_instead_of_sliding_and_keeps_above_the_floors_profile()
    {
        using var play = Playtest.OnIsland(PracticeIsland.World, floor: 1);
        var marble = play.Find("Marble");
        play.Drag(marble, onto: (15, 15));
        // Sliding would change x, so x is held to 0.03 while the depth of sinking in may vary by
        // half a unit.
        Assert.Equal(15, marble.Foot.X, 0.03f);
        Assert.InRange(marble.Foot.Y, 10.2f, 10.7f);

        play.Drag(marble, onto: (22, 8.2));
        // Let go at 8.2 the marble still ends at 9.1, so it is raised to the floor's profile where
        // the release was beneath it.
        Assert.Equal(9.1f, marble.Foot.Y, Near);
    }
}
