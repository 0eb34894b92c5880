/*
 * Checks the harbour as one place with three floors, which the map offers as three islands. Some
 * tests start from the map or the title in a bare TestWorld, the others go straight to a floor
 * through Playtest, and both kinds can be handed to AssertShipAndMusicOf. The floor number runs
 * through everything: it picks the theme, the ship's height and whether the balloon is out. Names
 * are kept in variables where a thing is looked for after LeaveAndComeBack.
 */
using Marrowvale.Game.Islands.Harbour;
using Marrowvale.Game.Islands.WitchHouse;
using Marrowvale.Game.WorldMap;
using Marrowvale.Playthroughs.Things.Care;
using Marrowvale.Playthroughs.Things.Cast;

namespace Marrowvale.Playthroughs.Islands.Harbour;

public sealed class HarbourTests
{
    /// <summary>
    /// The index is the floor, so the order must stay that of the floors.
    /// </summary>
    private static readonly string[] Themes = ["Music_Harbour", "Music_HalloweenMarket", "Music_WinterWorkshop"];

    /// <summary>
    /// Looked up on each use, so it is the ship of the island that is loaded at that moment.
    /// </summary>
    private static Node Ship => Stage.Find<ShipMoving>()!.Node;

    [Theory]
    [InlineData(Worlds.GiantsHarbour, 0)]
    [InlineData(Worlds.HalloweenMarket, 1)]
    [InlineData(Worlds.SantasWorkshop, 2)]
    public void Each_island_of_the_map_opens_on_its_own_floor(string island, int floor)
    {
        using var world = new TestWorld();
        world.StartOnMap();
        world.TapIsland(island);
        world.RunUntil(() => StateManager.Current is GamePlayState { IsLoading: false });
        // The island being loaded is not enough: the ship is still sailing in. It has arrived when
        // no behaviour model runs any more and it is past X 4.
        world.RunUntil(() => Ship.Get<BehaviourModelBase>()!.GetCurModel() is null && Ship.Position.X > 4);

        Assert.Equal(floor, Playtest.View.Floorer.GetCurrentFloor());
        AssertShipAndMusicOf(world, floor);
    }

    [Fact]
    public void The_seasonal_button_opens_at_the_tree()
    {
        using var world = new TestWorld();
        world.StartOnTitle();
        world.TapUi("Xmas");
        world.RunUntil(() => StateManager.Current is GamePlayState { IsLoading: false });
        world.Run(1);

        var tree = Stage.FindAll<XMasTreeSnapperHolder>().Single().Node.Position;
        // The tree's place is pinned as well as the camera's, because the camera could otherwise
        // agree with a tree on the wrong floor.
        Assert.Equal((2, 62), (Playtest.View.Floorer.GetFloorByPosition(tree), tree.X));
        Assert.Equal(tree.X, Playtest.View.GetCamera().Node.Position.X, 0.1f);
    }

