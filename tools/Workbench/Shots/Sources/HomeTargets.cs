/*
 * Lists scenes of the learning home, each in both languages. Target.InBothLanguages takes a name,
 * a function that starts a play from a language action, and a script that leads to the picture.
 * Each start passes that action on, mostly as its before hook; a start that dropped it would lose
 * the language. AtHome and Tutorial return several targets apiece, which is why List spreads them.
 */
using Marrowvale.Workbench.Visiting;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>The learning home screen, its tutorial, its lists and the video player.</summary>
internal sealed class HomeTargets : ITargetSource
{
    public IEnumerable<Target> List() =>
        [
            .. AtHome("home"),
            .. AtHome("home-games", "Games"),
            .. AtHome("home-videos", "Videos"),
            .. Target.InBothLanguages(
                "home-video-player",
                language => RealMedia.AtHome(before: language),
                play => play.WatchFirstVideo(2)
            ),
            .. Target.InBothLanguages(
                "home-tracing",
                language => RealMedia.AtHome("preschool", language),
                play => play.OpenTracingPage()
            ),
            .. Target.InBothLanguages("home-naming", HomePlay.JustOnboarded, play => play.Run(1)),
            .. Enumerable.Range(0, 6).SelectMany(Tutorial),
        ];

    /// <summary>
    /// The taps are made in order after one second of play, and two seconds more pass before the
    /// picture. With no taps, the home screen itself is shown.
    /// </summary>
    private static IEnumerable<Target> AtHome(string name, params string[] taps) =>
        Target.InBothLanguages(
            name,
            language => LearningPlaytest.SignedIn(before: language),
            play =>
            {
                play.Run(1);
                Array.ForEach(taps, play.TapUi);
                play.Run(2);
            }
        );

    /// <summary>
    /// Adding delegates makes one that calls both in order: first the language is set, then the
    /// stored TutIndex is deleted. Passing only the deletion would leave both targets without their
    /// language.
    /// </summary>
    private static IEnumerable<Target> Tutorial(int step) =>
        Target.InBothLanguages(
            $"home-tutorial-{step}",
            language =>
                LearningPlaytest.SignedIn(
                    before: language + (_ => BrindlePlayerPrefs.DeleteKey(BrindlePlayerPrefs.TutIndex))
                ),
            play =>
            {
                play.Run(1);
                // Step 0 makes no tap and shows the tutorial as it opens; step 5, the last in
                // List, comes after five taps.
                for (var i = 0; i < step; i++)
                {
                    play.TapUi("Tutorial/Next");
                }

                // Lets the last tap take effect before the picture.
                play.Run(0.6f);
            }
        );
}
