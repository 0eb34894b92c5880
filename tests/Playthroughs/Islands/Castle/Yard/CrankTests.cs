using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle.Yard;

public class CrankTests
{
    [Fact]
    public void The_gate_moves_while_held_turns_round_at_its_ends_and_is_found_half_open()
    {
        using var play = YardPlay.Start();
        Assert.False(play.CanTouch("BalloonCart"));
        play.Hold("Gate/Winch", seconds: 1);
        var half = Record(play, "Gate").Offset;
        var height = play.Find("Gate/Grille").Position.Y;
        Assert.InRange(half, 0.4f, 0.55f);

        play.LeaveAndComeBack();
        play.Run(0.2f);
        Assert.Equal((half, 1), (Record(play, "Gate").Offset, Record(play, "Gate").Dir));
        Assert.Equal(height, play.Find("Gate/Grille").Position.Y, 2);

        play.Hold("Gate/Bars", seconds: 2);
        Assert.Equal((0.999f, -1), (Record(play, "Gate").Offset, Record(play, "Gate").Dir));
        Assert.Contains(CastleSounds.GateClose, play.Sounds.Played);
        Assert.True(play.CanTouch("BalloonCart"));

        play.Tap("Gate/Winch");
        play.Run(1);
        Assert.InRange(Record(play, "Gate").Offset, 0.7f, 0.83f);
        Assert.False(play.Sounds.IsAudible(CastleSounds.GateLoop));
    }

    [Fact]
    public void What_falls_into_the_well_comes_up_in_the_full_bucket_last_in_first_out()
    {
        using var play = YardPlay.Start();
        play.Drag("SandSpade", onto: "Well/Mouth/Reach");
        Assert.False(play.Find("SandSpade").IsInside("Well"));
        play.Drag("GoldNugget", onto: "Well/Mouth/Reach");
        play.Run(0.6f);
        Assert.False(play.CanTouch("GoldNugget"));
        play.LeaveAndComeBack();

        Crank(play);
        play.LeaveAndComeBack();
        Assert.False(play.CanTouch("Kibiras") || play.CanTouch("GoldNugget"));
        Crank(play);
        Assert.True(play.Find("GoldNugget").IsInside("Kibiras"));
        Assert.Equal(1, play.Find("GoldNugget").WorldScale.X, 1);
        Assert.Equal(LiquidContainer.Full, play.Find("Kibiras").Get<LiquidContainer>()!.GetLiquidFillRate());

        // The bucket has room for one.
        Crank(play);
        Crank(play);
        var ruby = play.Find("Well/Depths/RubyGem");
        play.Drag("GoldNugget", onto: play.Before("Well"));
        Crank(play);
        Crank(play);
        Assert.True(ruby.IsInside("Kibiras") && play.CanTouch(ruby));
    }

    [Fact]
    public void The_bucket_comes_off_its_hook_and_goes_back_but_never_down_the_well()
    {
        using var play = YardPlay.Start();
        play.Drag("Kibiras", onto: play.Before("Well"));
        Crank(play);
        Assert.Equal(1, Record(play, "Well").Dir);
        play.Drag("Kibiras", onto: "Well/Mouth/Reach");
        Assert.False(play.Find("Kibiras").IsInside("Well"));

        Crank(play);
        play.Drag("Kibiras", onto: "Well/Hook", by: "Loop");
        Assert.True(play.Find("Kibiras").IsInside("Hook"));
    }

    [Theory]
    [InlineData("Kibiras", "Well/Hook")]
    [InlineData("Brush", "Pegs/Spot1")]
    [InlineData("Basket", "Pegs/Spot3")]
    public void A_new_game_hangs_things_as_a_child_does(string thing, string hook)
    {
        using var play = YardPlay.Start();
        play.ScrollTo(hook);
        var hanging = play.Find(thing);
        var holder = hanging.Parent!.Name;
        var place = hanging.LocalPosition.XY;

        play.Drag(hanging, onto: play.Before(hook));
        play.Drag(hanging, onto: hook, by: Household.Loop);
        Assert.Equal(holder, hanging.Parent!.Name);
        Assert.True(Vec2.Distance(place, hanging.LocalPosition.XY) < 0.01f);

        play.LeaveAndComeBack();
        Assert.True(Vec2.Distance(place, play.Find(thing).LocalPosition.XY) < 0.01f);
    }

    private static void Crank(Playtest play) => play.Hold(play.Find("Well/Crank").Position.XY, seconds: 2);

    private static CastleGateMicroSaveData Record(Playtest play, string prop) =>
        (CastleGateMicroSaveData)play.Find(prop).Get<CastleGate>()!.GetState()!;
}