    [Fact]
    public void The_ship_follows_from_floor_to_floor_with_a_puff_where_it_leaves_or_meets_the_sea()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        // The crab is left by the ship and has to be within reach on every floor, so it must
        // travel along.
        play.Drag("Crab", onto: (3.5, -0.5));
        // The puffs are totals since the start. Leaving the sea for floor 1 makes the first, the
        // rides between floors 1 and 2 add none, and coming down to floor 0 makes the second: 1,
        // 1, 1, 2.
        foreach (var (floor, puffs) in ((int, int)[])[(1, 1), (2, 1), (1, 1), (0, 2)])
        {
            play.RideToFloor(floor);
            play.Run(2);
            AssertShipAndMusicOf(play, floor);
            Assert.Equal(puffs, play.Sounds.Played.Count(name => name == RovidavSounds.CloudImpact));
            Assert.True(play.CanTouch("Crab"));
        }
    }

    [Theory]
    [InlineData(0, "Giantess", "GiantCake")]
    [InlineData(1, "Witch", "ToffeeApple")]
    [InlineData(2, "Santa", "CandyCane")]
    [InlineData(2, "RedNosedReindeer", "Hay")]
    public void Food_is_seen_to_go_into_a_mouth_and_stays_eaten(int floor, string eater, string food)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor);
        var meal = play.Find(food);
        // Taken while the meal still exists, since later only its name can be counted.
        var name = meal.Name;
        play.Carry(meal, to: play.MouthOf(eater));
        play.Lift();
        play.Run(0.2f);
        Assert.True(meal.Position.Z > Depths.Camera, "It has passed behind the camera.");
        play.Run(1);
        play.LeaveAndComeBack();

        Assert.Equal(0, play.Count(name));
    }

    [Fact]
    public void The_markets_tap_fills_the_flask_that_held_the_cure_again()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor: 1);
        var flask = play.Find("ReversePotion").Get<LiquidContainer>()!;
        // Carry keeps the flask in hand. It is held at the mouth until it is empty, then moved on
        // to the tray and only there let go.
        play.Carry("ReversePotion", to: play.MouthOf("Witch").Position.XY + new Vec2(0.5f, -0.1f));
        play.RunUntil(() => flask.m_LiquidValue == 0);
        play.MoveTo("UndoTap/Tray/Spot");
        play.Drop();
        play.Tap("UndoTap");
        // One tap has to give exactly one unit, and the type checked next shows that it is the
        // magic liquid again and not just any drink.
        play.RunUntil(() => flask.m_LiquidValue == LiquidContainer.PerUnit);
        Assert.IsType<MagicLiquidParameters>(flask.GetLiquidParameters());
    }

    [Fact]
    public void The_giants_change_places_between_table_and_bath_and_stay_there()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        // The Giant leaves for the chair first, so the bath is free when the Giantess is let go in
        // it.
        play.Drag("Giant", onto: "RightChair/Spot", by: Rig.SeatMark);
        play.Drag("Giantess", onto: "Bathtub/Bath", by: Rig.SeatMark);
        play.Tap("Shower");
        play.LeaveAndComeBack();

        Assert.True(play.Find("Giant").IsInside("RightChair"));
        Assert.Equal(CharacterAnimations.Chair, Stagehand.PoseOf(play.Find("Giant")));
        Assert.True(play.Find("Giantess").IsInside("Bathtub"));
        Assert.True(play.Find("Shower/Stream").IsActive);
    }

    [Fact]
    public void A_costume_and_a_hat_go_on_and_pumpkins_stay_as_they_were_left()
    {
        using var play = Playtest.OnIsland(Worlds.HalloweenMarket, floor: 1);
        play.Drag("GhostSheet", onto: "Jester/Spine2");
        play.Drag("CatEars", onto: "Jester/HatTrigger");
        play.Drag("CandyCorn", onto: "Cauldron/Brew");
        var lit = LitPumpkins();
        play.Tap("SurprisedPumpkin");
        play.Run(1);
        play.LeaveAndComeBack();

        // The costume is read from the data the clothes would save, which holds the outfit as a
        // number.
        var worn = (CharacterClothesMicroSaveData)play.Find("Jester").Get<CharacterClothes>()!.GetClothesData()!;
        Assert.Equal(Outfit.GhostSheet, (Outfit)worn.ClothesId);
        Assert.True(play.Find("CatEars").IsInside("Jester"));
        Assert.True(play.Find("CandyCorn").IsInside("Cauldron"));
        // Two pumpkins were lit before the tap. The tapped one makes three, and the second count
        // is taken after loading.
        Assert.Equal((2, 3), (lit, LitPumpkins()));

        static int LitPumpkins() =>
            Stage.FindAll<DynamicObject>().Count(toy => toy.Node.Find("Lit") is { IsActive: true });
    }

    [Fact]
    public void The_tree_is_trimmed_and_everybody_finds_a_ride()
    {
        (string Thing, string Holder, string Spot)[] moves =
        [
            ("StarBauble", "Tree", "Trimmings/Spot3"),
            ("Santa", "Sleigh", "Driver"),
            ("Granny", "Sleigh", "Passenger"),
            ("Elf", "RedNosedReindeer", "Spot"),
        ];
        using var play = Playtest.OnIsland(Worlds.SantasWorkshop, floor: 2);
        var moved = new List<string>();
        foreach (var (thing, holder, spot) in moves)
        {
            var node = play.Find(thing);
            // Only characters are held by the seat mark; a bauble has none and is dragged without
            // it.
            play.Drag(node, onto: $"{holder}/{spot}", by: node.Has<Character>() ? Rig.SeatMark : null);
            moved.Add(node.Name);
        }
        play.LeaveAndComeBack();

        // Zip pairs each move with the name noted in the same turn of the loop, so the two lists
        // must keep the same order.
        Assert.All(moves.Zip(moved), move => Assert.True(play.Find(move.Second).IsInside(move.First.Holder)));
    }

    [Theory]
    [InlineData(1, 8.8f)]
    [InlineData(2, 20.8f)]
    public void What_is_let_go_at_the_left_end_of_the_clouds_stays_near(int floor, float y)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor);
        var duckling = play.Put("Duckling", new Vec2(4, y));
        play.Drag(duckling, onto: new Vec2(0.5f, y));
        // Asked right after letting go: the duckling was dropped at X 0.5 and may settle anywhere
        // from there back to 4, its first place, but not off the left edge.
        Assert.InRange(duckling.Position.X, 0, 4);
    }

    [Theory]
    [InlineData(0, "FishBarrel", "Pantry")]
    [InlineData(1, "SweetBowl")]
    [InlineData(2, "Snowballs", "Postbox", "Carrots", "ToyMachine")]
    public void Piles_give_something_new(int floor, params string[] piles)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor);
        foreach (var pile in piles)
        {
            // Listed again for each pile, because the thing taken from the pile before is in the
            // world by now and would pass for new.
            var before = Stage.FindAll<DynamicObject>().Select(toy => toy.Node).ToList();
            play.Grab(pile);
            Assert.DoesNotContain(Assert.IsType<Node>(play.HeldBy()), before);
            play.Drop();
        }
    }

    private static void AssertShipAndMusicOf(TestWorld world, int floor)
    {
        Assert.Equal(floor, Playtest.View.Floorer.GetFloorByPosition(Ship.Position));
        Assert.Equal(floor > 0, Ship["Airship/Balloon"].Get<Drawable>()!.IsRunning);
        // Exactly one theme may be heard, so one that was not faded out after a change of floor
        // fails here too.
        Assert.Equal([Themes[floor]], Themes.Where(theme => world.Sounds.IsAudible(theme)));
    }
}
