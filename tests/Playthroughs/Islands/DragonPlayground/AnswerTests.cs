using Marrowvale.Content.Building;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground;

public class AnswerTests
{
    [Theory]
    [InlineData(
        "Slide",
        "Hoop",
        "Stands/Chair2",
        "LeftGoal/Net",
        "EyeStump/Trunk",
        "BatCave/LeftDoor",
        "Fountain/Fish"
    )]
    [InlineData("Fountain/Basin", "LegNiche/LeftDoor", "DragonStone", "SpringBush", "Lighthouse/Door", "GemFlower")]
    [InlineData("LavaPump/Pad", "ChiliBush", "LeftStand", "NestBed", "EggHouse", "StoneHouse")]
    [InlineData("LeftPanel", "RightPanel", "Lighthouse", "Scoreboard", "ToyWheel")]
    public void What_has_an_outline_answers_a_tap(params string[] things)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground);
        var silent = things.Where(thing =>
        {
            var heard = play.Sounds.Played.Count();
            play.Tap(thing);
            return play.Sounds.Played.Count() == heard;
        });
        Assert.Equal([], silent);
    }

    [Theory]
    [InlineData("EyeKey", "EyeStump", 0, 1.65f, "Call_EyeStump")]
    [InlineData("LegKey", "LegNiche", 0.6f, -0.7f, "P_Wood")]
    [InlineData("LegKey", "LegNiche", -0.1f, -1.1f, "Rovidav_HeadPick")]
    [InlineData("BushKey", "SpringBush", 0, 1.2f, "Rovidav_FunnyHorn")]
    [InlineData("BushKey", "SpringBush", -0.4f, 2.45f, "Rovidav_FunnyHorn")]
    [InlineData("BushKey", "SpringBush", 1.5f, 0.9f, "P_Hay")]
    public void An_open_riddle_answers_wherever_it_is_drawn(string key, string riddle, float x, float y, string sound)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground);
        play.Tap(key);
        play.Run(1.5f);
        play.Tap(play.Find(riddle).Position.XY + new Vec2(x, y));
        Assert.Contains(sound, play.Sounds.Played);
    }

    [Theory]
    [InlineData("Prince", "Fountain/Pool")]
    [InlineData("Granny", "GoldBed/Bunk")]
    public void People_may_sit_and_sleep_where_they_would_like_to(string who, string where)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground);
        var place = play.Find($"{where}/Spot").Position.XY;
        play.Drag(play.Put(Food.Apple, place + Vec2.Down * 2), onto: place);
        play.Drag(who, onto: place + Vec2.Up);
        play.LeaveAndComeBack();
        Assert.Same(play.Find($"{where}/Spot"), play.Find(who).Parent);
        Assert.True(play.CanTouch(who));
    }

    [Theory]
    [InlineData("FireChili", "GoldBed/Touch", "GoldBed/Front")]
    [InlineData("KeeperHelmet", "EggHouse/Spot", "EggHouse/Front")]
    [InlineData("Goalie", "LeftGoal/Mascot", "LeftNearPost")]
    [InlineData("Prince", "LegNiche/Handle", "LegNiche/LeftDoor")]
    public void Nothing_is_hidden_behind_what_it_was_let_go_on(string thing, string place, string cover)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground);
        var item = play.Find(thing);
        var front = play.Find(cover);
        play.Drag(item, onto: play.Find(place).Position.XY.WithX(front.Position.X + 0.3f));
        Assert.True(item.Position.Z < front.Position.Z);
    }

    [Fact]
    public void Who_is_let_go_before_the_winners_podium_stands_on_it()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground);
        var prince = play.Find("Prince");
        play.Drag(prince, onto: new Vec2(57.8f, -1));
        Assert.InRange(prince.Foot.Y, -2.5f, -1);
    }

    [Fact]
    public void The_slide_carries_its_rider_down_to_the_sand()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground);
        var top = play.Find("Slide/Slider").Position.XY;
        play.Drag("Toddler", onto: top + Vec2.Up * 0.6f);
        Assert.True(play.Find("Toddler").IsInside("Slide"));
        play.RunUntil(() => !play.Find("Toddler").IsInside("Slide"), 4);
        play.Settle(play.Find("Toddler"));
        Assert.True(play.Find("Toddler").Foot.X > top.X + 3.5f && play.CanTouch("Toddler"));

        // Near the chute's lower end, too.
        play.Drag("Toddler", onto: top + new Vec2(2.4f, -2.6f));
        Assert.True(play.Find("Toddler").IsInside("Slide"));
        play.LeaveAndComeBack();
        Assert.True(!play.Find("Toddler").IsInside("Slide") && play.CanTouch("Toddler"));
    }
}
