/*
 * Plays with what grows and erupts in the forest: a flower with fairies, mushrooms, a lily, a
 * snake's bush, craters and a volcano. These run on timers or open and close, so the tests step
 * time by hand and compare what can be touched or shown before and after. StepAway and
 * LeaveAndComeBack are placed within those spans, where a half-finished state would show itself.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.WitchHouse.Forest.Rambler;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Forest;

public class GladeTests
{
    [Fact]
    public void The_flower_lets_its_fairy_out_when_held_and_opens_for_one_who_is_carried_to_it()
    {
        using var play = Arrive();
        const string Bud = "FairyFlower/Grasp";
        // Reads the state last asked of the animation, so it can be checked without waiting for
        // the petals.
        bool IsOpen() => play.Find("FairyFlower").Get<OptiTwoStateAnimation>()!.GetLastState();
        Assert.False(play.CanTouch("RoseFairy"));

        play.Press(Bud);
        play.RunUntil(() => !play.Find("RoseFairy").IsInside("FairyFlower"));
        play.MoveTo(play.By(Bud, 6, 0));
        play.Lift();
        // The first fairy is set down well away, so that the flower is empty for the next one.
        play.Drag("RoseFairy", onto: play.By(Bud, -4, 1));
        play.StepAway();

        play.Carry("BluebellFairy", to: Bud);
        play.Run(0.3f);
        Assert.True(IsOpen());
        play.MoveTo(play.By(Bud, 3, 1));
        // Carrying the fairy 3 away must shut the flower, which shows that it answers to her
        // nearness and not just to her first arrival.
        play.Run(0.3f);
        Assert.False(IsOpen());
        play.MoveTo(Bud);
        play.Drop();
        play.LeaveAndComeBack();
        Assert.True(play.Find("BluebellFairy").IsInside("FairyFlower"));
        // The flower shuts around its guest, and she is out of reach like the first fairy was at
        // the start.
        Assert.False(IsOpen() || play.CanTouch("BluebellFairy"));
    }

    [Fact]
    public void A_mushroom_rests_after_a_tap_even_over_a_change_of_floor_and_the_lily_opens_under_a_finger()
    {
        using var play = Arrive();
        foreach (var mushroom in (string[])["RedShroom", "GoldShroom", "BlueShroom"])
        {
            play.Tap(mushroom);
        }
        play.Run(1.5f);
        // At 1.5 seconds after the tap the mushroom still rests, and by 5 seconds it can be tapped
        // again. The second tap is followed by a change of floor after one second and must leave
        // it ready, with its cap at full size, one second later.
        Assert.False(play.CanTouch("BlueShroom"));
        play.Run(3.5f);
        play.Tap("BlueShroom");
        play.Run(1);
        play.StepAway();
        play.Run(1);
        Assert.True(play.CanTouch("BlueShroom"));
        Assert.Equal(Vec3.One, play.Find("BlueShroom/Cap").LocalScale);

        var petal = play.Find("WaterLily/LeftPetal");
        play.Press("WaterLily");
        play.RunUntil(() => petal.LocalAngles.Z > 50);
        play.Lift();
        play.RunUntil(() => petal.LocalAngles.Z < 1);
    }

    [Fact]
    public void The_snake_can_be_touched_and_fed_only_while_its_bush_is_open()
    {
        using var play = Arrive();
        const string Snake = "SnakeBush/Snake";
        Assert.False(play.CanTouch(Snake));
        play.Tap("SnakeBush");
        play.LeaveAndComeBack();
        // The bush was opened before leaving and must still be open now.
        Assert.True(play.CanTouch(Snake));
        play.Carry(play.Put("Gumdrop", play.By("SnakeBush", 0, -1)), to: $"{Snake}/Mouth");
        play.Lift();
        play.RunUntil(() => play.Count("Gumdrop") == 0);
        // With the bush open, its leaves are tapped where they have moved aside, which closes it.
        play.Tap("SnakeBush/Left/Aside");
        Assert.False(play.CanTouch(Snake));
    }

    [Fact]
    public void Craters_erupt_for_five_seconds_from_the_first_touch_and_work_again_after_a_change_of_floor()
    {
        using var play = Arrive();
        play.Tap("SmokeCrater");
        play.Run(3);
        foreach (var crater in (string[])["SmokeCrater", "LightsCrater", "BeetleCrater", "GhostCrater", "FlamesCrater"])
        {
            // The smoke crater gets its second tap here, 3 seconds into its eruption. At 5.1
            // seconds it must be over: counted from the second tap it would have lasted until 8.
            play.Tap(crater);
        }
        Assert.True(play.Shows("FlamesCrater/Eruption") && play.Shows("GhostCrater/PressedButton"));
        play.Run(2.1f);
        Assert.False(play.Shows("SmokeCrater/Eruption"));
        Assert.NotEmpty(play.Find("BeetleCrater").GetAllBelow<TrackRunner>());
        Assert.True(play.Find("GhostCrater/Granny").LocalScale.X > 0);

        play.StepAway();
        // A change of floor ends an eruption early and brings the idle button back.
        Assert.Equal((false, true), (play.Shows("FlamesCrater/Eruption"), play.Shows("FlamesCrater/IdleButton")));
        play.Tap("GhostCrater");
        play.Run(5.1f);
        Assert.True(play.Shows("GhostCrater/IdleButton"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sweet_that_is_thrown_before_or_during_a_ride_lands_in_the_forest(bool before)
    {
        using var play = Arrive();
        play.Tap("SweetsVolcano");
        // In one row the sweet is already out when the ride begins; in the other the ride starts
        // right after the tap.
        if (before)
        {
            play.RunUntil(() => play.Count("Gumdrop") == 1);
        }
        play.RideToFloor(1);
        play.RideToFloor(0);
        play.Run(2);
        // The sweet must belong to the lower floor and lie at ground height, wherever the ride
        // caught it.
        Assert.True(play.Find("Gumdrop").IsInside("Floor0"));
        Assert.InRange(play.Find("Gumdrop").Position.Y, -5, -3.5f);
    }

    [Fact]
    public void The_volcano_throws_one_sweet_for_each_eruption()
    {
        using var play = Arrive();
        var volcano = play.Find("SweetsVolcano").Get<Vulcano>()!;
        play.Tap("SweetsVolcano");
        play.RunUntil(() => play.Count("Gumdrop") == 1);
        play.Run(0.2f);
        // This tap comes 0.2 seconds after the first sweet and must be ignored. Once the volcano
        // is ready again there is still no peppermint, and only the next tap brings it.
        play.Tap("SweetsVolcano");
        play.StepAway();
        play.RunUntil(volcano.CanCreate);
        Assert.Equal(0, play.Count("Peppermint"));

        play.Tap("SweetsVolcano");
        play.RunUntil(() => play.Count("Peppermint") == 1);
        play.LeaveAndComeBack();
        Assert.True(play.CanTouch("Gumdrop") && play.CanTouch("Peppermint"));
        Assert.InRange(play.Find("Peppermint").Position.Y, -5, -3.5f);
    }
}
