namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

/// <summary>The painted rocks hide nobody, so whoever is let go on one has to stand on the ground before its foot.</summary>
public sealed class GroundTests
{
    [Theory]
    [InlineData("Redhead", 28, 0, -3.05f)]
    [InlineData("Deckhand", 93.8f, -1, -3.05f)]
    [InlineData("Deckhand", 111, 0, -2.9f)]
    public void People_let_go_on_a_rock_or_a_dragon_stand_before_its_foot(string person, float x, float y, float foot)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 0);
        play.Drag(person, onto: new Vec2(x, y));
        Assert.InRange(play.Find(person).Foot.Y, -5, foot + 0.05f);
    }

    [Fact]
    public void The_ships_bell_hangs_behind_whoever_is_let_go_under_it()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 0);
        play.Drag("Redhead", onto: "ShipsBell");
        Assert.True(play.Find("Redhead").Position.Z < play.Find("ShipsBell").Position.Z);
    }
}
