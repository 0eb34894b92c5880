/*
 * Plays short scenes at the water's edge of several islands: boarding a ship, a buoy, a drifting
 * cloud, a clam, foam and wading. The tests share no state; each opens its own island, moves
 * things with the finger and then checks where they ended up or what they show. Where something
 * has to settle, swing or light up, the test lets time run before it looks. Two of them also leave
 * and return, to check what a second visit finds.
 */
using Marrowvale.Content.Islands.SkySailorVillage;

namespace Marrowvale.Playthroughs.Islands.Shores;

public sealed class ShorePlayTests
{
    /// <summary>
    /// The offsets are where the feet land, measured from the ship's position. The last two cases
    /// miss the hull, one below it and one past its left end, and must not board.
    /// </summary>
    [Theory]
    [InlineData(-2.4f, 0.1f, true)]
    [InlineData(0, 0.5f, true)]
    [InlineData(2.4f, 1, true)]
    [InlineData(0, -0.6f, false)]
    [InlineData(-3.6f, 0.5f, false)]
    public void Whoever_is_let_go_with_the_feet_on_the_ships_hull_comes_aboard(float x, float y, bool aboard)
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow);
        var princess = play.Find("Princess");
        var feet = play.Find("Ship").Position.XY + new Vec2(x, y);
        // Adding the way from foot to middle turns the wanted place of the feet into the aim of
        // the drag. If the middle were 0.8 above the foot, the drag would end 0.8 above the chosen
        // point.
        play.Drag(princess, onto: feet + princess.Middle - princess.Foot);
        Assert.Equal(aboard, princess.IsInside("Ship"));
    }

    [Fact]
    public void Whoever_holds_a_crab_still_finds_room_between_two_others_on_deck()
    {
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop);
        play.Drag("Crab", onto: play.Find("Sailor").Position.XY + new Vec2(-0.4f, 0.9f));
        // Jack and the boy are let go at 2.2 and 6.3, which leaves a gap of 4.1. The sailor then
        // aims at 4.3, almost its centre, with the crab already in hand so that it counts while
        // room is sought.
        play.Drag("Jack", onto: new Vec2(2.2f, -2));
        play.Run(1);
        play.Drag("Boy", onto: new Vec2(6.3f, -2));
        play.Run(1);
        play.Drag("Sailor", onto: new Vec2(4.3f, -1.5f));
        play.Run(1);
        Assert.True(play.Find("Crab").IsInside("Sailor"));
        Assert.True(play.Find("Sailor").IsInside("Ship"));
    }

    [Fact]
    public void A_toy_that_is_let_go_in_the_water_before_the_ship_stays_there()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain);
        play.Drag("Pretzel", onto: new Vec2(4, -3.7f));
        Assert.False(play.Find("Pretzel").IsInside("Ship"));
    }

    [Fact]
    public void The_buoy_resists_a_far_pull_swings_back_and_hangs_straight_next_time()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage);
        var hook = play.Find("Buoy").Position.XY;
        var buoy = play.Find("Buoy/Weight");
        var rest = buoy.Position.XY;

        play.Press(buoy);
        play.FingerMove(play.OnScreen(hook + Vec2.Left * 4));
        play.Run(0.5f);
        // The finger is 4 units left of the hook, yet the weight may follow by 1.9 at most. The
        // drawn line must end within 0.2 of the weight, or it would seem to hang loose.
        Assert.InRange(hook.X - buoy.Position.X, 1.4f, 1.9f);
        Assert.InRange(Vec2.Distance(play.Find("Buoy/Line").Get<LineView>()!.Points[^1].XY, buoy.Position.XY), 0, 0.2f);

        play.Lift();
        // Passing the hook by 0.2 on the other side proves a real swing. Leaving in the middle of
        // it checks that the next visit starts from rest and not from the swung position.
        play.RunUntil(() => buoy.Position.X > hook.X + 0.2f);
        play.LeaveAndComeBack();
        Assert.InRange(Vec2.Distance(play.Find("Buoy/Weight").Position.XY, rest), 0, 0.1f);
    }

    [Fact]
    public void The_little_cloud_drifts_where_it_is_left_also_next_time()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage);
        play.Carry(nameof(VillageToys.LittleCloud), to: (18, 3));
        play.Lift();
        play.LeaveAndComeBack();

        var cloud = play.Find(nameof(VillageToys.LittleCloud));
        // The cloud must move within a second but stay within 1.2 of where it was let go, so the
        // place that is kept is the centre of its drift.
        var before = cloud.Position;
        play.Run(1);
        Assert.NotEqual(before, cloud.Position);
        Assert.InRange(Vec2.Distance(cloud.Position.XY, new(18, 3)), 0, 1.2f);
        Assert.True(play.CanTouch(cloud));
    }

    [Fact]
    public void The_clam_sparkles_as_it_opens_and_the_crab_keeps_still_in_the_tray()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage);
        var stars = play.Find("GiantClam/Pearl").Get<ParticleEmitter>()!;
        Assert.True(stars.Live.IsEmpty);
        play.Tap("GiantClam");
        play.RunUntil(() => !stars.Live.IsEmpty, withinSeconds: 1);

        var claws = play.Find("LittleCrab").Get<ClipPlayer>()!;
        // The tray must stop the crab's clips, and taking it out again must restart them.
        play.PutInTray("LittleCrab");
        Assert.False(claws.IsAnyPlaying);
        play.Drag("LittleCrab", onto: (play.ViewCentre.X, 1));
        Assert.True(claws.IsAnyPlaying);
    }

    [Fact]
    public void The_giants_puddle_foams_whoever_stands_in_it()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 0);
        var puddle = Stage.Find<PutosPositionHub>()!.Node;
        var boy = play.Put(People.Boy, play.Find("Towel").Position.XY + new Vec2(-2.1f, 0.1f));

        Assert.True(boy.IsWithin(puddle));
        // Standing in the puddle is true at once, whereas the foam may need time, so the test
        // waits for any patch to come on.
        play.RunUntil(() => boy.GetAllBelow<Putos>().Any(patch => patch.IsOn()));
    }

    /// <summary>
    /// The water's name leads to two nodes: Sea gives InSea, which must hold the boy, and SeaFront,
    /// which must be drawn over his feet. The y is relative to the floor, so on floor 2 twice the
    /// floor spacing is added.
    /// </summary>
    [Theory]
    [InlineData(Worlds.DwarfMountain, 2, "Water", 33, -3.2)]
    [InlineData(Worlds.DwarfMountain, 2, "Water", 33, -4.2)]
    [InlineData(Worlds.BunnyGarden, 0, "Sea", 0.6, -3.6)]
    [InlineData(Worlds.BunnyGarden, 0, "NearSea", 4, -4.8)]
    public void Water_covers_the_feet_of_whoever_is_let_go_in_it(
        string world,
        int floor,
        string water,
        float x,
        float y
    )
    {
        using var play = Playtest.OnIsland(world, floor);
        var boy = play.Put(People.Boy, new Vec2(x, floor * Floor.Spacing + y));
        var front = play.Find($"{water}Front");

        Assert.True(boy.IsInside($"In{water}"));
        // The smaller Z is nearer to the viewer. The top edge must also rise more than 0.2 above
        // the foot, or the water would lie in front without covering anything.
        Assert.True(front.Position.Z < boy.Position.Z);
        Assert.True(front.Get<SpriteView>()!.Bounds.Max.Y > boy.Foot.Y + 0.2f);
    }
}
