/*
 * Lets a random player loose for two minutes on a practice island crowded with holders, vessels
 * and toys.
 */
namespace Marrowvale.Playthroughs.Things.Holding;

public class WildPlayTests
{
    [Fact]
    public void Wild_play_among_holders_and_vessels_breaks_nothing()
    {
        // The plus joins both actions into one, so the witness and the furnishing each get the
        // island.
        var more = SaveWitness.OnEveryVisit() + (island => Furnish(island.Floors[0]));
        using var play = Playtest.OnIsland(PracticeIsland.World, more: more);
        // A fixed seed repeats the same random choices.
        new IslandMonkey(play, seed: 1).Play(minutes: 2);
    }

    private static void Furnish(Floor floor)
    {
        floor.FruitTree(floor.Mark(3, -2.8f), Food.Apple, Food.Pear);
        floor.Tub(floor.Mark(6.5f, -3));
        floor.Tap(floor.Mark(9.5f, -3));
        floor.ToyChest(floor.Mark(12, -3));
        floor.Bin(floor.Mark(14.5f, -3));
        floor.CookieJar(floor.Mark(16, -3));
        floor.RowShelf(floor.Mark(9, 1.5f, stands: false));
        string[] toys = ["Basket", "Bowl", "Plate", "JuiceJug", "Glass", "Cup", "Teddy", "Girl"];
        for (var i = 0; i < toys.Length; i++)
        {
            floor.Put(toys[i], floor.Mark(3 + 1.6f * i, -4.5f));
        }
    }
}
