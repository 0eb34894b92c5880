/*
 * Plays through the summit's playground: the rides, the pool with its slide, the telescope and the
 * loom. Movement is judged by Travel, which runs the game and returns the size of the box that a
 * thing has covered, while the other checks read state, parent, sounds or counts. Interruptions
 * are placed in the middle of a ride or a piece of work, which must then go on to its proper end.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Summit.SummitPlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Summit;

public class PlaygroundTests
{
    [Theory]
    [InlineData("Swing", MountainSounds.Floor3.Swings)]
    [InlineData("Trampoline", MountainSounds.Floor3.Trampoline1)]
    [InlineData("Toadstool", MountainSounds.Floor3.Trampoline2)]
    public void A_ride_keeps_going_until_its_rider_is_taken_off(string ride, string sound)
    {
        using var play = Start();
        play.Drag(Child, onto: $"{ride}/Reach");
        foreach (var how in (string[])["", "save", "floor", "leave"])
        {
            play.Interrupt(how);
            play.ScrollTo(ride);
            // Travel takes the extremes of samples 0.1 s apart: a body that covers 0.6 across and
            // 1.2 up gives a length of about 1.34, inside the range. A ride that had stopped would
            // give nearly 0.
            Assert.InRange(play.Travel(play.Find($"{Child}/Body1"), 2.4f).Length, 1, 3);
        }
        Assert.Contains(sound, play.Sounds.Played);

        play.Drag(Child, onto: play.Beside("Swing", 2));
        play.Run(1);
        Assert.False(play.Find(Child).IsInside(ride));
        // The ride's own spot is measured now that the child is off; up to 0.2 is allowed for a
        // last slight movement.
        Assert.InRange(play.Travel(play.Find($"{ride}/Spot"), 1).Length, 0, 0.2f);
        Assert.False(play.Sounds.IsAudible(sound));
    }

    [Fact]
    public void An_empty_trampoline_and_the_pool_answer_a_touch()
    {
        using var play = Start();
        play.Tap("Trampoline");
        // Travel itself runs the half second after the tap, so nothing may be run in between or
        // the net's movement could be missed.
        Assert.True(play.Travel(play.Find("Trampoline/Net"), 0.5f).Y > 0.05f);
        play.Tap("FrogSlide");
        play.Tap("Pool");
        Assert.Contains(MountainSounds.Floor3.FrogSlideClick, play.Sounds.Played);
        Assert.Contains(CastleSounds.WaterSplash, play.Sounds.Played);
    }

    [Fact]
    public void Whoever_is_let_go_on_the_nearest_water_is_in_it_too()
    {
        using var play = Start();
        // The girl is let go 0.7 below the pool's own position and must count as bathing at once,
        // with no further time run.
        var girl = play.Put(People.Girl, at: play.Find("Pool").Position.XY + Vec2.Down * 0.7f);
        Assert.Equal(PlacementStates.IdlePool, girl.State);
    }

    [Fact]
    public void What_falls_over_the_end_of_the_slide_ends_in_the_pool()
    {
        using var play = Start();
        // The boat is let go 2.2 to the left of the pool and 2 above it, so it has to fall into
        // the water from the side.
        play.Drag("ToyBoat", onto: play.Find("Pool").Position.XY + new Vec2(-2.2f, 2));
        Assert.Equal(PlacementStates.IdlePool, play.Find("ToyBoat").State);
    }

    [Theory]
    [InlineData("")]
    [InlineData("save")]
    [InlineData("floor")]
    [InlineData("leave")]
    public void The_slide_always_ends_in_the_pool(string how)
    {
        using var play = Start();
        play.Drag(Child, onto: "FrogSlide/Reach");
        play.Run(0.8f);
        // This makes sure that the child is still on the slide when the interruption comes;
        // otherwise the test would prove nothing about it.
        Assert.True(play.Find(Child).IsInside("FrogSlide"));
        play.Interrupt(how);
        play.RunUntil(() => play.Find(Child).State == PlacementStates.IdlePool, withinSeconds: 3);
        Assert.True(play.CanTouch(Child));
    }

    [Fact]
    public void The_telescope_swivels_when_free_and_lifts_any_eye_to_its_eyepiece()
    {
        using var play = Start();
        var raised = play.Find("Telescope/Tube").Get<Simple2StatesObject>()!;
        play.Tap("Telescope");
        Assert.True(raised.IsOn());

        play.Drag(play.PutBeside("RoyalBaby", "Telescope", -1), onto: "Telescope/Reach");
        play.Tap("Telescope");
        Assert.False(raised.IsOn());
        play.LeaveAndComeBack();
        play.ScrollTo("Telescope");
        play.Run(0.5f);
        // Single also demands that the baby has exactly one right eye marker. It is that eye, not
        // the body, which must meet the eyepiece within 0.03.
        var eye = play.Find("RoyalBaby").GetAllBelow<EyesMarker>().Single(it => it.Name == EyesMarkerType.Right);
        Assert.InRange(Vec2.Distance(eye.Node.Position.XY, play.Find("Eyepiece").Position.XY), 0, 0.03f);

        // The view is fetched only after the return to the island, and is active just as long as
        // somebody looks through.
        var view = play.Find("Telescope").Get<TelescopeSHA>()!.m_Eye;
        Assert.True(view.IsActive);
        play.Drag("RoyalBaby", onto: play.Beside("Telescope", -2));
        Assert.False(view.IsActive);
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("save", 1)]
    [InlineData("floor", 1)]
    [InlineData("leave", 1)]
    [InlineData("leave", 0)]
    public void The_loom_makes_one_dress_of_one_ball_however_it_is_interrupted(string how, float after)
    {
        using var play = Start();
        play.Carry("TealYarn", to: "Loom/Reach");
        play.Lift();
        // With 1 the break comes after 1.04 s, during the work; with 0 it comes after 0.04 s, when
        // the yarn has barely been let go.
        play.Run(after + 0.04f);
        play.Interrupt(how);
        // The work counts as done once no yarn is left below the loom. Should the yarn never have
        // arrived, the check for the dress would fail.
        play.RunUntil(() => !play.Find("Loom").GetAllBelow<Yarn>().Any(), withinSeconds: 3);
        Assert.True(play.Find("TealKnitDress").IsInside("Loom"));
        Assert.True(play.CanTouch("TealKnitDress"));
        // A dress made both before and after the interruption would show up here as 2.
        Assert.Equal(1, play.Count("TealKnitDress"));
    }

    [Fact]
    public void The_loom_refuses_food_and_drops_the_last_dress_for_the_next()
    {
        using var play = Start();
        play.Drag("Corn", onto: "Loom/Reach");
        Assert.False(play.Find("Corn").IsInside("Loom"));
        // The basket yields a ball each time, red and then gold. The loom keeps only the newest
        // dress, so the red one must be out and packed.
        for (var ball = 0; ball < 2; ball++)
        {
            play.Drag("YarnBasket", onto: "Loom/Reach");
            play.Run(3.3f);
        }
        Assert.True(play.Find("GoldKnitDress").IsInside("Loom"));
        Assert.False(play.Find("RedKnitDress").IsInside("Loom"));
        Assert.True(play.Find("RedKnitDress").Get<Clothes>()!.m_Packed);

        play.Drag("GoldKnitDress", onto: play.PutBeside("Toddler", "Loom", 5));
        play.Run(0.3f);
        // A dress that is put on stops existing as a thing of its own, hence the count of 0.
        Assert.Equal(0, play.Count("GoldKnitDress"));
    }
}
