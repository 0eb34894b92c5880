/*
 * Checks where things end up when they are let go: in front of others, in water, on a ledge or on
 * the right broom. Each test drags something to a spot and then reads its depth, state, height or
 * parent. The drags aim at places where several answers are possible.
 */
namespace Marrowvale.Playthroughs.Islands.WitchHouse;

public class LandingTests
{
    [Fact]
    public void A_newcomer_covers_what_was_there_at_first_and_what_a_save_put_back()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        void Cover(string newcomer, string other)
        {
            play.Drag(newcomer, onto: other);
            // A smaller Z is nearer to the viewer, so the newcomer must have the smaller one.
            Assert.True(play.Find(newcomer).Position.Z < play.Find(other).Position.Z);
        }
        Cover("RotorBroom", "CandyBroom");
        play.LeaveAndComeBack();
        // The rotor broom was in front before the save, so the next one has to go in front of a
        // restored depth.
        Cover("MotorBroom", "RotorBroom");
    }

    [Fact]
    public void What_is_let_go_right_below_the_falls_is_in_the_water()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("ForestFrog", onto: new Vec2(12.7f, -2.4f));
        Assert.Equal(PlacementStates.IdlePool, play.Find("ForestFrog").State);
    }

    [Fact]
    public void Who_is_let_go_over_the_mantelpiece_stands_on_it_though_the_ship_lies_far_below()
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 1);
        play.Drag("OldWizard", onto: new Vec2(7.7f, 14));
        // Let go at height 14, the wizard must come to stand with his feet between 12 and 13
        // instead of falling on.
        Assert.InRange(play.Find("OldWizard").Foot.Y, 12, 13);
    }

    [Theory]
    [InlineData("RocketBroom")]
    [InlineData("MotorBroom")]
    public void A_rider_gets_the_broom_under_the_finger_and_not_the_one_below(string broom)
    {
        using var play = Playtest.OnIsland(Worlds.WitchHouse, floor: 0);
        play.Drag("Prince", onto: broom);
        Assert.True(play.Find("Prince").IsInside(broom));
    }
}
