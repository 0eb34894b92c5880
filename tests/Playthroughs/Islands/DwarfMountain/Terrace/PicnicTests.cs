/*
 * Plays with the grill, the picnic box, the quiver, the target, the gold pit and the bubble
 * machine on the mountain's terrace. Each test opens its own game with Start, moves things with
 * finger gestures, lets game time pass with Run, and then asks nodes, emitters and sounds for the
 * outcome. The gestures build on one another, so their order matters. Leaving or interrupting in
 * the middle checks what outlasts a reload or a change of floor.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace.TerracePlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace;

public class PicnicTests
{
    [Fact]
    public void The_grill_smokes_until_the_last_thing_is_off()
    {
        using var play = Start();
        play.Drag(play.PutBefore("Herring", "Grill", -1), onto: "Grill/Spot1");
        play.Drag("PicnicBox/Watermelon", onto: "Grill/Spot2");
        play.LeaveAndComeBack();
        // The watermelon comes off but the herring stays, so smoke and sound must both go on, even
        // after the reload.
        play.Drag("Grill/Watermelon", onto: play.Before("Grill", -2));
        play.Run(1);
        Assert.True(play.Emits("Grill/Smoke") && play.Sounds.IsAudible(CastleSounds.Floor2.BakingLoop));

        // Empties the grill without a gesture. Both signs must then end within two seconds, as
        // either one alone fails the assertion.
        play.Find("Grill").Get<SnapperHolder>()!.ReleaseForced();
        play.Run(2);
        Assert.False(play.Emits("Grill/Smoke") || play.Sounds.IsAudible(CastleSounds.Floor2.BakingLoop));
    }

    [Fact]
    public void Only_an_empty_plate_is_packed_and_a_packed_plate_takes_nothing()
    {
        using var play = Start();
        var cup = play.Find("Cup");
        play.Drag(cup, onto: "Platter/Stand");
        Assert.True(cup.IsInside("Platter"));
        // The box is asked directly, while the cup still stands on the platter. The cup has to
        // come off before the platter can be packed below.
        Assert.False(
            play.Find("PicnicBox").Get<SnapperHolder>()!.CanSnapOnlyObjectTest(play.Find("Platter").Get<Snapper>()!)
        );

        play.Drag(cup, onto: play.Before("BubbleMachine"));
        play.Drag("Platter", onto: "PicnicBox/Spot1");
        play.Drag(cup, onto: "Platter/Stand");
        Assert.True(play.Find("Platter").IsInside("PicnicBox"));
        Assert.False(cup.IsInside("Platter"));
    }

    [Fact]
    public void Quiver_target_and_gold_sand_answer_a_finger()
    {
        using var play = Start();
        play.Find("Quiver").Get<ArrowInstanceCreator>()!.m_AvailableArrows = [ArrowElementType.Ice];
        play.Drag("Quiver", onto: play.Before("Quiver", -0.5f));
        play.LeaveAndComeBack();
        Assert.True(play.Find("HuntersSpear/Tip4").IsActive);

        var face = play.Find("Target/Face").Get<SpriteView>()!;
        // Read before the first tap, as this sprite is what the face must return to.
        var calm = face.Sprite;
        play.Tap("Target");
        play.Run(0.2f);
        play.Tap("GoldPit");
        play.Run(0.1f);
        Assert.NotEqual(calm, face.Sprite);
        Assert.Contains(play.Sounds.Played, sound => sound.StartsWith("M_F3_Trampoline", StringComparison.Ordinal));
        Assert.Contains(play.Sounds.Played, sound => sound.StartsWith("M_F2_CoinSplash", StringComparison.Ordinal));
        // Going up a floor and back must end the target's reaction, not just pause it.
        play.Interrupt("floor");
        Assert.Equal(calm, face.Sprite);
    }

    [Fact]
    public void A_cloud_stays_while_it_is_held_and_flies_off_when_left_alone()
    {
        using var play = Start();
        play.Tap("BubbleMachine");
        play.Run(1.1f);
        play.Run(1.9f);
        play.Carry("RainPuff", to: play.Before("Quiver", 0, 6));
        play.Run(8);
        Assert.True(play.Sounds.IsAudible(MountainSounds.Floor3.CloudRain));

        play.Lift();
        // Eight held seconds and nine free ones pass with the cloud still there; only the open
        // wait below must see it go.
        play.Run(9);
        Assert.True(play.CanTouch("RainPuff"));
        play.RunUntil(() => play.Count("RainPuff") == 0);
    }

    [Theory]
    [InlineData("floor", 1)]
    [InlineData("save", 0)]
    [InlineData("leave", 0)]
    public void A_half_blown_cloud_is_let_go_but_never_saved(string how, int left)
    {
        using var play = Start();
        play.Tap("BubbleMachine");
        // Stops as soon as the cloud exists, so the interruption comes before it is fully grown.
        play.RunUntil(() => play.Count("RainPuff") == 1);
        play.Interrupt(how);
        play.Run(1.5f);
        // Counts only grown clouds: a change of floor leaves one, while saving or leaving leaves
        // none.
        Assert.Equal(left, play.FindAll("RainPuff").Count(cloud => play.CanTouch(cloud) && cloud.WorldScale.X > 0.99f));

        play.Tap("BubbleMachine");
        play.Run(2);
        Assert.True(play.CanTouch("RainbowPuff"));
        Assert.Equal(left, play.Count("RainPuff"));
    }
}
