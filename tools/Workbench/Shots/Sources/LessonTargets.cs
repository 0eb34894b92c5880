/*
 * Pairs the sample lessons with their ways of asking and two languages, and plays each combination
 * up to a question that is ready to answer.
 */
using Brindle.Core.MathTemplate;
using Marrowvale.Services.Questions;
using Marrowvale.Workbench.Shots;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"screen:lesson-SUBTOPIC-WAY": every way in which every subtopic is asked.</summary>
internal sealed class LessonTargets : ITargetSource
{
    /// <summary>
    /// Ways count from 0 inside and from 1 in the name, so way 0 is "-1"; the way is also the seed
    /// of its sample.
    /// </summary>
    public IEnumerable<Target> List() =>
        from lesson in QuestionSamples.Lessons
        from way in Enumerable.Range(0, lesson.Ways)
        from language in new[] { "en", "es" }
        select Target.Played(
            $"lesson-{lesson.Subtopic}-{way + 1}{(language == "en" ? "" : "-es")}",
            () => LearningPlaytest.SignedIn(lesson.Grade),
            play => Show(play, QuestionSamples.OfSubtopic(lesson.Subtopic, way, seed: way, language))
        );

    private static void Show(LearningPlaytest play, string json)
    {
        var question = RecordJson.Read<QuestionDataJson>(json);
        new AnswerRun(play, new(question.SdkTemplateIndentifier, question.SdkSubTemplateIndentifier), question)
            .Next()
            .Ready();
    }
}
