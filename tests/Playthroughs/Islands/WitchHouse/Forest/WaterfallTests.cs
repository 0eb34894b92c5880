/*
 * Plays at the waterfall, whose two eyes switch what falls and which puts an effect on whoever
 * stands beneath. One test follows three bathers through water, cream and mud, with a change of
 * floor and a return to the island in between. The other presses the eyes with two fingers and
 * compares the clips they play.
 */
using static Marrowvale.Playthroughs.Islands.WitchHouse.Forest.Rambler;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Forest;

public class WaterfallTests
{
    /// <summary>
    /// The prince and the elf are dragged under the fall, while the girl is expected to be there
    /// from the start.
    /// </summary>
    private static readonly string[] Bathers = ["Girl", "Prince", "Elf"];

    [Fact]
    public void The_eyes_change_the_fall_for_all_three_bathers_and_it_is_remembered()
    {
        using var play = Arrive();
        void AssertAll(bool covered, bool wet) =>
            Assert.All(
                Bathers.Select(play.Find),
                bather =>
                {
                    var water = bather.Get<WetEffect>()!;
                    // Being wet is compared with both the momentary and the lasting flag, so the
                    // two have to agree.
                    Assert.Equal(
                        (covered, wet, wet),
                        (bather.Get<BubblesEffect>()!.HasBodyEffect(), water.IsOn(), water.IsContinuesOn())
                    );
                }
            );
        play.Drag("Prince", onto: play.By("LeftPlace", 0, 1.4f));
        play.Drag("Elf", onto: play.By("RightPlace", 0, 1.4f));
        AssertAll(covered: false, wet: true);

        play.Tap("Waterfall/RightEye");
        play.Run(1);
        Assert.Equal((true, false), (play.Shows("CreamFall"), play.Shows("Falls/WaterFall")));
        AssertAll(covered: true, wet: false);

        // The left eye undoes the step of the right one: cream goes back to water, and a further
        // tap on the left leads to mud.
        play.Tap("Waterfall/LeftEye");
        play.StepAway();
        play.Run(2);
        AssertAll(covered: false, wet: true);

        play.Tap("Waterfall/LeftEye");
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.True(play.Shows("MudFall"));
        AssertAll(covered: true, wet: false);
        var splash = play.Find("LeftPlace/Splash");
        Assert.True(splash.Get<ParticleEmitter>()!.Emitting);
        // The splash has to sit at the top of the prince's body, within 0.1, and it stops when he
        // is taken away.
        Assert.Equal(play.Find("Prince/TopTransform").Position.Y, splash.Position.Y, 0.1);
        play.Drag("Prince", onto: play.By("LeftPlace", 0, -0.9f) + Vec2.Left * 4);
        Assert.False(splash.Get<ParticleEmitter>()!.Emitting);
    }

    [Fact]
    public void An_eye_looks_at_its_neighbour_for_as_long_as_that_is_pressed()
    {
        using var play = Arrive();
        // Clip names start with the eye's own name, so LeftEye and _Pressed make LeftEye_Pressed.
        bool Plays(string eye, string clip) => play.Find($"Waterfall/{eye}").Get<ClipPlayer>()!.IsPlaying(eye + clip);

        play.Press("Waterfall/LeftEye");
        Assert.True(Plays("LeftEye", "_Pressed") && Plays("RightEye", "_Look"));
        play.Press("Waterfall/RightEye", finger: 1);
        // Lifts the first finger while the second stays on the right eye, so the eyes must swap
        // roles without both having been free in between.
        play.Lift();
        play.Run(0.5f);
        Assert.True(Plays("LeftEye", "_Look") && Plays("RightEye", "_Pressed"));
        play.Lift(finger: 1);
        Assert.True(Plays("LeftEye", "_Idle") && Plays("RightEye", "_Idle"));
    }
}
