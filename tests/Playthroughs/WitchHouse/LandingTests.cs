/*
 * Drops things onto people, into the waterfall and into the pot of the witch's house, and checks
 * that they end up where a player can see and reach them. The scenes include leaving and coming
 * back, so the places must also hold after loading.
 */
namespace Marrowvale.Playthroughs.WitchHouse;

public class LandingTests
{
    [Theory]
    [InlineData(0, "Witch", "Elf", "Prince")]
    [InlineData(1, "Apprentice", "Redhead", "BatBaby")]
    public void What_falls_on_somebody_lands_in_front_of_them(int floor, params string[] people)
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor);
        play.LeaveAndComeBack();
        Assert.All(
            people,
            person =>
            {
                // The soap is put almost at the person's middle, so the two overlap and only a
                // smaller Z keeps it in front and within reach.
                var toy = play.Put(Toiletries.Soap, at: play.Find(person).Middle + new Vec2(0.1f, 0));
                Assert.True(toy.Position.Z < play.Find(person).Position.Z);
                Assert.True(play.CanTouch(toy));
            }
        );
    }

    [Fact]
    public void What_is_let_go_in_the_waterfall_floats_in_its_pond_and_the_pot_takes_toys_but_no_pets()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("Soap", onto: play.Find("Waterfall").Position.XY + new Vec2(1, 1.5f));
        // The cat and the toadstool are let go at the same point, so only their kind can decide
        // which one the pot keeps.
        var brew = play.Find("BrewPot/Brew").Position.XY + new Vec2(0, 0.3f);
        play.Drag("WitchsCat", onto: brew);
        play.Drag("Toadstool", onto: brew);
        play.LeaveAndComeBack();
        Assert.Equal(PlacementStates.IdlePool, play.Find("Soap").State);
        Assert.True(play.CanTouch("Soap") && play.CanTouch("Toadstool"));
        Assert.Equal(
            (true, false),
            (play.Find("Toadstool").IsInside("BrewPot"), play.Find("WitchsCat").IsInside("BrewPot"))
        );
    }
}
