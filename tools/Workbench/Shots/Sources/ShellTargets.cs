/*
 * Pictures what the learning shell shows outside the lessons: start-up, error and notice messages,
 * and the mascots' moves. Start-up targets begin with a cold start, messages with a learner
 * already signed in, and the mascots need only a plain world with a built page. All of them end
 * with a short run that picks the moment to be seen.
 */
using Marrowvale.Content.Learning;
using Marrowvale.Content.Widgets;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>The splash, the wait overlay, the shell's messages and the mascots.</summary>
internal sealed class ShellTargets : ITargetSource
{
    /// <summary>
    /// Splash and wait are the same cold start seen at 1.7 and at 3.4. Faults and replies for
    /// "retry" and "update" are handed to Cold and not set afterwards, so that start-up already
    /// meets them when it asks the server.
    /// </summary>
    public IEnumerable<Target> List() =>
        [
            Target.Played("splash", () => LearningPlaytest.Cold(), play => play.Run(1.7f)),
            Target.Played("wait", () => LearningPlaytest.Cold(), play => play.Run(3.4f)),
            Target.Played(
                "retry",
                () => LearningPlaytest.Cold(play => play.Break("/server/status", Fault.Garbage)),
                play => play.Run(1)
            ),
            Target.Played(
                "update",
                () => LearningPlaytest.Cold(play => play.Web.Answer("/game/version", """{"showWarning":true}""")),
                play => play.Run(3.5f)
            ),
            Message(
                "entry-error",
                _ => LearningPlaytest.Shell.ShowErrorPopUp(BrindleDynamicJsonKeys.Onboarding_Purchase_KEY_EMAIL_FORMAT)
            ),
            Message("same-name", _ => LearningPlaytest.Shell.SameNameMessegeScreen.SetActive(true)),
            Message("notice", _ => BrindleDownloadHandler.ReportNoInternet()),
            Message(
                "error-details",
                play =>
                {
                    // Despite its name the call has to return, as the steps after it open the
                    // details: the message gets 0.5 to appear before its button is tapped.
                    BrindleError.ThrowBrindleError("A text is missing.", "jackpot", new());
                    play.Run(0.5f);
                    play.TapUi("MoreInfoButton");
                }
            ),
            .. Enum.GetValues<Mascot>().Select(Poses),
        ];

    /// <summary>
    /// Signs in first, since the messages are shown by a shell that is already up, and then gives
    /// the message 0.8 to open.
    /// </summary>
    private static Target Message(string name, Action<LearningPlaytest> show) =>
        Target.Played(
            name,
            () => LearningPlaytest.SignedIn(),
            play =>
            {
                show(play);
                play.Run(0.8f);
            }
        );

    // Every move of one bird; "--at" shows other moments.
    private static Target Poses(Mascot mascot) =>
        Target.Screen(
            $"mascot-{mascot}",
            world =>
            {
                world.ShowUi(() =>
                {
                    var root = Ui.Screen("Poses");
                    root.AddShade().Tinted(Palette.Cream);
                    var grid = root.AddGrid("Grid", 8, new(250, 280), spacing: 6);
                    // Several keys may lead to one move, so Distinct keeps a move from filling
                    // more than one cell.
                    foreach (var move in MascotStates.All.Values.Distinct())
                    {
                        var cell = grid.AddBox(move.Name);
                        // Naming the move as the one to play forever keeps the bird in it,
                        // whatever moment is pictured.
                        cell.AddMascot("Bird", mascot, 210, forever: move.Name);
                        cell.AddLabel("Name", move.Name, 250, 30, 18).At(0, -120).Set(label => label.BestFit = false);
                    }

                    return root;
                });
                world.Run(0.5f);
            }
        );
}
