/*
 * Pictures the stages round a run of questions: intro, question, quitting, outro, shop and
 * failure. Screen signs in, has plain answers served, opens the samples scene and then lets an
 * action reach the wanted stage, in English and in Spanish. Some actions start the run through
 * Driver, others tap a button of the samples scene.
 */
using Brindle.IntroOutro;
using Marrowvale.Content.Learning;
using Marrowvale.Learning.Questions;
using static Marrowvale.Playing.QuestionRuns;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"screen:run-...": the screens round the answer panels.</summary>
internal sealed class QuestionRunTargets : ITargetSource
{
    public IEnumerable<Target> List() =>
        [
            .. Screen("intro", _ => Driver.CompulsaryQuestion("compulsory", 2), seconds: 3.5f),
            .. Screen("intro-long", _ => Driver.CustomShop("shop", 15, 1), seconds: 4),
            .. Screen("question", play => Ask(play, "Revive questions"), seconds: 1),
            .. Screen("quit-heart", play => AskToQuit(play, "Revive questions"), seconds: 1),
            .. Screen("quit-coin", play => AskToQuit(play, "Shop questions"), seconds: 1),
            .. Screen("outro", Win, seconds: 2.8f),
            .. Screen("shop", play => Open(play, "Open shop"), seconds: 3),
            .. Screen("shop-panel", play => Open(play, "Shop panel"), seconds: 0.1f),
            .. Screen("no-questions", FailToFetch, seconds: 8),
            .. Screen("samples", _ => { }, seconds: 0.1f),
            .. Screen("stars", _ => Stage.Build(() => QuestionSamplesScene.StarBanners<IntroScreenLandscape>(4)), 6.5f),
        ];

    /// <summary>
    /// Answers are served before the samples open, so that no question is asked without them. The
    /// seconds choose the moment of an animation: 0.1 catches the shop panel as it starts, 2.8 the
    /// outro well on its way.
    /// </summary>
    private static IEnumerable<Target> Screen(string name, Action<LearningPlaytest> reach, float seconds) =>
        Target.InBothLanguages(
            "run-" + name,
            language => LearningPlaytest.SignedIn(before: language),
            play =>
            {
                play.ServePlainAnswers();
                play.OpenSamples();
                reach(play);
                play.Run(seconds);
            }
        );

    private static void Ask(LearningPlaytest play, string button)
    {
        play.TapUi(button);
        play.AwaitQuestion();
    }

    /// <summary>
    /// One question is answered correctly first, and the next one awaited, so quitting is asked for
    /// in the middle of a run with something already won.
    /// </summary>
    private static void AskToQuit(LearningPlaytest play, string button)
    {
        play.TapUi(button);
        play.Answer("Right");
        play.AwaitQuestion();
        play.TapUi("Quit");
    }

    /// <summary>
    /// Skips the intro and needs one right answer to reach the outro.
    /// </summary>
    private static void Win(LearningPlaytest play)
    {
        Driver.StartQuestionWithoutIntroScreen("compulsory", 1);
        play.Answer("Right");
    }

    /// <summary>
    /// The progress is saved before the tap, because the shop has to find these amounts when it
    /// opens.
    /// </summary>
    private static void Open(LearningPlaytest play, string button)
    {
        BrindlePlayerPrefs.SavePrefs(RewardProgress.KeyOf(RewardProgress.GoldSmall), 2);
        BrindlePlayerPrefs.SavePrefs(RewardProgress.KeyOf(RewardProgress.GoldLarge), 21);
        play.TapUi(button);
    }

    private static void FailToFetch(LearningPlaytest play)
    {
        // The fault must be set before the button asks for questions. The caller then runs for 8,
        // which leaves time for the failure to reach the screen.
        play.Break("/v2/question", Fault.ServerError);
        play.TapUi("Revive questions");
    }
}
