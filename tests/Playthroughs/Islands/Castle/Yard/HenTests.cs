using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle.Yard;

public class HenTests
{
    [Fact]
    public void Eggs_roll_down_and_hatch_one_at_a_time()
    {
        using var play = YardPlay.Start();
        play.Drag("GoldNugget", onto: "Hen/Touch");
        Assert.False(play.Find("GoldNugget").IsInside("Hen"));

        GiveEgg(play);
        play.Run(1.6f);
        play.Press(play.Find("ChickEgg").Position.XY);
        Assert.True(play.Find("ChickEgg").IsInside("Hatcher"));
        play.Lift();
        GiveEgg(play);
        play.RunUntil(() => play.Count("ChickEgg") == 0);
        play.Run(1.5f);
        Assert.Equal((2, 1), (play.Count("Chick"), play.Count("DuckEgg")));
        Assert.All(
            play.FindAll("Chick"),
            chick => Assert.True(chick.State == PlacementStates.IdleGround && chick.LocalScale.X > 0.9f)
        );
        Assert.Contains(CastleSounds.Floor1.EggHatch, play.Sounds.Played);

        play.Drag("DuckEgg", onto: "Hen/Touch");
        play.RunUntil(() => play.Count("Duckling") == 1);
        GiveEgg(play);
        play.RunUntil(() => play.Count("EmberDragon") == 1);
        Assert.False(HintsManager.Instance.MustShowKey(HatchingHen.EggHintKey));
    }

    [Theory]
    [InlineData("save")]
    [InlineData("upstairs")]
    [InlineData("leave from upstairs")]
    public void An_interrupted_egg_hatches_once_and_the_hen_takes_the_next(string interruption)
    {
        using var play = YardPlay.Start();
        GiveEgg(play);
        play.Run(2);
        if (interruption == "save")
        {
            play.SaveNow();
        }
        else if (interruption == "upstairs")
        {
            play.VisitUpstairs();
        }
        else
        {
            play.JumpToFloor(1);
        }
        play.LeaveAndComeBack();
        play.JumpToFloor(0);
        play.Run(2);
        Assert.Equal((2, 0), (play.Count("Chick"), play.Count("ChickEgg")));
        Assert.All(play.FindAll("Chick"), chick => Assert.InRange(chick.Foot.Y, -5, -2.4f));
        Assert.All(play.FindAll("Chick"), chick => Assert.InRange(chick.Foot.X - play.Find("Hen").Position.X, -3, 4));

        GiveEgg(play);
        play.RunUntil(() => play.Count("Duckling") == 1);
    }

    private static void GiveEgg(Playtest play)
    {
        play.Press("EggNest");
        play.MoveTo("Hen/Touch");
        play.Run(0.1f);
        play.Lift();
    }
}
