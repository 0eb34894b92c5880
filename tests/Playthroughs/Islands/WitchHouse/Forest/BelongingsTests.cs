/*
 * Plays with things that characters carry or use around the witch's house: brooms, a feather, a
 * flail and a sword, a mirror and a bin. Most of the checks read a model part's local position or
 * angle, because these things move their parts within a node that may itself stand still. The
 * forest tests start with Arrive, while the mirror and the bin are upstairs and the test of the
 * sword's turn runs on the practice ground.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.WitchHouse.Forest.Rambler;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Forest;

public class BelongingsTests
{
    [Fact]
    public void A_broom_flies_nose_down_with_one_rider_however_they_met_and_drops_without()
    {
        using var play = Arrive();
        BromBehaviourModel Flight(string broom) => play.Find(broom).Get<BromBehaviourModel>()!;
        play.Drag("Elf", onto: "StarBroom/Spot");
        // Requires exactly one start sound among all that have been played so far.
        Assert.Single(play.Sounds.Played, ForestSounds.Brom_Magic_Start);
        // The other way round from the elf: here the broom is brought to its rider. Both pairs
        // must be together after the return.
        play.Drag("CandyBroom", onto: "Witch");
        play.LeaveAndComeBack();
        play.StepAway();
        play.Run(1);
        Assert.True(play.Find("Elf").IsInside("StarBroom") && play.Find("Witch").IsInside("CandyBroom"));
        // 345 is 15 degrees below level, counted from 0 to 360.
        Assert.Equal(345, play.Find("StarBroom/Rotator").LocalAngles.Z, 0.01);
        play.RunUntil(() => play.Find("StarBroom/Model").LocalPosition.Y > 0.29f, withinSeconds: 3);
        Assert.True(Flight("StarBroom").m_AnimController.m_Anim.IsPlaying("StarBroom_Active"));
        Assert.True(Flight("StarBroom").m_FlyParticles[0].Emitting);

        var prince = play.Find("Prince").GetBelow<CharacterTriggerBody>()!;
        // The prince is refused twice for different reasons: this broom already has the elf on it,
        // and the rocket broom, on which nobody was put, refuses him while the finger holds him.
        Assert.False(play.Find("StarBroom").Get<BromMount>()!.CanBeMounted(prince));
        play.Grab("Prince");
        Assert.False(play.Find("RocketBroom").Get<BromMount>()!.CanBeMounted(prince));
        play.Drop();

        play.Drag("Elf", onto: play.By("RedShroom", 0, 2));
        play.Run(1);
        // Taking the rider off must stop both the flight and its particles, and the rotator has to
        // come back from 345 to level.
        Assert.Equal((false, false), (Flight("StarBroom").m_Fly, Flight("StarBroom").m_FlyParticles[0].Emitting));
        Assert.Equal(0, play.Find("StarBroom/Rotator").LocalAngles.Z, 0.01);
    }

    [Fact]
    public void Whoever_is_set_down_on_a_broom_feet_first_rides_it()
    {
        using var play = Arrive();
        var elf = play.Find("Elf");
        // Middle minus Foot raises the aim by the height of the middle above the feet. With the
        // feet at 0 and the middle at 1, the target lies 1 higher, so that the feet and not the
        // middle meet the broom.
        play.Drag(elf, onto: play.By("CandyBroom", -0.8f, 0.4f) + elf.Middle - elf.Foot);
        Assert.True(elf.IsInside("CandyBroom"));
    }

    [Fact]
    public void A_feather_sways_down_slowly_and_can_be_caught_on_the_way()
    {
        using var play = Arrive();
        play.Press("FeatherNest");
        play.MoveTo(play.By("FeatherNest", 3.5f, 0));
        play.Lift();
        var feather = play.Find("TealFeather");
        var model = play.Find("TealFeather/Model");
        play.Run(1);
        // The fall moves the feather's node while the sway moves only the model inside it, so the
        // two are followed separately.
        play.RunUntil(() => model.LocalPosition.X > 0.5f);
        Assert.True(feather.Position.Y > 0);

        play.Grab("TealFeather");
        // Catching it must centre the model in the node at once, without any time being run.
        Assert.Equal((feather, Vec3.Zero), (play.HeldBy(), model.LocalPosition));
        play.Lift();
        play.Run(1);
        play.StepAway();
        Assert.Equal((PlacementStates.IdleGround, Vec3.Zero), (feather.State, model.LocalPosition));
    }

    [Fact]
    public void The_flail_swings_only_while_somebody_holds_it_and_the_sword_bends_when_moved()
    {
        using var play = Arrive();
        // The distance between the conker and its chain is 0 while the flail is at rest and grows
        // when the conker hangs free.
        float Chain() => Vec2.Distance(play.Find("ConkerFlail/Chain").Position.XY, play.Find("Conker").Position.XY);
        Node Hand(string who) => play.Find(who).GetBelow<CharacterTriggerHand>()!.Node;
        Assert.Equal(0, Chain(), 0.01);
        play.Drag("ConkerFlail", onto: Hand("Prince"));
        play.LeaveAndComeBack();
        play.StepAway();
        play.Run(1);
        Assert.True(play.Find("ConkerFlail").IsInside("Prince"));
        // In the hand the conker hangs about 1.1 below the chain, give or take 0.25.
        Assert.Equal(play.Find("ConkerFlail/Chain").Position.Y - 1.1, play.Find("Conker").Position.Y, 0.25);

        float Bend() => MathF.Abs(play.Find("FloppySword/Atom4").LocalPosition.X);
        play.Grab("FloppySword");
        play.Run(0.5f);
        // A sweep of 2.5 to the left in 0.2 seconds is quick enough to leave the blade behind. The
        // bend is read right after it, before the blade can straighten.
        play.FingerMove(play.OnScreen(play.By("FloppySword", -2.5f, 0.5f)), seconds: 0.2f);
        Assert.InRange(Bend(), 0.15f, 1.5f);
        play.Drop();
        play.Run(3);
        Assert.InRange(Bend(), 0, 0.1f);

        play.Drag("ConkerFlail", onto: play.By("Prince", 4, 2));
        play.Run(0.5f);
        Assert.Equal(0, Chain(), 0.01);
    }

    [Theory]
    [InlineData(3.4f, true)]
    [InlineData(-3.4f, true)]
    [InlineData(3.6f, false)]
    public void The_sword_lags_behind_a_slow_turn_only(float degreesPerFrame, bool lags)
    {
        using var play = Playtest.OnPractice();
        var sword = play.Put("FloppySword", new Vec2(8, -3.5f));
        sword.LocalAngles = Vec3.Zero;
        play.Run(2);
        for (var frame = 1; frame <= 4; frame++)
        {
            // The angle is set outright from the frame number, so the steps stay even: at 3.4 the
            // four frames give 3.4, 6.8, 10.2 and 13.6.
            sword.LocalAngles = new(0, 0, degreesPerFrame * frame);
            play.Run(1 / 60f);
        }
        Assert.Equal(lags, MathF.Abs(play.Find("FloppySword/Atom4").LocalPosition.X) > 0.1f);
    }

    [Fact]
    public void The_mirror_shows_one_tip_and_frees_its_spider_however_the_tip_ends()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        var mirror = play.Find("WitchsMirror").Get<ForestMagicMirror>()!;
        var spider = play.Find("Spider");
        play.Tap("WitchsMirror");
        play.Run(2);
        // A second tap during the tip must neither end it nor let the spider go.
        play.Tap("WitchsMirror");
        Assert.Equal((true, "Animation"), (mirror.m_On, spider.State));
        play.RunUntil(() => spider.State == PlacementStates.IdleGround);
        Assert.False(mirror.m_On);
        play.Run(1);

        play.Tap("WitchsMirror");
        // The first tip ran out by itself. This one is ended by a change of floor and the next by
        // leaving the island.
        play.StepAway();
        Assert.Equal((false, PlacementStates.IdleGround), (mirror.m_On, spider.State));
        play.Tap("WitchsMirror");
        play.LeaveAndComeBack();
        // The mirror is found again, since the one held from the start was looked up before the
        // return.
        Assert.False(play.Find("WitchsMirror").Get<ForestMagicMirror>()!.m_On);
    }

    [Fact]
    public void The_bin_gapes_only_for_rubbish_and_swallows_it()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        // The lid counts as open when it is tilted between 30 and 90 degrees backwards from level,
        // which reads as 330 down to 270.
        bool Gapes() => play.Find("HungryBin/Lid").LocalAngles.Z is > 270 and < 330;
        play.Put("Teddy", play.By("HungryBin", -2, -1));
        play.Put("Gumdrop", play.By("HungryBin", 3, -1));
        play.StepAway();

        // The house has a teddy of its own, so the name alone would not tell the two apart, and
        // the last one found is taken.
        play.Carry(play.FindAll("Teddy")[^1], to: "HungryBin");
        play.Run(0.5f);
        Assert.False(Gapes());
        play.MoveTo(play.By("HungryBin", -2, -1));
        play.Drop();

        play.Carry("Gumdrop", to: "HungryBin");
        play.RunUntil(Gapes);
        // Lifting the sweet 4 above the bin must shut the lid again, before it is brought back and
        // let go.
        play.MoveTo(play.By("HungryBin", 0, 4));
        play.RunUntil(() => !Gapes());
        play.MoveTo("HungryBin");
        play.Lift();
        play.StepAway();
        Assert.Equal(0, play.Count("Gumdrop"));
        play.Run(1.2f);
        Assert.False(Gapes());
        play.Tap("HungryBin");
        play.RunUntil(Gapes);
    }
}
