/*
 * Covers things that give out other things or effects while they are used: a block pile, a fruit
 * tree, the food in stock, a rock under a pick and a brushed pony. Counts by name or path tell
 * what was given, and the list of played sounds tells what was heard. The pile and the tree are
 * also saved in the middle of an action and started again, to show that nothing is lost or
 * doubled.
 */
using Marrowvale.Content.Islands.DwarfMountain;

namespace Marrowvale.Playthroughs.Things.Holding;

public class SourceTests
{
    private const float Ground = -3.5f;

    /// <summary>
    /// Four blocks are taken from three kinds, so the fourth repeats the first kind. If the turn
    /// began anew after the restart, two kinds would come twice and one not at all. The second
    /// block is still in the hand when the game is saved, and it counts too.
    /// </summary>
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
    public void Picked_and_shaken_fruit_grows_again_and_is_never_doubled()
    {
        using var play = OnTree();
        play.Run(3);
        Assert.Equal(5, Hanging(play));

        play.Drag("Fruit1/Apple", onto: (4, Ground));
        play.Tap((9, Ground + 1));
        // Seven are the five on the tree again, plus the one that was picked and the one that was
        // shaken down.
        play.RunUntil(() => play.Count("Apple") == 7, withinSeconds: 2.1f);
        Assert.Equal(5, Hanging(play));

        // The newest one is still a bud.
        var bud = play.FindAll("Apple").MinBy(apple => apple.WorldScale.X)!;
        Assert.False(play.CanTouch(bud));
        // Kept as a name, because the node itself belongs to the play that ends with the restart.
        var id = bud.Name;
        play.SaveNow();
        play.StartAgain(killed: true);
        Assert.True(play.CanTouch(id));
        Assert.Equal(1, play.Find(id).WorldScale.X, 0.02f);
        // Time enough for another fruit to grow, so a regrowth that was both saved and started
        // again would show up as an eighth apple.
        play.Run(2.1f);
        Assert.Equal(7, play.Count("Apple"));
    }

    [Fact]
    public void Fruit_that_was_growing_when_the_child_left_the_floor_can_be_picked()
    {
        using var play = OnTree();
        play.Run(3);
        play.Tap((9, Ground + 1));
        // Stops as soon as the new apple exists, so it is still growing when the floor is switched
        // off. One step after the return it must be ripe already.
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
        // Except leaves the kinds that no template offers, in the order of their values. A new
        // kind without any food to match makes this fail.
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
        // Ten blows in 7.2 seconds are one every 0.72 seconds; one more or less is allowed for
        // where the count begins.
        Assert.InRange(Blows() - before, 9, 11);

        play.Drop();
        before = Blows();
        play.Run(2);
        Assert.Equal(before, Blows());
        Assert.True(play.Find("Pick/Swing").LocalRotation == Quat.Identity);
        Assert.True(play.Find("Pick/Aim").LocalPosition == Vec3.Zero);

        // Counts since the start of the play, which is why callers subtract an earlier count.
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
        // Lets the answer to the move onto the pony die down, so that the next line sees a brush
        // at rest.
        play.Run(0.5f);
        Assert.Equal((false, false), Answer());
        Assert.Equal((true, true), Stroke());

        (bool, bool) Stroke()
        {
            // The answer is read straight after the stroke, before it can fade.
            play.FingerMove(play.FingerPosition(0) + new Vec2(70, 0), 0.1f);
            return Answer();
        }

        (bool, bool) Answer() => (play.Sounds.IsAudible(CastleSounds.Floor1.HorseComb), hair.Emitting);
    }

    private static Playtest OnTree() =>
        Playtest.OnPractice(floor => floor.FruitTree(floor.Mark(9, Ground), Food.Apple));

    /// <summary>
    /// The path counts only apples on the tree, whereas a plain "Apple" also finds the loose ones.
    /// </summary>
    private static int Hanging(Playtest play) => play.Count("FruitTree/Apple");
}
