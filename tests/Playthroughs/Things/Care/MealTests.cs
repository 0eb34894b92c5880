/*
 * Feeds people and small animals on the practice island and reads the outcome from lip shapes,
 * placement states and item counts. Minder.With builds a new world for each scene but the last,
 * which starts from an empty practice island. Carry keeps the item in the grip, so the mouth can
 * be checked before Lift or Drop lets go, while Drag includes the release. Run and RunUntil pass
 * the time that chewing and drinking need.
 */
namespace Marrowvale.Playthroughs.Things.Care;

public class MealTests
{
    /// <summary>
    /// Hay is refused by the girl and liked by the horse, so taste has to come from the eater and
    /// not from the food.
    /// </summary>
    [Theory]
    [InlineData("Girl", "Apple", "Hay")]
    [InlineData("Dwarf", "Carrot", "Sausage")]
    [InlineData("Horse", "Hay", "Egg")]
    public void A_mouth_swallows_what_it_likes_and_drops_the_rest(string who, string liked, string disliked)
    {
        using var play = Minder.With(floor =>
        {
            floor.Put(who, floor.Mark(5, Minder.Ground));
            floor.Put(liked, floor.Mark(10, Minder.Ground));
            floor.Put(disliked, floor.Mark(12, Minder.Ground));
        });
        // Leaving before the meal means that the eater and both foods are tested as they come
        // back, not as they were built.
        play.LeaveAndComeBack();
        play.Carry(disliked, to: play.MouthOf(who));
        Assert.Equal("Frown", play.LipsOf(who));
        play.Drop();
        Assert.Equal(PlacementStates.IdleGround, play.Find(disliked).State);
        // Only X is compared, because the refused item falls from the mouth to the ground and its
        // Y changes.
        Assert.Equal(play.MouthOf(who).Position.X, play.Find(disliked).Position.X, tolerance: 0.4f);

        play.Carry(liked, to: play.MouthOf(who));
        play.Run(3);
        // Three seconds of holding leave the mouth merely open; eating starts with the release
        // below.
        Assert.Equal("Open", play.LipsOf(who));
        play.Lift();
        play.Run(0.5f);
        // Chewing is caught at no exact instant, so either lip shape passes.
        Assert.Contains(play.LipsOf(who), (string[])["Half", "Chew"]);
        Assert.NotEmpty(play.MouthOf(who).GetBelow<ParticleEmitter>()!.Live.ToArray());
        play.Run(3);
        Assert.Equal("Content", play.LipsOf(who));

        play.LeaveAndComeBack();
        Assert.Equal((0, 1), (play.Count(liked), play.Count(disliked)));
    }

    [Theory]
    [InlineData("Penguin", "Herring")]
    [InlineData("BlackCat", "Herring")]
    [InlineData("BabyDragon", "Apple")]
    [InlineData("ForestFrog", "Worm")]
    public void Little_animals_eat_and_still_go_where_toys_do(string who, string liked)
    {
        using var play = Minder.With(floor =>
        {
            floor.Put(who, floor.Mark(5, Minder.Ground));
            floor.Put(liked, floor.Mark(10, Minder.Ground));
            floor.ToyChest(at: floor.Mark(14, Minder.Ground));
        });
        play.Drag(liked, onto: play.Find($"{who}/Mouth").Position.XY);
        play.Run(2);
        Assert.Equal(0, play.Count(liked));
        play.Drag(who, onto: "ToyChest");
        Assert.True(play.Find(who).IsInside("ToyChest"));
    }

    [Theory]
    [InlineData("Toddler", "Cupcake", 0.74f)]
    [InlineData("Girl", "GiantStrawberry", 0.86f)]
    [InlineData("Giant", "Apple", 1.7f)]
    public void Food_is_held_by_the_hand_it_is_let_go_on_and_eaten_anywhere_on_the_lower_face(
        string who,
        string food,
        float size
    )
    {
        using var play = Minder.With(floor =>
        {
            floor.Put(who, floor.Mark(5, Minder.Ground));
            floor.Put(food, floor.Mark(10, Minder.Ground));
        });
        play.Drag(food, onto: $"{who}/RightArm3 1/H1/Hand");
        Assert.True(play.Find(food).IsInside("HandTrigger"));

        // The offset grows with the face: 0.74 puts the toddler's cupcake about (0.30, 0.15) from
        // the mouth, and 1.7 puts the giant's apple (0.68, 0.34) away.
        play.Drag(food, onto: play.MouthOf(who).Position.XY + new Vec2(0.4f, 0.2f) * size);
        play.Run(1);
        Assert.Equal(0, play.Count(food));
    }

