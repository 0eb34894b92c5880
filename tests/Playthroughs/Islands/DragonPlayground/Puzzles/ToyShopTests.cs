/*
 * Plays the toy shop on floor 1 of the island: the paid toy wheel, the lamp, the television, the
 * jack-in-the-box, the callers that bring dragons, and the fuel sign. Each test starts its own
 * play through PuzzlePlay.Start, drives it by touch, and then reads the state of the props.
 * Several interrupt an action by changing floors or leaving the island, since what was under way
 * must then be either kept or ended. Local functions look the props up by name at each call, so
 * they read the present node after such a return.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Puzzles;

public class ToyShopTests
{
    [Fact]
    public void Each_toy_costs_one_diamond()
    {
        using var play = PuzzlePlay.Start(floor: 1);
        var slot = play.Find("PayBox").Position.XY;
        Assert.False(play.CanTouch("PlushDragon"));
        play.Tap("ToyWheel/Glass");
        play.Run(0.8f);
        // A toy train in the slot is no payment, so the shop must stay shut.
        play.Drag("ToyTrain", onto: slot);
        Assert.False(Shop().IsOpen());

        var coin = Gem();
        play.Carry(coin, slot);
        play.Lift();
        // The player leaves right after letting go, with no time run in between, so the payment
        // has to count without a wait.
        play.LeaveFloorAndReturn();
        play.LeaveAndComeBack();
        Assert.True(Shop().IsOpen());
        Assert.Empty(play.FindAll(coin.Name));
        Assert.False(play.CanTouch("Pony"));
        play.Tap(play.Find("ToyWheel").Position.XY + Vec2.Up * 4.4f);
        Assert.Contains(PickSounds.Metal, play.Sounds.Played);

        var spare = Gem();
        play.Drag(spare, onto: slot);
        // An open shop takes no second payment: the spare gem stays active, whereas the first one
        // is gone from the scene by now.
        Assert.True(spare.IsActive);

        var shelf = play.Find("PlushDragon").Position.XY;
        // A pull of 0.3 is enough to take the toy out of the wheel. That uses up the payment and
        // shuts the shop, yet the toy itself must stay touchable.
        play.Drag("PlushDragon", onto: shelf + Vec2.Up * 0.3f);
        Assert.False(Shop().IsOpen() || play.CanTouch("Robot") || play.Find("PlushDragon").IsInside("ToyWheel"));
        Assert.True(play.CanTouch("PlushDragon"));

        DShopManager Shop() => play.Find("ToyWheel").Get<DShopManager>()!;
        Node Gem()
        {
            // A gem counts once it is active inside the flower; another 0.8 s pass before it is
            // used, and it is then looked up afresh.
            play.RunUntil(() => Grown() != null, 4);
            play.Run(0.8f);
            return Grown()!;
        }

        Node? Grown() => play.FindAll("CutDiamond").Find(gem => gem.IsActive && gem.IsInside("GemFlower"));
    }

    [Fact]
    public void The_wheel_stops_on_whole_steps_wraps_and_is_saved()
    {
        using var play = PuzzlePlay.Start(floor: 1);
        (string Button, float Stop)[] turns =
        [
            ("RightButton", 1 / 6f + 0.001f),
            ("LeftButton", 0),
            ("LeftButton", 5 / 6f - 0.001f),
        ];
        // The rows build on each other: a short press right stops at 0.1677, one left goes back to
        // 0, and the next left wraps round to 0.8323 instead of going below zero. Four decimals
        // are compared, so the offset of 0.001 matters.
        foreach (var (button, stop) in turns)
        {
            play.Hold(button, 0.2f);
            play.Run(1.2f);
            Assert.Equal(stop, Turn(), 4);
        }

        play.Hold("RightButton", 0.3f);
        play.Hold("LeftButton", 1.4f);
        play.LeaveFloorAndReturn();
        play.Run(1.2f);
        // 0.499 is 3/6 less 0.001, the same offset that the left turn had at 5/6. The wheel must
        // rest there even though the floor was left as soon as the button was let go.
        Assert.Equal(0.499f, Turn(), 4);

        play.LeaveAndComeBack();
        Assert.Equal(0.499f, Turn(), 4);
        play.Drag(play.Put(Diamonds.CutDiamond, at: "FirstGem"), onto: play.Find("PayBox").Position.XY);
        // The stop decides which toy can be reached: here it is the pony, while the unturned wheel
        // of the first test offers the plush dragon.
        Assert.Equal((true, false), (play.CanTouch("Pony"), play.CanTouch("PlushDragon")));

        float Turn() => play.Find("ToyWheel").Get<OptiMomentFactorAnimation>()!.GetF();
    }

    [Fact]
    public void Lights_cycle_and_the_television_switches_itself_off()
    {
        using var play = PuzzlePlay.Start(floor: 1);
        // The null is the step with no light on. Lit uses SingleOrDefault, which throws on two
        // matches, so each step also proves that no two lights are on together.
        foreach (var expected in (string?[])["Light1", "Light2", "Light3", null, "Light1"])
        {
            play.Tap("StarLamp");
            Assert.Equal(expected, Lit());
        }

        play.Tap("JackInTheBox");
        play.Tap("Television");
        play.Run(2.5f);
        play.Tap("Television");
        Assert.True(Set().IsOn() && Set().m_MagicTips.m_Camera.Enabled);
        // The second tap left the set on, so only the passing of time can switch it off here.
        play.RunUntil(() => !Set().IsOn(), 5);
        foreach (var interrupt in (Action[])[play.LeaveFloorAndReturn, play.LeaveAndComeBack])
        {
            play.Run(0.5f);
            play.Hold("Television", 0.3f);
            Assert.True(Set().IsOn());
            // Either way of leaving must end the broadcast instead of resuming it: the camera is
            // off and the picture has shrunk to no width.
            interrupt();
            play.Run(0.2f);
            Assert.False(Set().IsOn() || Set().m_MagicTips.m_Camera.Enabled);
            Assert.Equal(0, play.Find("Television/Picture").LocalScale.X);
        }

        Assert.Equal("Light1", Lit());

        ShopTV Set() => play.Find("Television").Get<ShopTV>()!;
        string? Lit() =>
            play.Find("StarLamp").Get<DShopLights>()!.m_Lights.SingleOrDefault(light => light.IsActive)?.Name;
    }

    [Fact]
    public void The_jack_toots_on_its_way_out_and_thuds_on_its_way_in()
    {
        using var play = PuzzlePlay.Start(floor: 1);
        foreach (var (touched, heard) in ((string, (int, int))[])[("Box", (1, 0)), ("Jack", (1, 1))])
        {
            play.Tap(play.Find($"JackInTheBox/{touched}").Middle);
            play.Run(0.8f);
            // Played keeps adding up, so the second pair means one more thud and no second horn.
            Assert.Equal(
                heard,
                (
                    play.Sounds.Played.Count(name => name == RovidavSounds.FunnyHorn),
                    play.Sounds.Played.Count(name => name == CastleSounds.ChestClose)
                )
            );
        }
    }

    [Theory]
    [InlineData("ShopBell")]
    [InlineData("MusicHand")]
    [InlineData("FuelSign/Horn")]
    public void Dragons_answer_the_call_and_remember_it(string caller)
    {
        using var play = PuzzlePlay.Start(floor: 1);
        play.Hold(caller, 0.4f);
        // One dragon in the air is enough to go on; the others must be flying when the player
        // returns, so the call itself has to survive.
        play.RunUntil(() => Flying() > 0, 1.2f);
        play.LeaveFloorAndReturn();
        play.LeaveAndComeBack();
        Assert.Equal(3, Flying());

        int Flying() => play.FindAll("ColorDragon").Count(dragon => dragon.State == ColorDragonBehaviourModel.AutoFly);
    }

    [Fact]
    public void A_pointer_of_the_fuel_sign_shows_its_platform_and_no_second_hint_meanwhile()
    {
        using var play = PuzzlePlay.Start(floor: 1);
        play.Tap("Pointer2");
        play.Tap("Pointer1");
        play.Run(0.4f);
        // The second tap falls while the first hint is up and must add none.
        var hand = Assert.Single(HintsManager.Instance.Node.Children);
        Assert.InRange(Vec2.Distance(hand.Position.XY, play.Find("FrostPump/Lesson").Position.XY), 0, 0.1f);
    }
}
