/*
 * Checks the wind machine's building kit: opening it raises the lift and makes the parts
 * touchable, closing it or changing floor brings the lift down and locks them again. Both tests
 * note the lift's resting height first, because the later checks compare against it.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class WindMachineTests
{
    private const string Button = "WindButton";

    [Fact]
    public void Parts_plug_into_each_other_up_on_the_mast_and_go_on_turning_below()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        var down = play.Find("WindMachine/Lift").Position.Y;
        Assert.False(play.CanTouch("WindWheel"));
        play.Tap(play.Find("WindWheel/Rotor").Position.XY);
        Assert.True(play.Sounds.IsAudible(VikingSounds.WoodSpin));

        play.OpenKit(Button);
        Assert.InRange(play.Find("WindMachine/Lift").Position.Y - down, 8.7f, 8.9f);
        Assert.False(play.Sounds.IsAudible(VikingSounds.ConstructorMusic));
        var stick = play.FitPart("WindStick", "RightSocket");
        // Plugged into the stick's own socket rather than the wheel's, so this covers a chain of
        // parts, which must also survive the reload below.
        var bird = play.FitPart("WindBird", stick["Socket"]);
        Assert.Equal(stick["Socket"], bird.Parent);
        Assert.True(play.CanTouch(bird));

        // The wheel's own sockets go round, and the hangers on it move to a spinner that takes its place.
        var spinner = play.FitPart("WindSpinner", "TopSocket");
        play.Run(1.2f);
        Assert.Equal((0, 2), (play.Count("WindWheel"), spinner.GetAllBelow<WindKeep>().Length));
        play.CloseKit();
        play.Run(1);
        Assert.False(play.CanTouch(spinner));

        play.LeaveAndComeBack();
        // The 2 is a number of decimal places, not a tolerance of two units.
        Assert.Equal(down, play.Find("WindMachine/Lift").Position.Y, 2);
        Assert.True(play.Find("WindBird").IsInside("WindStick"));
        var rotor = play.Find("WindSpinner/Rotor");
        var before = rotor.LocalAngles.Z;
        play.Run(2);
        // Repeat wraps the difference into one turn: going from 350 to 80 gives -270, which
        // becomes 90. The rotor thus turns about 90 degrees in 2.
        Assert.InRange(Maths.Repeat(rotor.LocalAngles.Z - before, 360), 89, 91);
        // The hanger's own up still points up in the world, so the gondola stays level while the
        // rotor carries it round.
        Assert.True(Vec2.Distance(Vec2.Up, play.Find("WindGondola/Hanger").VectorToWorld(Vec3.Up).XY) < 0.001f);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(3)]
    public void Another_station_is_refused_and_a_save_with_a_change_of_floor_brings_the_lift_down(float after)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        var lift = play.Find("WindMachine/Lift");
        var down = lift.Position.Y;
        play.Tap(Button);
        play.Run(after);
        play.Find("HouseButton").Get<DragonHouseComposeButton>()!.Do();
        // Exactly one dialog may be open, and it must still belong to the wind machine although
        // the dragon house button was triggered after it.
        Assert.IsType<WindCompositor>(Assert.Single(Stage.FindAll<CompositorFakeDialog>()).m_Compositor);

        play.SaveNow();
        play.JumpToFloor(0);
        play.JumpToFloor(1);
        play.Run(2.5f);
        Assert.Equal(down, lift.Position.Y, 2);
        Assert.False(play.CanTouch("WindWheel"));

        play.OpenKit(Button);
        Assert.True(play.CanTouch("WindWheel"));
    }
}