    [Fact]
    public void The_mouth_closes_only_after_the_last_food_has_left()
    {
        using var play = Minder.With(People.Cook, Food.Cheese, Food.Pear);
        play.Carry("Cheese", to: play.MouthOf("Cook"));
        // A second finger holds the pear while the first still holds the cheese. Neither is let
        // go, so the lips react to presence alone.
        play.Carry("Pear", to: play.MouthOf("Cook"), finger: 1);
        play.MoveTo((10, 0));
        play.Run(2);
        Assert.Equal("Open", play.LipsOf("Cook"));
        play.MoveTo((10, 2), finger: 1);
        play.Run(2);
        Assert.Equal("Content", play.LipsOf("Cook"));
    }

    /// <summary>
    /// A cake still in the hand must come back once, and one already shrinking must not come back
    /// at all.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_save_in_the_middle_of_a_meal_loses_and_doubles_nothing(bool letGo, int cakesLeft)
    {
        using var play = Minder.With(People.Boy, Food.Cupcake);
        play.Carry("Cupcake", to: play.MouthOf("Boy"));
        if (letGo)
        {
            play.Lift();
            // A tenth of a second is short enough for the cake to still exist, so the save falls
            // in the middle of its shrinking.
            play.Run(0.1f);
            Assert.Equal(PlacementStates.ShrinkDestroy, play.Find("Cupcake").State);
        }

        play.SaveNow();
        play.StartAgain(killed: true);
        Assert.Equal((1, cakesLeft), (play.Count("Boy"), play.Count("Cupcake")));
    }

    [Fact]
    public void A_drink_is_sipped_and_smiled_at_but_a_sleeper_takes_none()
    {
        using var play = Minder.With(
            floor => floor.Put(Seats.Bed, at: floor.Mark(13, Minder.Ground)),
            People.Girl,
            Vessels.JuiceJug
        );
        play.LeaveAndComeBack();
        var jug = play.Find("JuiceJug").Get<LiquidContainer>()!;
        play.Carry("JuiceJug", to: play.MouthOf("Girl").Position.XY + new Vec2(0.6f, 0));
        play.RunUntil(() => jug.m_LiquidValue < 2500);
        Assert.Equal("Sip", play.LipsOf("Girl"));
        play.MoveTo((8, Minder.Ground));
        play.Drop();
        play.RunUntil(() => play.LipsOf("Girl") == "Smile");

        // The level is noted once the girl has finished, and the later comparison is exact, so
        // even a tiny sip in bed would fail.
        var left = jug.m_LiquidValue;
        play.Drag("Girl", onto: "Bed/Spot");
        play.Run(1);
        play.Carry("JuiceJug", to: play.MouthOf("Girl"));
        play.Run(2);
        Assert.Equal(left, jug.m_LiquidValue);
    }

    [Theory]
    [InlineData("Toddler")]
    [InlineData("Princess")]
    [InlineData("Giant")]
    public void An_apple_is_eaten_whether_it_or_the_finger_below_it_is_at_the_mouth(string eater)
    {
        using var play = Playtest.OnPractice();
        var mouth = play.Put(eater, new Vec2(9, -4)).Subtree().First(node => node.IsNamed("MouthTrigger"));
        // The same eater gets a new apple in each round; first the apple is brought to the mouth,
        // then the finger that holds it.
        foreach (var by in (string?[])[null, "Finger"])
        {
            var apple = play.Put(Food.Apple, new Vec2(5, -4));
            play.Press(apple);
            if (by is null)
            {
                play.MoveTo(mouth.Position);
            }
            else
            {
                ((TestWorld)play).FingerMove(play.OnScreen(mouth.Position.XY), 0.5f);
            }
            play.Run(0.4f);
            play.Lift();
            // The variable is never reassigned, so this turns true only through the node's own
            // equality, which treats a destroyed node as null.
            play.RunUntil(() => apple == null);
        }
    }
}
