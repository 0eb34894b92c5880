/*
 * Puts a small charm at the middle of a larger prop and checks that it comes to rest on the ground
 * there and can still be touched, not hidden behind the prop.
 */
namespace Marrowvale.Playthroughs.Everywhere;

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
        var small = play.Put("AntCharm", play.Find(prop).Middle);
        Assert.Equal(PlacementStates.IdleGround, small.State);
        Assert.True(play.CanTouch(small));
    }
}
