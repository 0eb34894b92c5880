/*
 * Follows wool from sheep to garment: shearing yields a ball of the fleece's colour, and the yarn
 * machine turns one ball into one dress. Both tests interrupt the process with floor changes or a
 * reload, so that nothing gets lost or doubled on the way.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class WoolTests
{
    [Fact]
    public void Shearing_gives_a_ball_of_the_sheeps_colour_and_the_fleece_grows_back()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        var sheep = play.Find("BlueSheep");
        var tufts = sheep.GetAllBelow<WoolEntity>();
        // Read before shearing and reduced to eight bits, so it can be compared exactly with the
        // colour stored in the ball.
        var colour = sheep.Get<WoolEffect>()!.GetColor().ToEightBits();

        play.Grab("WoolShears");
        foreach (var tuft in tufts)
        {
            // Steers by the Flecks node, so that this part of the shears, not their centre, passes
            // over the tuft.
            play.MoveTo(tuft.Node.Position.XY, by: "Flecks");
            play.Run(0.15f);
        }

        play.Drop();
        Assert.DoesNotContain(tufts, tuft => tuft.IsOn());
        play.JumpToFloor(0);
        play.JumpToFloor(1);
        play.RunUntil(() => tufts.Any(tuft => tuft.IsOn()), 45);
        play.LeaveAndComeBack();
        // Other balls may lie about; the predicate demands exactly one of this colour.
        Assert.Single(play.FindAll("WoolBall"), ball => ball.Get<WoolResult>()!.m_Color == colour);
    }

    [Theory]
    [InlineData("waiting")]
    [InlineData("saving")]
    [InlineData("changing floor")]
    public void The_machine_knits_one_garment_of_a_ball(string meanwhile)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        var machine = play.Find("YarnMachine");
        var ball = play.FindAll("WoolBall").MinBy(it => Vec2.Distance(it.Position.XY, machine.Position.XY))!;
        var balls = play.Count("WoolBall");
        play.Tap(machine);
        play.Run(1.5f);

        play.Drag(ball, onto: machine["Spot"]);
        play.Run(1);
        Assert.False(play.CanTouch(machine));
        // The waiting case matches neither branch and simply lets the machine run on.
        if (meanwhile == "saving")
        {
            play.LeaveAndComeBack();
        }
        else if (meanwhile == "changing floor")
        {
            play.JumpToFloor(0);
            play.JumpToFloor(1);
        }

        play.Run(4);
        // One ball fewer and exactly one dress: a ball restored by the reload, or a second
        // garment, would fail.
        Assert.Equal((balls - 1, 1), (play.Count("WoolBall"), play.Count("RedKnitDress")));
        Assert.True(play.CanTouch("RedKnitDress"));
        Assert.True(play.CanTouch("YarnMachine"));
    }
}
