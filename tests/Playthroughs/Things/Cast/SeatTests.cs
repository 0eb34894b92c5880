/*
 * Seats people on chairs, benches, beds and a trampoline, and checks that they stay, get up or are
 * turned away. Most tests drag a person by Rig.SeatMark onto a seat's Spot, and AssertSits then
 * confirms the parent, the pose and the exact position. A trip away often follows, because the
 * bond between person and seat has to survive it. MouthOf comes from the Care helpers, for the
 * sleeper who is fed.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Playthroughs.Things.Care;

namespace Marrowvale.Playthroughs.Things.Cast;

public class SeatTests
{
    /// <summary>
    /// Expects the person's direct parent to be the spot itself, since the seat mark is measured
    /// against that parent and may be at most 0.02 away. Being somewhere inside the seat is not
    /// enough.
    /// </summary>
    private static void AssertSits(Node person, string seat, string pose)
    {
        Assert.True(person.IsInside(seat), $"{person.Name} is in {person.Parent?.Name}");
        Assert.Equal(pose, Stagehand.PoseOf(person));
        var bottom = person[$"{CharacterScelet.ModelPath}/{Rig.SeatMark}"];
        Assert.True(Vec2.Distance(bottom.Position.XY, person.Parent!.Position.XY) < 0.02f, $"{bottom.Position}");
    }

    [Theory]
    [InlineData("Stool", "Toddler", "Chair")]
    [InlineData("Chair", "Dwarf", "Chair")]
    [InlineData("Throne", "King", "Throne")]
    [InlineData("Bench", "Giant", "Chair")]
    [InlineData("Cushion", "Granny", "SitGround")]
    public void A_person_sits_down_stays_seated_and_gets_up(string seat, string name, string pose)
    {
        using var play = Playtest.OnPractice();
        play.Put(seat, (11, -3.5));
        play.Put(name, (5, -3.5));
        // The seat mark is what gets aimed at the spot, so people of different heights all arrive
        // with the right part of the body.
        play.Drag(name, onto: $"{seat}/Spot", by: Rig.SeatMark);
        play.Run(0.4f);
        AssertSits(play.Find(name), seat, pose);
        play.LeaveAndComeBack();
        AssertSits(play.Find(name), seat, pose);

        play.Drag(name, onto: (5, 0));
        play.Run(0.4f);
        Assert.Equal(PlacementStates.IdleGround, play.Find(name).State);
        Assert.StartsWith("Idle", Stagehand.PoseOf(play.Find(name)));
    }

    /// <summary>
    /// The offsets are counted from the middle of the seat; the two sledge rows let go 0.8 to
    /// either side of it.
    /// </summary>
    [Theory]
    [InlineData(Worlds.SkySailorVillage, 0, "Netmender", "TreeSwing", 0, 0.2)]
    [InlineData(Worlds.DwarfMountain, 2, "Redhead", "Sledge", -0.8, 0.6)]
    [InlineData(Worlds.DwarfMountain, 2, "Redhead", "Sledge", 0.8, 0.6)]
    public void Whoever_is_let_go_over_any_part_of_a_seat_sits_on_it(
        string world,
        int floor,
        string who,
        string seat,
        double aside,
        double up
    )
    {
        using var play = Playtest.OnIsland(world, floor);
        play.Drag(who, onto: play.Find(seat).Middle + new Vec2((float)aside, (float)up));
        Assert.True(play.Find(who).IsInside(seat));
    }

    [Fact]
    public void Nobody_comes_to_stand_on_the_back_of_a_bench()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        // The bench is far along the island, so the view moves there before the drag to x 21.8.
        play.LookAt(22);
        play.Drag("Redhead", onto: (21.8, -1));
        play.Run(1);
        Assert.True(play.Find("Redhead").IsInside("Bench"));
    }

    [Fact]
    public void A_sleeper_is_tucked_in_and_snores_until_picked_up()
    {
        using var play = Playtest.OnPractice();
        play.Put(Seats.Bed, (11, -3.5));
        play.Put(People.Boy, (5, -3.5));
        play.Drag("Boy", onto: "Bed/Spot", by: Rig.SeatMark);
        Check(asleep: true);
        play.LeaveAndComeBack();
        Check(asleep: true);
        AssertSits(play.Find("Boy"), "Bed", Poses.Lay);

        play.Drag("Boy", onto: (5, 0));
        Check(asleep: false);

        // Ties all signs of sleep to one flag: closed eyes, rising Zs, a busy face and the bed's
        // look. Exactly one of "Occupied" and "Empty" may be active, so a bed showing both or
        // neither fails.
        void Check(bool asleep)
        {
            play.Run(1.2f);
            var boy = play.Find("Boy");
            var bed = play.Find("Bed");
            Assert.Equal(asleep ? CharacterEyesState.Closed : CharacterEyesState.Auto, boy.Get<CharacterEyes>()!.State);
            Assert.Equal(asleep, boy.GetBelow<CharacterZzz>()!.Get<ParticleEmitter>()!.Emitting);
            Assert.Equal(asleep, boy.Get<CharacterEmotions>()!.IsBusy());
            Assert.Equal((asleep, !asleep), (bed["Occupied"].IsActive, bed["Empty"].IsActive));
        }
    }

    [Fact]
    public void A_chair_refuses_giants_and_anyone_on_stilts()
    {
        using var play = Playtest.OnPractice();
        play.Put(Seats.Chair, (11, -3.5));
        // The jester is refused because of the stilts, the giant for being a giant; a bench does
        // accept him in the first test.
        play.Put(People.Jester, (3, -3.5)).Get<CharacterBase>()!.Decide<WalkingStiltsDecisionType>(true);
        play.Put(People.Giant, (6, -3.5));
        foreach (var name in (string[])["Jester", "Giant"])
        {
            play.Drag(name, onto: "Chair/Spot", by: Rig.SeatMark);
            Assert.Equal(PlacementStates.IdleGround, play.Find(name).State);
        }
    }

    [Fact]
    public void Whoever_is_tapped_stays_on_their_chair_beside_a_free_one()
    {
        using var play = Playtest.OnPractice();
        // The chairs are only 1.2 apart, so the free one is a close alternative. In the second
        // round the girl has left the first chair, and the temptation lies on the other side.
        var chairs = Array.ConvertAll([8, 9.2f], x => play.Put(Seats.Chair, (x, -3.5f)));
        var girl = play.Put("Girl", (5, -3.5));
        foreach (var chair in chairs)
        {
            play.Drag(girl, onto: chair["Spot"].Position.XY, by: Rig.SeatMark);
            play.Tap(girl);
            play.Run(1);
            Assert.True(girl.IsWithin(chair));
        }
    }

    [Fact]
    public void Two_start_on_a_bench_and_travel_with_it()
    {
        // Both are seated while the floor is built, so no drag has prepared them. Only the bench
        // is moved afterwards, and its riders have to come along.
        using var play = Playtest.OnPractice(floor =>
            floor
                .Put(Seats.Bench, floor.Mark(6, -3.5f))
                .Holding(People.Granny, "Left/Spot")
                .Holding(People.Dwarf, "Right/Spot")
        );
        play.Drag("Bench", onto: (12, 0));
        play.LeaveAndComeBack();
        AssertSits(play.Find("Granny"), "Bench", "Chair");
        AssertSits(play.Find("Dwarf"), "Bench", "Chair");
        Assert.InRange(play.Find("Bench").Position.X, 10, 14);
    }

    [Fact]
    public void A_sleeper_swallows_what_is_dropped_on_their_mouth()
    {
        using var play = Playtest.OnPractice();
        play.Put(Seats.Bed, (11, -3.5));
        play.Put(People.Witch, (5, -3.5));
        play.Drag("Witch", onto: "Bed/Spot", by: Rig.SeatMark);
        var apple = play.Put(Food.Apple, (7, -3.5));
        // Sleep does not stop eating, although a sleeper takes no drink.
        play.Drag(apple, onto: play.MouthOf("Witch"));
        play.RunUntil(() => apple == null);
    }

    [Fact]
    public void A_toy_put_on_a_bed_stays_there_while_somebody_sleeps_and_gets_up()
    {
        using var play = Playtest.OnPractice();
        play.Put(Seats.Bed, (11, -3.5));
        play.Put(People.Witch, (5, -3.5));
        // The teddy gets a spot on the blanket, apart from the sleeper's own, so neither pushes
        // the other out. It must still be there once the witch has left.
        play.Drag(play.Put(Nursery.Teddy, (7, -3.5)), onto: "Bed/Blanket/Spot1");
        play.Drag("Witch", onto: "Bed/Spot", by: Rig.SeatMark);
        play.LeaveAndComeBack();
        Assert.True(play.Find("Witch").IsInside("Bed"));
        play.Drag("Witch", onto: (5, -3.5));
        Assert.True(play.Find("Teddy").IsInside("Bed"));
    }

    [Fact]
    public void A_save_while_somebody_slides_onto_a_seat_leaves_them_sitting()
    {
        using var play = Playtest.OnPractice();
        play.Put(Seats.Chair, (11, -3.5));
        play.Put(People.Witch, (5, -3.5));
        play.Carry("Witch", to: (11.3, -2.4), by: Rig.SeatMark);
        // No time passes after the release, so she is still in Snap, on her way to the seat, when
        // the world is left.
        play.Lift();
        Assert.Equal(PlacementStates.Snap, play.Find("Witch").State);
        play.LeaveAndComeBack();
        // Single also rules out a second witch, one on the chair and one where she was let go.
        AssertSits(Assert.Single(play.FindAll("Witch")), "Chair", "Chair");
    }

    [Fact]
    public void A_trampolines_net_gives_when_its_rider_comes_down()
    {
        // Builds a trampoline from the cushion's art, with a "Give" clip of 0.2 seconds that the
        // Trampoline component can play.
        using var play = Playtest.OnPractice(floor =>
            floor
                .Prop(Content.Art.Sheet("Characters/Seats")["Cushion"], at: floor.Mark(11, -3.5f))
                .With(it =>
                    it.AddSeat(
                        Poses.Trampoline,
                        () => new Trampoline { m_Animation = it.Root.CanPlay(new MotionClip("Give", 0.2f)) }
                    )
                )
        );
        play.Put(People.Girl, (5, -3.5));
        play.Drag("Girl", onto: "Cushion/Spot", by: Rig.SeatMark);
        Assert.EndsWith("Jump", Stagehand.PoseOf(play.Find("Girl")));
        // The clip is short and starts only when the rider lands, so the test waits for any moment
        // of playing instead of checking at a fixed time.
        play.RunUntil(() => play.Find("Cushion").Get<ClipPlayer>()!.IsAnyPlaying);
    }
}
