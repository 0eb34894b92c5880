/*
 * Taps pieces of furniture in the witch's house and collects those that play no sound, so that a
 * failure names the silent ones.
 */
namespace Marrowvale.Playthroughs.WitchHouse;

public sealed class AnswerTests
{
    [Fact]
    public void The_cottages_furniture_answers_a_tap()
    {
        string[] things =
        [
            "Hearth",
            "Organ/Case",
            "Organ/Frog",
            "MicStand",
            "ClothesRack",
            "HatRack",
            "Mobile",
            "ToyChest",
        ];
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        // The query is lazy: the taps happen only when the assertion walks through it.
        var silent = things.Where(thing =>
        {
            play.Sounds.Played.Clear();
            play.Tap(thing);
            return play.Sounds.Played.Count == 0;
        });
        Assert.Equal([], silent);
    }
}
