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
        Assert.Equal(2, play.Dragons.Count(dragon => dragon.State == ColorDragonBehaviourModel.DirectHouses));

        play.GoDownAndBack();
        play.LeaveAndComeBack();
        play.RunUntil(() => play.Dragons.All(dragon => dragon.State != ColorDragonBehaviourModel.DirectHouses), 20);
        play.Run(1);
        var lodger = Assert.Single(play.Dragons, dragon => dragon.IsInside("EggHouse"));
        var free = Assert.Single(play.Dragons, dragon => dragon.Get<Snapper>()!.GetSnapperHolder() == null);
        var sleeper = play.Dragons.Single(dragon => dragon != lodger && dragon != free);
        var bed = sleeper.Parent;

        play.Tap("EggHouse/Bell");
        play.RunUntil(() => lodger.Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Mad);
        Assert.Equal(bed, sleeper.Parent);

        // Chance decides which of them were called away from where they slept.
        var home = sleeper.IsInside("StoneHouse") ? "NestBed" : "StoneHouse";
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
    public void Who_is_called_to_a_taken_stand_has_it_alone()
    {
        using var play = RoostPlay.Start();
        play.Tap("RoostGong");
        play.RunUntil(() => play.Dragons.Count(dragon => dragon.State == PlacementStates.IdleGround) == 2, 20);
        var top = play.Find("RightStand/Landing").Position.XY;
        var (first, next) = (
            play.Dragons.Single(dragon => Vec2.Distance(dragon.Foot, top) < 0.6f),
            play.Dragons.Single(dragon => dragon.State == ColorDragonBehaviourModel.AutoFly)
        );

        play.Tap("RightStand");
        play.RunUntil(() => next.State == PlacementStates.IdleGround, 20);
        Assert.InRange(Vec2.Distance(next.Foot, top), 0, 0.6f);
        Assert.Equal(ColorDragonBehaviourModel.AutoFly, first.State);
    }

    [Theory]
    [InlineData("Granny")]
    [InlineData("DragonDoll")]
    public void Who_is_on_a_stand_steps_down_for_the_dragon(string name)
    {
        using var play = RoostPlay.Start();
        play.Drag(name, onto: play.Find("RightStand/Landing").Position.XY + Vec2.Up * 1.5f);
        var before = play.Find(name).Position;
        play.Tap("RightStand");
        play.RunUntil(() => play.Find(name).Position.Y < before.Y - 0.5f, 20);
        Assert.Single(play.Dragons, dragon => Vec2.Distance(dragon.Foot, before.XY) < 1);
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
    [InlineData("MusicHand", 48)]
    [InlineData("DragonDrum", 18)]
    public void Called_dragons_hide_no_face(string call, float look)
    {
        for (var seed = 2; seed < 5; seed++)
        {
            using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1, seed: seed);
            play.LookAt(look);
            play.Tap(call);
            play.Run(9);
            var faces = Stage.FindAll<CharacterBase>().Select(it => (it.Node, Area: Faces.Of(it.Node))).ToArray();
            foreach (var dragon in play.Dragons)
            {
                var body = Faces.DrawnArea(dragon.Part("Model"));
                Assert.DoesNotContain(
                    faces,
                    it =>
                        it.Node != dragon
                        && it.Node.Position.Z > dragon.Position.Z
                        && it.Area is { } face
                        && body.Grown(-0.5f).Contains(face.Center)
                );
            }
        }
    }

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(3, 2, 0.5f)]
    public void The_first_three_fliers_have_the_inner_ellipse(int place, float width, float height)
    {
        using var play = RoostPlay.Start();
        var fliers = ColorDragonLogic.Instance!.GetAutoFlyDragons();
        fliers.InsertRange(0, Enumerable.Range(0, 4).Select(_ => new Node().Add<BehaviourModelBase>()));
        var (call, flight) = (
            play.Find("DragonDrum").Get<VikingsGongCall>()!,
            new CallBaseParameters { Model = fliers[place] }
        );
        call.FlyerStart(flight);
        var offset = (flight.Position - flight.Center).XY / call.m_CenterRadius;
        Assert.Equal(width, new Vec2(offset.X, offset.Y / (height * call.m_ElipsoidYMul)).Length, 0.01f);
    }
}
