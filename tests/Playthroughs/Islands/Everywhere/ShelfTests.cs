/*
 * Checks which of two things on one shelf ends up in front when the second is put where the first
 * already stands.
 */
namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class ShelfTests
{
    [Theory]
    [InlineData(Worlds.Oakhollow, "CharmJar")]
    [InlineData(Worlds.Oakhollow, "Gull")]
    [InlineData(Worlds.DragonPlayground, "DragonHorn")]
    [InlineData(Worlds.DragonPlayground, "EggHouse")]
    public void A_small_thing_lies_in_front_of_a_prop_on_the_same_shelf(string world, string prop)
    {
        using var play = Playtest.OnIsland(world);
        // Put at the prop's very middle, so a charm sorted behind the prop would be out of the
        // finger's reach.
        var small = play.Put("AntCharm", play.Find(prop).Middle);
        Assert.Equal(PlacementStates.IdleGround, small.State);
        Assert.True(play.CanTouch(small));
    }

    [Theory]
    [InlineData(0, "GrowingBook")]
    [InlineData(2, "HeartGlasses")]
    [InlineData(2, "PerfumeBottle")]
    public void What_is_put_on_a_shelf_stands_in_front_of_what_was_there_at_first(int floor, string old)
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor);
        var newcomer = play.Put(Nursery.StackingRings, play.Find(old).Middle + Vec2.Up);
        play.Step();
        // The lower Z counts as in front, and one step is all the time the shelf gets to sort
        // itself.
        Assert.True(newcomer.Position.Z < play.Find(old).Position.Z);
    }
}
