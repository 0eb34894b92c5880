/*
 * Lists scenes of the learning home, each made of a way to start a play and a script that leads to
 * the moment for the picture. AtHome and Tutorial build the kinds that differ only in their taps,
 * while the player, tracing and naming scenes start from HomePlay.
 */
namespace Marrowvale.Workbench.Shots;

/// <summary>The learning home screen, its tutorial, its lists and the video player.</summary>
internal sealed class HomeTargets : ITargetSource
{
    public IEnumerable<Target> List() =>
        [
            AtHome("home"),
            AtHome("home-games", "Games"),
            AtHome("home-videos", "Videos"),
            Target.Played("home-video-player", HomePlay.WithRealMedia, play => play.WatchFirstVideo(2)),
            Target.Played("home-tracing", () => HomePlay.WithRealMedia("preschool"), play => play.OpenTracingPage()),
            Target.Played("home-naming", () => HomePlay.JustOnboarded(), play => play.Run(1)),
            .. Enumerable.Range(0, 6).Select(Tutorial),
        ];

    /// <summary>
    /// The taps happen in the order given, one second into the play, and two more seconds pass
    /// before the picture. Without taps the play simply runs for three seconds.
    /// </summary>
    private static Target AtHome(string name, params string[] taps) =>
        Target.Played(
            name,
            () => LearningPlaytest.SignedIn(),
            play =>
            {
                play.Run(1);
                Array.ForEach(taps, play.TapUi);
                play.Run(2);
            }
        );

    /// <summary>
    /// The stored TutIndex is deleted through the before hook, so progress kept from elsewhere does
    /// not decide the step. Next is then tapped step times: none for 0, five for 5.
    /// </summary>
    private static Target Tutorial(int step) =>
        Target.Played(
            $"home-tutorial-{step}",
            () => LearningPlaytest.SignedIn(before: _ => BrindlePlayerPrefs.DeleteKey(BrindlePlayerPrefs.TutIndex)),
            play =>
            {
                play.Run(1);
                for (var i = 0; i < step; i++)
                {
                    play.TapUi("Tutorial/Next");
                }

                play.Run(0.6f);
            }
        );
}
