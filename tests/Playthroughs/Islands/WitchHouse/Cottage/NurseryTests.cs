/*
 * Plays through the nursery upstairs in the witch's house by simulated touches and reads the
 * result from the nodes and their components. Each test starts a playthrough of its own and
 * disposes of it at the end, so nothing carries over between tests, but the steps inside one build
 * on each other. Saves, changes of floor and returns to the island are put between a move and its
 * check, so that the state has to outlast them.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.WitchHouse.Cottage.Housemaid;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Cottage;

public class NurseryTests
{
    [Fact]
    public void The_baby_sits_on_the_floor_kicks_in_the_hand_and_sleeps_in_a_cradle_that_rocks_when_put_down()
    {
        using var play = Arrive();
        (bool, bool) SitsAndLies()
        {
            // The baby is looked up afresh on each call, so the answer after LeaveAndComeBack does
            // not rest on a node found before it.
            var poses = play.Find("BatBaby").GetBelow<StateAnimator>()!;
            return (poses.GetBool(CharacterAnimations.Chair), poses.GetBool(Poses.Lay));
        }

        // The pair reads (sits, lies): the floor gives (true, false), the hand (false, false) and
        // the cradle (false, true).
        Assert.Equal((true, false), SitsAndLies());
        play.Carry("BatBaby", to: "Cradle/Rocker/Spot");
        Assert.Equal((false, false), SitsAndLies());
        play.Drop();
        play.LeaveAndComeBack();
        Assert.Equal((false, true), SitsAndLies());

        var rocker = play.Find("Cradle/Rocker");
        Vec2 Rim() => play.Near("Cradle", -0.4f, 0.4f);
        play.Drag(Rim(), onto: play.FloorBy("Cradle", -3));
        // The upper bound keeps out a slight tilt to the other side, which reads as just under 360
        // when angles run from 0 to 360.
        play.RunUntil(() => rocker.LocalAngles.Z is > 5 and < 90);
        play.Grab(Rim());
        play.Run(0.3f);
        // The cosine makes 0 and 360 degrees count alike as level. A tolerance of 0.0001 allows
        // about 0.8 degrees of tilt. Holding the rim for 0.3 seconds has to be enough to still the
        // rocking.
        Assert.Equal(1, MathF.Cos(float.DegreesToRadians(rocker.LocalAngles.Z)), 0.0001);
        play.Lift();
        play.Interrupt();
        play.Drag("BatBaby", onto: play.FloorBy("Mobile", 1));
        Assert.Equal((true, false), SitsAndLies());
    }

    [Fact]
    public void Two_toys_and_the_baby_share_the_cradle()
    {
        using var play = Arrive();
        string[] guests = ["Teddy", "MoonBlock", "BatBaby"];
        Array.ForEach(guests, guest => play.Drag(guest, onto: "Cradle/Rocker/Spot"));
        // Checked after the last drag, so a guest pushed out by a later one would fail.
        Assert.All(guests, guest => Assert.True(play.Find(guest).IsInside("Cradle")));
    }

    [Fact]
    public void A_toddler_sleeps_in_the_cradle_but_a_boy_is_too_tall()
    {
        using var play = Arrive();
        play.Drag("BatBaby", onto: play.FloorBy("Mobile", 1));
        Func<Toy>[] visitors = [People.Boy, People.Toddler];
        // The query is lazy: nothing happens until Assert.Single walks it. The boy is then put
        // down and tried first, and the toddler is created only after that, so the two never wait
        // on the floor together.
        var cradled = visitors.Select(visitor => play.Put(visitor, play.FloorBy("Cradle", -3)).Name).Where(Fits);
        Assert.StartsWith("Toddler", Assert.Single(cradled));

        // Besides answering, this moves the visitor, so it must run once for each.
        bool Fits(string visitor)
        {
            play.Drag(visitor, onto: "Cradle/Rocker/Spot");
            return play.Find(visitor).IsInside("Cradle");
        }
    }

    [Theory]
    [InlineData(-2)]
    [InlineData(2)]
    public void The_baby_s_head_lies_under_the_hood_from_whichever_side_it_came(float side)
    {
        using var play = Arrive();
        play.Drag("BatBaby", onto: play.FloorBy("Cradle", side));
        play.Drag("BatBaby", onto: "Cradle/Rocker/Spot");
        play.Run(1);
        // Both rows must end the same way, with the head 0.1 to 1 to the left of the cradle's
        // origin, whether the baby was first set down 2 to its left or 2 to its right.
        Assert.InRange(play.Find("BatBaby/Head").Middle.X - play.Find("Cradle").Position.X, -1, -0.1f);
    }

    [Theory]
    [InlineData("Cradle/Rocker/Spot")]
    [InlineData("HangingBed/Bed/Spot")]
    public void The_baby_is_taken_out_of_a_bed_by_its_face(string bed)
    {
        using var play = Arrive();
        play.Drag("BatBaby", onto: bed);
        play.Run(1);
        // Grabs a point and not the baby by name, so the touch itself has to pick the baby rather
        // than the bed around it.
        play.Grab(play.Find("BatBaby/Head").Middle);
        Assert.Equal(play.Find("BatBaby"), play.HeldBy());
    }

    [Fact]
    public void A_seat_that_needs_the_baby_s_hand_makes_it_let_go()
    {
        using var play = Arrive();
        var baby = play.Find("BatBaby");
        // The baby is given a hand here and the rattle is mounted in it directly, so that the hand
        // is full before the drag to the cradle begins.
        var hand = Dressing.Trigger<CharacterTriggerHand>(baby, "Hand", Vec3.Zero, 0.3f);
        play.Run(0.1f);
        hand.FastMount(play.Find("StarRattle").Get<Mount>()!);

        play.Drag(play.Near("BatBaby", 0, 1.2f), onto: "Cradle/Rocker/Spot");

        Assert.True(baby.IsInside("Cradle") && hand.GetMounted() == null);
    }

    [Theory]
    [InlineData(1, 0.975f)]
    [InlineData(-1, 0.95f)]
    public void A_flick_spins_the_mobile_no_faster_than_its_limit_and_it_idles_on_in_that_direction(
        int side,
        float kept
    )
    {
        using var play = Arrive();
        var mobile = play.Find("Mobile").Get<BabyBedToys>()!;
        play.Press(play.Near("Mobile", 0, 0));
        // Moving a whole unit in zero seconds asks for far more speed than is allowed, so the
        // value read next is the limit itself, 20 with the sign of the side.
        play.FingerMove(play.OnScreen(play.Near("Mobile", side, 0)), seconds: 0);
        Assert.Equal(20 * side, mobile.m_Dif);
        play.FingerUp();
        play.RunUntil(() => !mobile.IsPressed());
        var speed = mobile.m_Dif;
        // Stops at the first change of speed, so that a single step of slowing is compared. From
        // 20 to the right that step gives 20 * 0.975 = 19.5, and from -20 to the left -20 * 0.95 =
        // -19.
        play.RunUntil(() => mobile.m_Dif != speed);
        Assert.Equal(speed * kept, mobile.m_Dif, 0.01);

        play.Interrupt();
        play.Run(3.5f);
        // The slowing ends at 0.2 and not at zero, and the sign of the flick is kept over the save
        // and the change of floor. The tap below must leave this idle speed as it is.
        Assert.Equal(0.2f * side, mobile.m_Dif);

        play.Tap(play.Near("Mobile", 0, 0));
        play.Run(0.2f);
        Assert.Equal(0.2f * side, mobile.m_Dif);
    }

    [Fact]
    public void The_hanging_bed_swings_with_its_sleeper_over_a_shadow_that_follows_and_comes_to_rest_level()
    {
        using var play = Arrive();
        play.Drag("Redhead", onto: play.Near("HangingBed/Bed", 1.8f, 0.3f));
        play.Drag(play.Put(Hats.StrawHat, play.Near("HangingBed/Bed", 2, -3.5f)), onto: "Redhead/HatTrigger");
        var bed = play.Find("HangingBed/Bed");
        var shadow = play.Find("HangingBed/Shadow");
        // The resting places are taken with the sleeper already in bed and before the pull, since
        // the later checks measure from them.
        var rest = bed.Position.XY;
        var under = shadow.Position.X;

        play.Press(play.Near("HangingBed/Bed", 0.6f, -0.7f));
        play.MoveTo(rest + new Vec2(3.6f, 1));
        play.Run(0.4f);
        // While the bed is still held to the right, its shadow must have moved along by more than
        // 2 and shrunk below 0.9 in width.
        Assert.True(bed.Position.X > rest.X + 2 && shadow.Position.X > under + 2 && shadow["Size"].LocalScale.X < 0.9f);
        play.Lift();
        // Falls in the middle of the swing, so the bed must still find its way back within the
        // next 8 seconds.
        play.Interrupt();
        play.Run(8);
        Assert.InRange(Vec2.Distance(rest, bed.Position.XY), 0, 0.3f);

        play.LeaveAndComeBack();
        Assert.True(play.Find("Redhead").IsInside("HangingBed") && play.CanTouch("Redhead"));
        Assert.True(play.Find("StrawHat").IsInside("Redhead"));
    }

    [Fact]
    public void The_hanging_bed_only_stirs_at_taps_on_its_front_pillow_and_quilt()
    {
        using var play = Arrive();
        var bed = play.Find("HangingBed/Bed/Middle");
        // The first point stands twice, so the same place is also tried a second time in a row.
        foreach (var (x, y) in ((float, float)[])[(1.8f, -0.6f), (1.8f, -0.6f), (0.7f, 0.2f), (2.5f, 0.1f)])
        {
            // Taken anew for each tap, so what is left of the last swing does not count. The lower
            // bound below proves that the bed moved at all, the upper one that it merely stirred.
            var rest = bed.Position.XY;
            play.Press(play.Near("HangingBed/Bed", x, y));
            play.Run(0.15f);
            Assert.InRange(Vec2.Distance(rest, bed.Position.XY), 0.005f, 0.3f);
            play.Lift();
            play.Run(3);
        }
    }

    [Fact]
    public void A_cloud_turns_at_its_own_pace_and_the_circle_tool_closes_a_ring()
    {
        using var play = Arrive();
        var puff = play.Find("Clouds/Puff1");
        var before = puff.LocalAngles.Z;
        play.Run(1);
        Assert.InRange(puff.LocalAngles.Z - before, 9.5f, 41);

        var line = new Node("Ring").Add<LineView>();
        line.Node.Add<BuildLineCircle>().Build();
        // Sixty points over 360 degrees lie 6 degrees apart. Point 0 is at the right and point 15,
        // at 15 * 6 = 90 degrees, is at the top, so the ring has radius 1 and runs anticlockwise.
        Assert.True(line.Points.Count() == 60 && line.Points[0] == Vec3.Right && line.Points[15] == Vec3.Up);
    }

    [Fact]
    public void The_baby_keeps_a_rattle_overnight_and_drops_it_in_the_cradle()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, 1);
        play.Drag("StarRattle", onto: "BatBaby/Tummy");
        play.LeaveAndComeBack();
        Assert.True(play.Find("StarRattle").IsInside("BatBaby"));

        play.Drag("BatBaby", onto: "Cradle/Rocker/Spot");
        Assert.True(play.Find("BatBaby").IsInside("Cradle"));
        // The rattle is known to have been in the baby's hold after the return, so it is the
        // cradle that parts them.
        Assert.False(play.Find("StarRattle").IsInside("BatBaby"));
    }
}
