namespace Marrowvale.Playthroughs.Islands.Castle.Yard;

public class ShoreTests
{
    [Fact]
    public void A_fish_is_caught_only_in_the_air_and_leaps_again()
    {
        using var play = YardPlay.Start();
        var leaper = play.Find("LeapingSalmon/FishAlive");
        Assert.False(Catchable());
        play.RunUntil(() => leaper.LocalPosition.Y > 1.8f);
        play.VisitUpstairs();
        Assert.False(Catchable());

        play.RunUntil(() => leaper.LocalPosition.Y > 1.8f);
        play.Press(leaper.Position.XY);
        Assert.True(play.HeldBy()!.IsNamed("Salmon"));
        play.MoveTo(play.Before("Starfish", aside: 1.3f));
        play.Drop();
        Assert.False(Catchable());
        play.RunUntil(Catchable);

        bool Catchable() => leaper.GetAllBelow<PhysicsBody>(includeInactive: true).Any(body => body.IsEnabled());
    }

    [Fact]
    public void The_visit_starts_by_the_sea_where_things_float_or_are_washed_ashore()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow);
        Assert.InRange(play.ViewCentre.X - play.Find("Gate").Position.X, 3, 6);
        play.Drag("Ball", onto: play.Before("Mooring", aside: 2));
        Assert.Equal(PlacementStates.IdleOcean, play.Find("Ball").State);
        play.Drag("Princess", onto: (play.Find("Shallows").Position.X - 0.2f, -3));
        Assert.Equal(PlacementStates.IdleGround, play.Find("Princess").State);
    }

    [Fact]
    public void Whoever_is_let_go_beside_two_swimmers_swims_behind_them()
    {
        using var play = YardPlay.Start();
        play.LookAt(82);
        foreach (
            var (who, place) in new[] { ("Girl", (82, -4f)), ("Toddler", (82.3f, -4f)), ("Princess", (82f, -3.6f)) }
        )
        {
            play.Drag(who, onto: place);
            Assert.Equal(PlacementStates.IdleOcean, play.Find(who).State);
        }
    }

    [Fact]
    public void A_pail_is_turned_over_on_sand_only()
    {
        using var play = YardPlay.Start();
        var sand = play.Find("Sand").Position.XY + new Vec2(1.3f, 0.4f);
        play.Drag("SandPail", onto: sand);
        play.LeaveAndComeBack();
        var pail = play.Find("SandPail");
        Assert.Equal(180, MathF.Abs(Maths.DeltaAngle(0, pail.LocalAngles.Z)), 0.1f);
        Assert.Equal(sand.Y, pail.Middle.Y, 0.2f);

        play.Drag(pail, onto: play.Before("RubberDuck", aside: -1.5f));
        Assert.Equal(0, pail.LocalAngles.Z, 0.1f);
    }

    [Fact]
    public void A_turned_over_pail_lies_before_the_sand_castle_the_next_day_too()
    {
        using var play = YardPlay.Start();
        play.Drag("SandPail", onto: (68.4, -3));
        var place = play.Find("SandPail").Position;
        play.StartAgain();
        Assert.Equal(place.Y, play.Find("SandPail").Position.Y, 0.05f);
    }

    [Fact]
    public void A_bench_stands_level_in_the_sand()
    {
        using var play = YardPlay.Start();
        play.Drag("Bench", onto: (67.6, -4));
        Assert.Equal(0, play.Find("Bench").LocalAngles.Z, 0.01f);
    }
}
