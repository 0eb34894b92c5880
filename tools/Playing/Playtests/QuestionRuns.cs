using Brindle.MathsTemplate;
using Marrowvale.Content.Learning;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;
using Marrowvale.Services.Questions;

namespace Marrowvale.Playing;

/// <summary>Starts and steps through question runs in a <see cref="LearningPlaytest"/>.</summary>
internal static class QuestionRuns
{
    /// <summary>What the services send while <see cref="PlainAnswers"/> stands in: questions with one right option.</summary>
    public const string PlainIdentifier = "2-4RowTemplate";

    public static MathsTemplateMasterClass Driver => MathsTemplateMasterClass.Driver;

    public static BrindleRewardSystem Gate => BrindleRewardSystem.INSTANCE;

    extension(LearningPlaytest play)
    {
        /// <summary>From now on every question is of this kind.</summary>
        public void Serve(Panel panel)
        {
            play.Services.ServeOnly(panel);
            Driver.questiondata.Clear();
        }

        public void ServePlainAnswers()
        {
            play.Serve(new(PlainIdentifier));
            Catalog.AddTemplate(TemplatePaths.Landscape + PlainIdentifier, PlainAnswers.Build);
            Catalog.AddTemplate(TemplatePaths.Portrait + PlainIdentifier, PlainAnswers.Build);
        }

        /// <summary>Hands the screen to the game, in which the developer's sample scene is all there is.</summary>
        public void OpenSamples()
        {
            Stage.Load(QuestionSamplesScene.Name, additive: true);
            BrindleHomeGameScreen.Instance.SubtopicIDsCallback();
            play.Step(3);
        }

        /// <summary>Runs until the next question takes answers.</summary>
        public void AwaitQuestion()
        {
            play.RunUntil(() => Driver.record, 15);
            play.Step();
        }

        /// <summary>Waits for the next question and taps those buttons of <see cref="PlainAnswers"/>.</summary>
        public void Answer(params string[] buttons)
        {
            play.AwaitQuestion();
            foreach (var button in buttons)
            {
                play.TapUi("Buttons/" + button);
            }
        }

        public void AwaitEndOfRun() => play.RunUntil(() => !Driver.AreQuestionsShowing(), 10);
    }
}
