/*
 * Plays the ways of calling the roost's dragons: a bell that sends one home, a gong that fills two
 * stands, and a horn and a drum that set them flying; feeding and the look of the wings in flight
 * are checked too. The tests start from RoostPlay.Start and follow the calls through each dragon's
 * State, from DirectHouses or AutoFly to rest. Which dragon answers may be left to chance, so the
 * bell and gong tests find the dragons by where they end up and not by name.
 */
using Marrowvale.Content.Building;
using Marrowvale.Content.Dragons;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

public class CallTests
{
    [Fact]
    public void A_bell_calls_one_dragon_home_even_across_a_visit()
    {
        using var play = RoostPlay.Start();
        play.Tap("EggHouse/Bell");
        play.Tap("EggHouse/Bell");
        // Each ring calls one more dragon, so two rings put two on their way.
        Assert.Equal(2, play.Dragons.Count(dragon => dragon.State == ColorDragonBehaviourModel.DirectHouses));

        play.GoDownAndBack();
        play.LeaveAndComeBack();
        // The journeys were broken off by a change of floor and a return to the island, and must
        // still come to an end.
        play.RunUntil(() => play.Dragons.All(dragon => dragon.State != ColorDragonBehaviourModel.DirectHouses), 20);
        play.Run(1);
        // Only one dragon fits in the house, so the second one called is left without any holder,
        // and the third is the one that was not called.
        var lodger = Assert.Single(play.Dragons, dragon => dragon.IsInside("EggHouse"));
        var free = Assert.Single(play.Dragons, dragon => dragon.Get<Snapper>()!.GetSnapperHolder() == null);
        var sleeper = play.Dragons.Single(dragon => dragon != lodger && dragon != free);
        var bed = sleeper.Parent;

        // With the house taken, another ring only annoys the lodger and must not wake the sleeper.
        play.Tap("EggHouse/Bell");
        play.RunUntil(() => lodger.Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Mad);
        Assert.Equal(bed, sleeper.Parent);

        // Chance decides which of them were called away from where they slept.
        var home = sleeper.IsInside("StoneHouse") ? "NestBed" : "StoneHouse";
        // The place must be vacant, so the nest is used when the sleeper has the stone house.
        play.Seat(free, home);
        play.Run(1);
        Assert.True(free.IsInside(home));
    }

    [Fact]
    public void The_gong_fills_its_stands_and_the_rest_watch()
    {
        using var play = RoostPlay.Start();
        play.Tap("RoostGong");
        play.SaveNow();
        play.RunUntil(() => play.Dragons.Count(dragon => dragon.State == PlacementStates.IdleGround) == 2, 20);
        play.Run(1);

        Assert.Single(play.Dragons, dragon => dragon.State == ColorDragonBehaviourModel.AutoFly);
        // The dragons on the stands face each other: the left one looks right, the right one left.
        foreach (var (stand, facesRight) in ((string, bool)[])[("LeftStand", true), ("RightStand", false)])
        {
            var top = play.Find($"{stand}/Landing").Position.XY;
            Assert.Equal(
                facesRight,
                Assert.Single(play.Dragons, dragon => Vec2.Distance(dragon.Foot, top) < 0.6f).FacesRight
            );
        }
    }

    [Fact]
    public void Food_that_opens_a_mouth_is_eaten()
    {
        using var play = RoostPlay.Start();
        var chili = play.FindAll("FireChili").MinBy(food => food.Position.Y)!;
        play.Drag(chili, onto: play.Pickle.GetBelow<MouthEater>()!.Node.Position.XY + Vec2.Down * 0.6f);
        Assert.True(chili == null);
    }

    [Fact]
    public void Wings_are_never_seen_edge_on_in_flight()
    {
        using var play = RoostPlay.Start();
        play.Tap("DragonHorn");
        play.Run(1.5f);
        var wing = play.Dragons[0].GetBelow<ColorDragonWingAnimator>()!.Node["Near"];
        var narrowest = float.MaxValue;
        // Each of 60 steps in a row is measured, so a single moment with the wing squeezed to half
        // its height or less fails the test.
        for (var i = 0; i < 60; i++, play.Step())
        {
            narrowest = MathF.Min(narrowest, wing.LocalScale.Y);
        }
        Assert.True(narrowest > 0.5f);
    }

    [Fact]
    public void The_horn_gathers_them_from_any_floor_and_they_stay_on_its_own()
    {
        using var play = RoostPlay.Start();
        play.JumpToFloor(0);
        var stray = play.Put(ColorDragons.ColorDragon, new Vec2(14, -4));
        // A look without horns sets the stray apart from Pickle, so that it can be found by its
        // look after the return.
        var look = DragonLook.Pickle with { Horns = null };
        stray.Get<ColorDragonCharacter>()!.ApplyState(look.Record());
        play.JumpToFloor(1);

        play.Tap("DragonHorn");
        play.Run(2);
        play.LeaveAndComeBack();
        play.Run(6);
        var centre = play.Find("HornCentre").Position.XY;
        Assert.All(
            [.. play.Dragons, play.Dragon(look)],
            dragon =>
            {
                Assert.True(dragon.IsActive && dragon.State == ColorDragonBehaviourModel.AutoFly);
                Assert.InRange(Vec2.Distance(dragon.Position.XY, centre), 0, 14);
            }
        );
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(3, 2, 0.5f)]
    public void The_first_three_fliers_have_the_inner_ellipse(int place, float width, float height)
    {
        using var play = RoostPlay.Start();
        var fliers = ColorDragonLogic.Instance!.GetAutoFlyDragons();
        // Four blank fliers go in front, so places 0 to 3 are known whoever is in the air.
        fliers.InsertRange(0, Enumerable.Range(0, 4).Select(_ => new Node().Add<BehaviourModelBase>()));
        var call = play.Find("DragonDrum").Get<VikingsGongCall>()!;
        var flight = new CallBaseParameters { Model = fliers[place] };
        call.FlyerStart(flight);
        var offset = (flight.Position - flight.Center).XY / call.m_CenterRadius;
        // The flight may start at any angle, so the point is scaled until its ellipse is a circle
        // of radius width. For place 3, a width of 2 and a height factor of 0.5 give an ellipse
        // twice as wide as the inner one but just as high, since 2 × 0.5 = 1.
        Assert.Equal(width, new Vec2(offset.X, offset.Y / (height * call.m_ElipsoidYMul)).Length, 0.01f);
    }
}
