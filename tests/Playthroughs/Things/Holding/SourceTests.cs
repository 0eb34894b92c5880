using Marrowvale.Content.Islands.DwarfMountain;

namespace Marrowvale.Playthroughs.Things.Holding;

public class SourceTests
{
    private const float Ground = -3.5f;

    [Fact]
    public void A_pile_gives_its_toys_in_turn_and_goes_on_where_it_was()
    {
        using var play = Playtest.OnPractice(floor => floor.BlockPile(at: floor.Mark(9, Ground)));
        play.Drag("BlockPile", onto: (4, Ground));
        play.Grab("BlockPile");
        play.SaveNow();
        play.StartAgain(killed: true);
        play.Drag("BlockPile", onto: (13, Ground));
        play.Drag("BlockPile", onto: (14, Ground));
        Assert.Equal((2, 1, 1), (play.Count("StarBlock"), play.Count("HeartBlock"), play.Count("MoonBlock")));
        Assert.True(play.Find("HeartBlock").LocalScale == Vec3.One);
    }

    [Fact]
    public void Yarn_goes_back_into_its_basket_and_comes_out_again()
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 2);
        var yarn = play.Find("TealYarn");
        play.Drag(yarn, onto: "YarnBasket");
        Assert.True(yarn.IsInside("YarnBasket"));
        play.Drag(yarn, onto: play.Find("YarnBasket").Position.XY + new Vec2(-2, 0));
        Assert.False(yarn.IsInside("YarnBasket"));
    }

    [Fact]
    public void A_tap_on_a_pile_brings_out_a_log_that_can_be_put_back()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 1);
        play.LookAt(play.Find("LogPile").Position.X);
        play.Tap(play.Find("LogPile").Position.XY + new Vec2(0, 0.7f));
        play.Run(1);
        var log = play.Find("LogPile").Get<Pile>()!.Given!;
        Assert.False(log.IsInside("LogPile"));
        play.Drag(log, onto: "LogPile");
        Assert.True(log.IsInside("LogPile"));
        play.Tap(log);
        Assert.True(log.IsInside("LogPile"));
    }

    [Theory]
    [InlineData(0, "Pantry", "GiantDrumstick")]
    [InlineData(1, "SweetBowl", "Bonbon")]
    [InlineData(2, "Snowballs", "Snowball")]
    public void What_a_tap_brings_out_of_a_pile_does_not_look_like_a_picture_on_it(int floor, string pile, string toy)
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour, floor);
        var before = play.FindAll(toy);
        play.Tap(pile);
        play.Run(1.5f);
        var area = AreaOf(play.FindAll(toy).Except(before).Single());
        var hidden = area.Intersection(AreaOf(play.Find(pile)));
        Assert.True(hidden.IsEmpty || hidden.Width * hidden.Height < area.Width * area.Height / 2);

        static Rect AreaOf(Node thing) =>
            thing.GetAllBelow<SpriteView>().Select(it => it.Bounds.XY).Aggregate((all, part) => all.Union(part));
    }

    [Fact]
    public void Picked_and_shaken_fruit_grows_again_and_is_never_doubled()
    {
        using var play = OnTree();
        play.Run(3);
        Assert.Equal(5, Hanging(play));

        play.Drag("Fruit1/Apple", onto: (4, Ground));
        play.Tap((9, Ground + 1));
        play.RunUntil(() => play.Count("Apple") == 7, withinSeconds: 2.1f);
        Assert.Equal(5, Hanging(play));

        // The newest one is still a bud.
        var bud = play.FindAll("Apple").MinBy(apple => apple.WorldScale.X)!;
        Assert.False(play.CanTouch(bud));
        var id = bud.Name;
        play.SaveNow();
        play.StartAgain(killed: true);
        Assert.True(play.CanTouch(id));
        Assert.Equal(1, play.Find(id).WorldScale.X, 0.02f);
        play.Run(2.1f);
        Assert.Equal(7, play.Count("Apple"));
    }

    [Fact]
    public void Fruit_that_was_growing_when_the_child_left_the_floor_can_be_picked()
    {
        using var play = OnTree();
        play.Run(3);
        play.Tap((9, Ground + 1));
        play.RunUntil(() => play.Count("Apple") == 6);
        var floor = FloorsManager.Instance.GetFloorTransforms()[0];
        floor.SetActive(false);
        play.Step();
        floor.SetActive(true);
        play.Step();
        Assert.All(play.FindAll("Apple"), apple => Assert.True(play.CanTouch(apple)));
    }

    [Fact]
    public void Every_kind_of_food_that_a_mouth_likes_is_in_stock()
    {
        using var play = Playtest.OnPractice();
        var kinds = Catalog
            .Paths<Template>("Templates/Food")
            .SelectMany(path => Catalog.Load<Template>(path)!.Get<FoodParameters>()!.GetFoodTypes());
        Assert.Equal([FoodType.Unset0, FoodType.Uneatable, FoodType.Unset1], Enum.GetValues<FoodType>().Except(kinds));
    }

    [Fact]
    public void A_pick_strikes_for_as_long_as_it_is_held_on_the_rock()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.CrystalRock(at: floor.Mark(9, Ground), Diamond.DiamondColors.Blue);
            floor.Put(Household.Pick, at: floor.Mark(4, Ground));
        });
        play.Carry("Pick", to: "CrystalRock");
        var before = Blows();
        play.Run(7.2f);
        Assert.InRange(Blows() - before, 9, 11);

        play.Drop();
        before = Blows();
        play.Run(2);
        Assert.Equal(before, Blows());
        Assert.True(play.Find("Pick/Swing").LocalRotation == Quat.Identity);
        Assert.True(play.Find("Pick/Aim").LocalPosition == Vec3.Zero);

        int Blows() => play.Sounds.Played.Count(name => name.Contains("Kirtiklis"));
    }

    [Fact]
    public void The_brush_is_heard_and_hair_flies_only_while_it_moves_on_a_coat()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(Nursery.Pony, at: floor.Mark(9, Ground));
            floor.Put(Household.Brush, at: floor.Mark(4, Ground));
        });
        var hair = play.Find("Pony/Hair").Get<ParticleEmitter>()!;
        play.Grab("Brush");
        Assert.Equal((false, false), Stroke());
        play.MoveTo("Pony");
        play.Run(0.5f);
        Assert.Equal((false, false), Answer());
        Assert.Equal((true, true), Stroke());

        (bool, bool) Stroke()
        {
            play.FingerMove(play.FingerPosition(0) + new Vec2(70, 0), 0.1f);
            return Answer();
        }

        (bool, bool) Answer() => (play.Sounds.IsAudible(CastleSounds.Floor1.HorseComb), hair.Emitting);
    }

    private static Playtest OnTree() =>
        Playtest.OnPractice(floor => floor.FruitTree(floor.Mark(9, Ground), Food.Apple));

    private static int Hanging(Playtest play) => play.Count("FruitTree/Apple");
}
