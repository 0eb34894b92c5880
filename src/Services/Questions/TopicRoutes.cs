/*
 * Answers the hub's questions about what a grade contains. AddTo binds the routes to handlers,
 * which read the grade from the call and get its subtopics through SubtopicsOf, so an unknown
 * grade is refused in one place. Progression and the legacy route list subtopics in curriculum
 * order, while the name and tree routes go through TopicsOf and group them by topic. Names are
 * looked up in the call's language.
 */
using Marrowvale.Services.Players;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Questions;

/// <summary>Shows a grade's curriculum to the hub: its topics, their subtopics, and the order they come in.</summary>
internal static class TopicRoutes
{
    public static void AddTo(Router router)
    {
        router.Family(
            $"POST {ProductService}/v1/question/progression",
            (call, _) => Progression(call, call.Number("grade"))
        );
        // Differs from its neighbours in being registered with Open and in taking the grade from
        // the query.
        router.Open("GET /apis/apis/v2.0/question/progression", LegacyProgression);
        router.Family($"POST {ProductService}/v1/subject/description", (call, _) => TopicNames(call));
        router.Family($"POST {ProductService}/v2/subject/description", (call, _) => Tree(call));
        router.Family($"POST {ProductService}/v1/subject/subtopic", (call, _) => StartOfTopic(call));
    }

    /// <summary>
    /// The check comes before Curriculum.Of, so a grade outside the curriculum ends in a refusal
    /// with a worded message.
    /// </summary>
    private static Subtopic[] SubtopicsOf(int grade) =>
        Curriculum.Grades.Contains(grade) ? Curriculum.Of(grade) : throw Refusal.Because("Error_NoSuchTopic");

    /// <summary>
    /// Topics come in the order of the Topic enum, so reordering its members reorders the hub.
    /// Within a topic GroupBy keeps the curriculum's order.
    /// </summary>
    private static IEnumerable<IGrouping<Topic, Subtopic>> TopicsOf(Call call) =>
        SubtopicsOf(call.Number("grade")).GroupBy(subtopic => subtopic.Topic).OrderBy(topic => topic.Key);

    /// <summary>
    /// Level counts from 1 and sequence from 0: the third subtopic has level 3 and sequence 2.
    /// </summary>
    private static object Progression(Call call, int grade) =>
        new
        {
            questionprogressionlist = SubtopicsOf(grade)
                .Select(subtopic => new
                {
                    subtopic_id = subtopic.Id,
                    name = subtopic.NameIn(call.Language),
                    level = subtopic.Sequence + 1,
                    grade,
                    subject = Player.Maths,
                    sequence = subtopic.Sequence,
                    language = call.Language.Code,
                }),
        };

    /// <summary>
    /// Returns a bare array, with the sequence as a string and the id under two names.
    /// </summary>
    private static object LegacyProgression(Call call) =>
        SubtopicsOf(call.QueryNumber("grade"))
            .Select(subtopic => new
            {
                id = subtopic.Id,
                subtopic_id = subtopic.Id,
                name = subtopic.NameIn(call.Language),
                sequence = Invariant($"{subtopic.Sequence}"),
            });

    /// <summary>
    /// The keys are the enum's member names, which StartOfTopic compares with "operation". Renaming
    /// a member changes both, and the text key of its name.
    /// </summary>
    private static Dictionary<string, string> TopicNames(Call call) =>
        TopicsOf(call).ToDictionary(topic => topic.Key.ToString(), topic => topic.Key.NameIn(call.Language));

    /// <summary>
    /// The sequence is the place among the topics this grade has, not the enum's value: Addition
    /// and Fractions alone get 0 and 1. A group holds at least one subtopic, so First cannot fail.
    /// </summary>
    private static object Tree(Call call) =>
        new
        {
            data = TopicsOf(call)
                .Select(
                    (topic, index) =>
                        new
                        {
                            topic = topic.Key.NameIn(call.Language),
                            language = call.Language.Code,
                            grade = topic.First().Grade,
                            sequence = index,
                            subject = Player.Maths,
                            subtopic = topic.ToDictionary(
                                subtopic => subtopic.Id,
                                subtopic => subtopic.NameIn(call.Language)
                            ),
                        }
                ),
        };

    /// <summary>The hub sends no topic when it has not fetched their keys; the grade then starts from its beginning.</summary>
    private static object StartOfTopic(Call call)
    {
        var subtopics = SubtopicsOf(call.Number("grade"));
        var key = call.Text("operation");
        // The match is exact, including case. A key that this grade lacks also leads to the first
        // subtopic.
        var first = Array.Find(subtopics, subtopic => subtopic.Topic.ToString() == key) ?? subtopics[0];
        return new { subtopic_id = first.Id, subtopic_name = first.NameIn(call.Language) };
    }
}
