/*
 * Taps things in the witch's house and checks that they make a sound. The list of played sounds is
 * cleared before each tap that counts, so that only the answer to that tap is judged.
 */
namespace Marrowvale.Playthroughs.Islands.WitchHouse;

public sealed class AnswerTests
{
    [Theory]
    [InlineData(0, "BrewPot", "FairyFlower", "WaterLily", "LeftPlace", "WormHole")]
    [InlineData(1, "Hearth", "Armchair", "Organ/Case", "Organ/Frog", "MicStand", "BrewingGlass/Glass")]
    [InlineData(1, "ClothesRack", "HatRack", "DryerHook", "Mobile", "ToyChest")]
    public void What_has_an_outline_answers_a_tap(int floor, params string[] things)
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor);
        var silent = things.Where(thing =>
        {
            play.Sounds.Played.Clear();
            play.Tap(thing);
            return play.Sounds.Played.Count == 0;
        });
        // The query is lazy, so the taps happen while this line enumerates it. A failure names the
        // things that stayed silent.
        Assert.Equal([], silent);
    }

    [Fact]
    public void The_spider_that_the_mirror_holds_up_is_ticklish()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        play.Tap("WitchsMirror");
        play.Run(1);
        play.Sounds.Played.Clear();
        play.Press(play.Find("Spider").Position.XY + new Vec2(0.75f, -0.1f));
        play.Lift();
        // Accepts any sound whose name begins with Voice, since no particular one is required.
        Assert.Contains(play.Sounds.Played, sound => $"{sound}".StartsWith("Voice", StringComparison.Ordinal));
    }
}
