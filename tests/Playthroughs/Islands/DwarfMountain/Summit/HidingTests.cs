/*
 * Plays through the summit's covers, such as bushes, cave and hangar, and checks what can be
 * reached or owned while they are open or shut. The tests tap a cover, wait for its movement and
 * then ask for touch, pose or parent. Covers toggle, so the number and order of taps decide which
 * state a check meets.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Summit.SummitPlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Summit;

public class HidingTests
{
    [Theory]
    [InlineData("BerryBush", "Boy")]
    [InlineData("RoseBush", "Marmot")]
    [InlineData("YetiButton", "Yeti")]
    [InlineData("YetiCave", "Yeti")]
    [InlineData("SummitFlag", "GoldMedal")]
    public void What_is_hidden_is_in_reach_exactly_while_its_cover_is_open(string cover, string hidden)
    {
        using var play = Start();
        play.ScrollTo(cover);
        Assert.False(play.CanTouch(hidden));
        // The empty string makes Interrupt do nothing, which gives the plain case first. Each pass
        // taps twice and so ends shut, as the next one expects.
        foreach (var how in (string[])["", "save", "floor", "leave"])
        {
            foreach (var open in (bool[])[true, false])
            {
                play.Tap(cover);
                play.Run(0.2f);
                // The interruption comes 0.2 s after the tap, while the cover is still moving, and
                // the 1.2 s after it let the movement finish.
                play.Interrupt(how);
                play.Run(1.2f);
                // The name of the interruption stands on both sides only so that a failure shows
                // which one it was.
                Assert.Equal((how, open), (how, play.CanTouch(hidden)));
            }
        }
    }

    [Fact]
    public void Nothing_is_given_through_the_leaves_to_whoever_hides_behind_them()
    {
        using var play = Start();
        play.Drag("ToyBoat", onto: "BerryBush");
        // The boy sits behind this bush, so a boat handed to him would be out of reach like him.
        Assert.True(play.CanTouch("ToyBoat"));
    }

    [Fact]
    public void Anybody_crouches_in_the_bush_but_nobody_gets_the_yetis_seat()
    {
        using var play = Start();
        play.ScrollTo("BerryBush");
        Assert.Equal(Poses.Hide, play.PoseOf("Boy"));
        play.Tap("BerryBush");
        play.Run(0.6f);
        Assert.Equal(CharacterAnimations.Idle, play.PoseOf("Boy"));
        play.Drag("Boy", onto: play.Beside("BerryBush", 3));
        play.Drag(Child, onto: "Hollow/Reach");
        play.Tap("BerryBush");
        play.Run(0.6f);
        Assert.Equal((Poses.Hide, 0.9f), (play.PoseOf(Child), play.Find("Hollow/Spot").LocalScale.Y));

        play.Tap("YetiButton");
        play.Run(1.3f);
        play.Drag("Yeti", onto: play.Beside("YetiCave", 2));
        // Even the yeti himself, once taken out, does not get back into the cave by way of this
        // spot.
        play.Drag("Yeti", onto: "Den/Spot");
        Assert.False(play.Find("Yeti").IsInside("YetiCave"));
    }

    [Fact]
    public void The_hangar_shuts_on_the_rocket_pack_and_opens_again()
    {
        using var play = Start();
        // The hangar starts open, so the first tap shuts it. The pack belongs to the hangar only
        // while the doors are open.
        foreach (var open in (bool[])[false, true])
        {
            play.Tap("Hangar");
            play.Run(0.7f);
            Assert.Equal(open, play.Find("RocketPack").IsInside("Hangar"));
        }
        Assert.True(play.CanTouch("RocketPack"));

        foreach (var how in (string[])["save", "floor", "leave"])
        {
            play.Tap("Hangar");
            play.Run(0.7f);
            play.Interrupt(how);
            // Three more taps leave the doors shut, open and shut; the expected value is read from
            // the doors instead of being listed.
            Assert.Equal(
                play.Find("Hangar").Get<PlaygroundDoors>()!.IsOn(),
                play.Find("RocketPack").IsInside("Hangar")
            );
        }
    }

    [Fact]
    public void Whoever_is_shut_in_with_a_potion_in_the_belly_changes_once_the_cave_opens()
    {
        using var play = Start();
        play.Tap("YetiButton");
        play.Run(1.3f);
        var potion = play.PutBeside("LionPotion", "YetiCave", 2);
        var home = play.Find("Yeti").Position.X;
        play.Carry(potion, to: play.Find("Yeti").GetBelow<MouthEater>()!.Node.Position.XY + new Vec2(0.5f, -0.1f));
        play.RunUntil(() => potion.Get<LiquidContainer>()!.m_LiquidValue == 0);
        // The first finger still holds the potion at the mouth, so the button needs a second one.
        play.Tap("YetiButton", finger: 1);
        play.Run(4);
        // Even 4 s behind the shut door must not bring out the lion; the change waits for the next
        // tap.
        Assert.Equal(0, play.Count("Magic_Lion"));

        play.Tap("YetiButton", finger: 1);
        play.RunUntil(() => play.Count("Magic_Lion") == 1);
        play.Run(1);
        Assert.Equal(home, play.Find("Magic_Lion").Position.X, 1f);
    }
}
