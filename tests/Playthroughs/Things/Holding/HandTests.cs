/*
 * Checks that a thing goes to the person it is held to, even if a dragon, a toy or a button is
 * close by or the person is riding. The tests drag a thing to a point near a hand and then ask
 * whether it is inside that person.
 */
namespace Marrowvale.Playthroughs.Things.Holding;

/// <summary>Which hand takes what is let go.</summary>
public class HandTests
{
    [Theory]
    [InlineData(0.4, 0.9)]
    [InlineData(0.5, 0.5)]
    public void What_is_given_to_somebody_before_a_dragon_is_theirs(double x, double y)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);
        play.LookAt(44);
        play.Drag("Granny", onto: (44, 8.5));
        // The dragon comes after Granny and almost to the same spot, so it competes with her for
        // the block.
        play.Drag("ColorDragon", onto: (44, 9));
        play.Drag("StarBlock", onto: play.Find("Granny").Position.XY + new Vec2((float)x, (float)y));
        Assert.True(play.Find("StarBlock").IsInside("Granny"));
    }

    [Theory]
    [InlineData(Worlds.GiantsHarbour, "Jack", "GiantMug", 37.6, -3.3)]
    [InlineData(Worlds.DragonPlayground, "Toddler", "BabyDragon", 11.68, -3.73)]
    [InlineData(Worlds.DragonPlayground, "Toddler", "Ball", 11.6, -3.7)]
    [InlineData(Worlds.BunnyGarden, "Princess", "GardenPoppy", 99.7, -3)]
    public void The_hand_that_a_thing_is_held_to_takes_it_although_that_is_beside_a_toy_or_button(
        string island,
        string who,
        string thing,
        double x,
        double y
    )
    {
        using var play = Playtest.OnIsland(island, floor: 0);
        play.LookAt((float)x);
        play.Drag(thing, onto: (x, y));
        play.Run(1);
        Assert.True(play.Find(thing).IsInside(who));
        // Belonging to the right person is not enough: the thing must hang within 0.8 of the
        // finger, which rules out a hand farther off.
        Assert.InRange(play.Find(thing).Position.X, (float)x - 0.8f, (float)x + 0.8f);
    }

    [Theory]
    [InlineData(Worlds.SkySailorVillage, "ColorDragon", 88, 0.2)]
    [InlineData(Worlds.DragonPlayground, "Harpy", 52, 0.5)]
    public void Riders_hold_what_they_are_given(string island, string mount, double view, double x)
    {
        using var play = Playtest.OnIsland(island, floor: 0);
        play.LookAt((float)view);
        var rider = play.Put("Boy", new Vec2((float)view - 3, -4.5f));
        var ball = play.Put("Ball", new Vec2((float)view - 5, -4.5f));
        play.Drag(rider, onto: play.Find(mount).Position.XY + new Vec2((float)x, 1.2f));
        // The hand's position is read after mounting, since the ride has moved it.
        play.Drag(ball, onto: rider.GetAllBelow<CharacterTriggerHand>()[0].Node.Position.XY);
        play.Run(1);
        Assert.True(ball.IsWithin(rider));
    }
}
