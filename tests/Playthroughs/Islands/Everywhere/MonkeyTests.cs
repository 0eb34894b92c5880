/*
 * Lets monkeys play at random on the islands and the learning screens, with fixed seeds and for
 * one minute each. The last theory tests the monkey itself: it spoils a practice island in one
 * known way and expects the matching complaint.
 */
namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class MonkeyTests
{
    [Fact]
    public void A_short_wild_game_breaks_no_island()
    {
        string[] islands;
        // Opened only to read the known islands, and closed again before the monkey starts its own
        // games.
        using (Playtest.OnPractice())
        {
            islands = [.. Island.Known.Keys.Where(name => name != PracticeIsland.Twin)];
        }

        // Goes on after a failure, so every island that breaks is named.
        Assert.All(islands, island => IslandMonkey.Play(island, seed: 1, minutes: 1));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_short_wild_game_on_a_bad_network_breaks_no_learning_screen(int seed) =>
        LearningMonkey.Play(seed, minutes: 1);

    [Theory]
    [InlineData("There are two of")]
    [InlineData("is still locked by Glue")]
    [InlineData("has nothing to touch")]
    [InlineData("Saving and loading lost [Skittle")]
    [InlineData("Saving and loading changed [Skittle")]
    public void The_monkey_notices(string complaint)
    {
        // The witness has to be there from the start, since the cases about saving call it by
        // hand.
        using var play = Playtest.OnIsland(PracticeIsland.World, more: SaveWitness.OnEveryVisit());
        var skittle = play.Put(PracticeToys.Skittle, new Vec2(5, -4));

        var failure = Record.Exception(() =>
        {
            // The expected complaint also picks the damage to be done; what matches no branch ends
            // in the last one.
            if (complaint.Contains("two"))
            {
                skittle.Copy(skittle.Parent, twin => twin.Name = skittle.Name);
            }
            else if (complaint.Contains("locked"))
            {
                skittle.Get<BehaviourModelBase>()!.LockBySession("Glue");
            }
            else if (complaint.Contains("touch"))
            {
                skittle.EnableBodies(false, "Glue");
            }
            else if (complaint.Contains("lost"))
            {
                play.SaveNow();
                skittle.DestroyNow();
                // Stands in for a real load, with the skittle destroyed after the save.
                Stage.Find<SaveWitness>()!.PostLoad();
            }
            else
            {
                play.SaveNow();
                Stage.Find<SaveWitness>()!.PostLoad();
                // Moved only after PostLoad, so the change must be noticed by a comparison made
                // later, during Play.
                skittle.SetParent(DestinationManager.Instance.m_FloorDynamicObjects[1]);
            }
            // Zero minutes leave the monkey its checks without a game that could cause other
            // faults.
            new IslandMonkey(play, seed: 1).Play(minutes: 0);
        });

        Assert.Contains(complaint, Assert.IsType<WorkbenchException>(failure).Message);
    }
}
