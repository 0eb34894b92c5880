/*
 * Checks that a swipe begun on a large prop moves the view only where the prop leaves the finger
 * free.
 */
namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class SwipeTests
{
    [Theory]
    [InlineData(Worlds.Oakhollow, "Well", true)]
    [InlineData(Worlds.Oakhollow, "BakeryOven", true)]
    [InlineData(Worlds.DwarfMountain, "DyeWorks", true)]
    [InlineData(Worlds.DwarfMountain, "BoringMachine", false)]
    [InlineData(Worlds.WitchHouse, "ClothesRack", false)]
    [InlineData(Worlds.Oakhollow, "Haystack", false)]
    public void A_swipe_scrolls_the_view_from_large_props_that_do_not_follow_the_finger(
        string world,
        string prop,
        bool scrolls
    )
    {
        using var play = Playtest.OnIsland(world);
        play.Press(prop);
        var before = play.ViewCentre.X;
        play.FingerMove(play.FingerPosition(0) + Vec2.Right * (Screen.Width / 5), 0.25f);
        play.Step(2);
        // A swipe to the right pulls the world along, so the view's centre must go left by more
        // than 2 units; a smaller shift counts as no scrolling.
        Assert.Equal(scrolls, play.ViewCentre.X < before - 2);
    }
}
