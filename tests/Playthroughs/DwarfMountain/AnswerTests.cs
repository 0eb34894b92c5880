/*
 * Taps things in Dwarf Mountain and seats people in its carts, each time in a fresh Playtest that
 * is disposed at the end.
 */
namespace Marrowvale.Playthroughs.DwarfMountain;

public class AnswerTests
{
    [Theory]
    [InlineData(0, "Portcullis", "SecretRoom", "Wheelbarrow", "Troll", "LaserTable")]
    [InlineData(1, "RedHouse", "Grill", "KeyFairy", "SweetsMachine/Hatch")]
    [InlineData(2, "Swing", "Perch", "GriffinNest")]
    public void What_has_an_outline_answers_a_tap(int floor, params string[] things)
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor);
        // The query is lazy: the taps happen when the assertion enumerates it, and a failure lists
        // the silent things by name.
        var silent = things.Where(thing =>
        {
            var heard = play.Sounds.Played.Count();
            play.Tap(thing);
            return play.Sounds.Played.Count() == heard;
        });
        Assert.Equal([], silent);
    }

    [Theory]
    [InlineData("Dwarf", "MineCart/Seat")]
    [InlineData("Garnet", "Wheelbarrow/Seat")]
    public void People_ride_in_the_carts_and_are_there_next_time(string who, string where)
    {
        using var play = Playtest.OnIsland(Worlds.DwarfMountain, floor: 0);
        play.Drag(who, onto: play.Find(where).Position.XY + Vec2.Up);
        play.LeaveAndComeBack();
        // Both are looked up again, as the island was left and reloaded.
        Assert.Same(play.Find(where), play.Find(who).Parent);
        Assert.True(play.CanTouch(who));
    }
}
