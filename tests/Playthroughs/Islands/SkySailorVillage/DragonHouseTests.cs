/*
 * Plays through the building kit of the dragon house: swapping and painting parts, throwing them
 * away, and the dragon that lodges inside. In the station the house consists of single parts that
 * can be taken; at home it is drawn as one merged mesh and its parts cannot be touched. The tests
 * open the station, change something, then close, save or leave, and compare the sorted part names
 * with the expected list. Others follow the dragon, which must survive whatever happens to the
 * house around it.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class DragonHouseTests
{
    private const string Button = "HouseButton";
    private const string House = "DragonHouse";
    private const string Dragon = "ColorDragon";

    /// <summary>
    /// Kept in sorted order, since Parts sorts too and the lists are compared item by item. The
    /// porthole is listed twice because two windows hold one.
    /// </summary>
    private static readonly string[] FirstHouse =
    [
        "HouseCurlyTail",
        "HouseHornedHead",
        "HouseLonghall",
        "HousePennant",
        "HousePorthole",
        "HousePorthole",
    ];

    [Fact]
    public void A_part_that_is_pushed_out_of_its_slot_as_a_second_finger_takes_it_goes_away()
    {
        using var play = Arrive();
        play.OpenKit(Button);
        var old = play.Find("HouseLonghall");
        var fresh = play.PullPart("HouseKeep");
        // The new part is lined up by its plug, the node that carries its snapper circle, and not
        // by the point where it is held.
        play.MoveTo(old.Parent!, by: fresh.GetBelow<CompositorSnapperPhysicsCircle>()!.Node.Parent!.Name);

        // Finger 1 takes the old part while the first finger still holds the new one over the same
        // slot. The new part must win and the old one must not stay behind in the second finger.
        InputProcess.Instance.ForceObjectDown(old, old.Position, 1, null);
        play.Run(2);

        Assert.Contains("HouseKeep", Parts());
        // The variable still refers to the node; comparing it with null is true once the node has
        // been destroyed.
        Assert.True(old == null);
    }

    [Fact]
    public void A_rebuilt_and_repainted_house_comes_home_merged_and_is_there_next_time()
    {
        using var play = Arrive();
        var home = play.Find(House).Position;
        Assert.False(play.CanTouch("HousePennant"));

        play.OpenKit(Button);
        Assert.True(play.Sounds.IsAudible(VikingSounds.ConstructorMusic));
        Assert.False(play.CanTouch("MapButton"));
        // Opening must remove the merged mesh, or it would be drawn over the single parts.
        Assert.Equal(0, play.Count(DragonHouseMeshMerge.MergedName));

        var star = play.FitPart("HouseStar", "WindowSlot2");
        Assert.Equal("WindowSlot2", star.Parent!.Name);
        Assert.Contains(CastleSounds.Snap, play.Sounds.Played);
        // The colour goes to the star, the part fitted last, and to the pictures on offer, so that
        // a picture shows what it will give.
        play.PickColour(5);
        Assert.Contains(HouseColour(5), star["Frame"].Get<MeshView>()!.Mesh!.Colours);
        Assert.Equal(HouseColour(5), play.Find("OfferHouseHeart/Frame").Get<Drawable>()!.Material!.Colour);

        play.FitPart("HouseKeep", "BodySlot");
        play.Run(1.2f);
        // The keep takes the longhall's place and the star is added to a free window: six names
        // less one plus two makes seven.
        string[] rebuilt =
        [
            .. FirstHouse.Where(name => name != "HouseLonghall").Concat(["HouseKeep", "HouseStar"]).Order(),
        ];
        Assert.Equal(rebuilt, Parts());
        // Replacing the body must carry over what hung on the old one, both the star and the
        // dragon.
        Assert.True(star.IsInside("HouseKeep"));
        Assert.True(Lodger(play).IsInside("HouseKeep"));
        Assert.Equal(play.Find(House)["Merged/BodySlot"].Position.XY, play.Find("HouseKeep")["BodyPlug"].Position.XY);

        play.CloseKit();
        Assert.Equal(home, play.Find(House).Position);
        Assert.False(play.Sounds.IsAudible(VikingSounds.ConstructorMusic));
        Assert.Superset(
            new HashSet<string> { VikingSounds.LiftUp1, VikingSounds.LiftUp2, VikingSounds.WoodSlide },
            play.Sounds.Played.ToHashSet()
        );
        Assert.False(play.CanTouch(star));

        play.LeaveAndComeBack();
        Assert.Equal(rebuilt, Parts());
        // One enabled mesh outside the dragon means that the house is drawn merged again. The
        // chosen colour has to be in that mesh, as the single parts are no longer drawn.
        var drawn = Assert.Single(
            play.Find(House).GetAllBelow<MeshView>(),
            view => view.Enabled && !view.Node.IsInside(Dragon)
        );
        Assert.Contains(HouseColour(5), drawn.Mesh!.Colours);
    }

    [Fact]
    public void A_held_part_lights_its_slots_points_to_the_nearest_and_is_thrown_away_elsewhere()
    {
        using var play = Arrive();
        var station = play.OpenKit(Button);
        var view = play.ViewCentre;

        var pennant = play.Find("HousePennant");
        play.Grab(pennant);
        play.Run(0.5f);
        Assert.Equal((int)DragonHouseViewType.Antena, station.m_ActiveType);
        Assert.Equal(["AntenaSlot"], LitSlots(play));
        // A smaller Z puts the line in front of the held part.
        Assert.True(Stage.Find<CompositorConnectionLine>()!.Node.Position.Z < pennant.Position.Z);
        // Finger 1 picks the colour while the first finger keeps hold of the pennant, so a held
        // part can be painted as well.
        play.PickColour(6, finger: 1);
        Assert.Contains(HouseColour(6), pennant["Flag"].Get<MeshView>()!.Mesh!.Colours);

        // Far to the right no slot is near, so the line goes. The view must not scroll after the
        // finger, and letting go here destroys the part.
        play.MoveTo(view + new Vec2(7.6f, -1));
        Assert.Null(Stage.Find<CompositorConnectionLine>());
        Assert.Equal(view, play.ViewCentre);
        play.Lift();
        play.Run(1.2f);
        Assert.True(pennant == null);
        Assert.Empty(LitSlots(play));
    }

    [Fact]
    public void Holding_a_picture_gives_one_part_and_the_back_key_puts_it_where_it_hovers()
    {
        using var play = Arrive();
        play.OpenKit(Button);
        play.PickTab((int)DragonHouseViewType.Window);
        play.Press(play.Find("OfferHouseHeart/Middle").Position.XY);
        // A long hold must produce one heart and not one after another; Single fails on a second.
        play.Run(1.2f);
        var heart = Assert.Single(play.FindAll("HouseHeart"));
        play.MoveTo(play.Find("WindowSlot2").Position.XY + Vec2.Up * 0.4f);

        // The finger is still down, 0.4 above the slot. Closing must settle the part there
        // exactly, which a local position of zero shows.
        play.Press(Key.Escape);
        Assert.Null(play.OpenStation);
        Assert.Equal(PlacementStates.IdleAfterSnap, heart.State);
        Assert.Equal(Vec2.Zero, heart.LocalPosition.XY);
    }

    /// <summary>
    /// Saves at three moments after the tap, the last with a barrel in hand. The save itself closes
    /// the station, and the floor changes follow 0.3 seconds later, while the house may still be on
    /// its way home. The barrel must not appear among the parts.
    /// </summary>
    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void A_save_and_a_change_of_floor_at_any_moment_leave_the_house_whole_and_at_home(float after, bool holding)
    {
        using var play = Arrive();
        var home = play.Find(House).Position;
        play.Tap(Button);
        play.Run(after);
        if (holding)
        {
            play.PullPart("HouseBarrel");
        }

        play.SaveNow();
        play.Lift();
        Assert.Null(play.OpenStation);
        play.Run(0.3f);
        play.JumpToFloor(0);
        play.Run(1);
        play.JumpToFloor(1);
        play.Run(1.5f);
        Assert.Equal(home, play.Find(House).Position);
        Assert.Equal(FirstHouse, Parts());

        // Starting again as if killed checks the stored house and not just the one on the stage.
        play.StartAgain(killed: true);
        Assert.Equal(FirstHouse, Parts());
        play.OpenKit(Button);
        Assert.True(play.CanTouch("HousePennant"));
    }

    [Fact]
    public void The_bell_calls_a_dragon_to_bed_and_is_put_away_in_the_station()
    {
        using var play = Arrive();
        play.Drag(Lodger(play), onto: "Workbench");
        Assert.Equal(0, play.Count($"{House}/{Dragon}"));

        // One that flies comes before one that stands about.
        play.Tap("HouseBell");
        play.RunUntil(() => play.Count($"{House}/{Dragon}") == 1);
        // Looked up afresh, because the bell may call another dragon than the one carried out. It
        // is in the house before it has settled, hence the second wait.
        var dragon = Lodger(play);
        play.RunUntil(() => dragon.State == PlacementStates.IdleAfterSnap);
        Assert.True(dragon.IsInside("Bed"));

        play.OpenKit(Button);
        Assert.False(play.CanTouch("HouseBell"));
        Assert.True(play.CanTouch(dragon));
        play.CloseKit();
        Assert.True(play.CanTouch("HouseBell"));
        Assert.Contains(dragon.GetAllBelow<MeshView>(), view => view.Enabled);
    }

    [Fact]
    public void Whoever_wakes_the_dragon_to_ride_it_keeps_their_size()
    {
        using var play = Arrive();
        play.Carry("Boy", to: Lodger(play));
        play.Lift();
        play.Run(0.1f);
        Assert.True(play.Find("Boy").IsInside(Dragon));
        // The boy is now a child of the dragon, so a scale on the dragon would reach him. His
        // world scale must stay 1 within 0.05.
        Assert.Equal(1, play.Find("Boy").WorldScale.Y, 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dragon_outlives_a_house_that_is_thrown_away_or_held_during_a_save(bool saving)
    {
        using var play = Arrive();
        // The name is kept because the path through the house no longer finds the dragon once the
        // house is gone.
        var id = Lodger(play).Name;
        play.OpenKit(Button);
        // Lifting the longhall takes along what is fitted to it, so dropping it here, or saving
        // while it is held, leaves no parts at all.
        play.Carry("HouseLonghall", to: play.ViewCentre + new Vec2(5, 1.5f));
        if (saving)
        {
            play.SaveNow();
            play.StartAgain(killed: true);
        }
        else
        {
            play.Drop();
            play.CloseKit();
        }

        Assert.Empty(Parts());
        Assert.Equal(0, play.Count(DragonHouseMeshMerge.MergedName));
        play.Run(3);
        Assert.True(play.CanTouch(id));
        Assert.Equal((1, 1), (play.Floor, MathF.Abs(play.Find(id).WorldScale.Y)));
    }

    private static Node Lodger(Playtest play) => play.Find($"{House}/{Dragon}");

    private static Playtest Arrive() => Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);

    private static Rgba HouseColour(int index) => DragonHouseManager.Instance.m_MainColor[index];

    /// <summary>
    /// Inactive parts are included because the merged house hides its single ones. Ids are cut off
    /// the names so that they can be compared with plain part names.
    /// </summary>
    private static IEnumerable<string> Parts() =>
        Stage
            .FindAll<DragonHouseObjectType>(includeInactive: true)
            .Select(part => RegistratorNamesAndIds.TruncateId(part.Name))
            .Order();

    /// <summary>
    /// A slot counts as lit when the sprite of its marker is enabled.
    /// </summary>
    private static IEnumerable<string> LitSlots(Playtest play) =>
        play.Find(House)
            .GetAllBelow<CompositorSnapperHolder>()
            .Where(slot => slot.m_Marker!.m_SpriteRenderer.Enabled)
            .Select(slot => slot.Name);
}
