/*
 * Answers two question routes, one with full panels and one with plain sums. Batch takes the
 * player's subtopic, shuffles its recipes, lets Drafts fill the batch without repeats where it
 * can, and has each recipe turn its draft into the object that is sent. OlderBatch goes by the
 * subtopic named in the call instead and draws straight from a source of sums. Both use the same
 * Dice, so every request moves on the chance that the next one gets.
 */
using Marrowvale.Services.Accounts;
using Marrowvale.Services.Players;
using Marrowvale.Services.Progress;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Questions;

/// <summary>Serves batches of fresh questions from the subtopic that the player has reached.</summary>
internal sealed class QuestionRoutes(PlayerStore players, Records records, Dice dice)
{
    /// <summary>
    /// Also sent as TaskCount, so the number announced and the number drafted stay equal.
    /// </summary>
    private const int BatchSize = 6;

    /// <summary>How often to look for a task that is new, since a few subtopics have hardly more than a batch of them.</summary>
    private const int Patience = 300;

    /// <summary>
    /// When set, each batch draws from every grade's recipes for this panel, while the topic and
    /// grade fields still describe the player's own subtopic. A panel that the curriculum never
    /// uses makes RecipesFor throw.
    /// </summary>
    public Panel? OnlyPanel { get; set; }

    public void AddTo(Router router)
    {
        router.Family($"POST {ProductService}/v2/question", Batch);
        router.Family($"POST {ProductService}/v1/question", (call, _) => OlderBatch(call));
    }

    private object Batch(Call call, Session session)
    {
        var player = players.Get(session, call.Number("player_id"));
        var subtopic = player.Subtopic;
        var author = new Author(
            dice,
            call.Text("language") is { Length: > 0 } code ? Language.Of(code) : call.Language
        );
        // Going round a shuffled list asks one of each kind before any comes again.
        var recipes = dice.Shuffled(OnlyPanel is { } panel ? QuestionSamples.RecipesFor(panel) : subtopic.Recipes);
        // The balloon asks only a batch's first question, which should not look like the one before.
        var last = records.Solutions().FindLast(solution => solution.PlayerId == player.Id)?.QuestionId ?? "";
        // Ask starts each question id with the template's name, so the prefix reveals the last
        // panel. False sorts before true and OrderBy is stable, so matching recipes move to the
        // back and the shuffle otherwise stands. With no earlier solution the empty id matches
        // none.
        recipes = [.. recipes.OrderBy(recipe => last.StartsWith(recipe.Panel.Template, StringComparison.Ordinal))];
        // The drafts are settled here, but the Select is lazy: Ask runs, and draws the question
        // ids, only when the answer is read.
        return new
        {
            Question = Drafts(author, recipes)
                .Select((asked, i) => asked.Recipe.Ask(author, asked.Draft, i + 1, call.Root)),
            Topic = subtopic.Topic.NameIn(author.Language),
            TopicID = subtopic.Topic.ToString(),
            SubTopicID = subtopic.Id,
            SubTopicName = subtopic.NameIn(author.Language),
            SubTopicSequence = subtopic.Sequence,
            FoundationalSubtopic = Curriculum.Of(player.Grade)[0].Id,
            TaskCount = BatchSize,
            Language = author.Language.Code,
            player.Grade,
            player.Subject,
        };
    }

    private static List<(Recipe Recipe, Draft Draft)> Drafts(Author author, Recipe[] recipes)
    {
        var drafts = new List<(Recipe Recipe, Draft Draft)>();
        for (var i = 0; i < BatchSize; i++)
        {
            // With four recipes, questions 5 and 6 take the first two again. An empty list would
            // fail here with a division by zero.
            var recipe = recipes[i % recipes.Length];
            // Take ends the draws long before Dice.Draws would throw, so running out gives null
            // below and not an exception.
            var draws = Dice.Draws(() => recipe.Write(author)).Take(Patience);
            // Compares the task and not the panel, so the same sum on buttons and on a slider
            // counts as a repeat.
            var isNew = (Draft draft) => !drafts.Exists(asked => asked.Draft.Task == draft.Task);
            // After 300 repeats one more draw is accepted whatever it is, which keeps the batch at
            // full size.
            drafts.Add((recipe, draws.FirstOrDefault(isNew) ?? recipe.Write(author)));
        }
        return drafts;
    }

    /// <summary>The older form has no panels, only a line of text and four numbers, so it always gets plain sums.</summary>
    private object OlderBatch(Call call)
    {
        const string TemplateId = "sum";
        var subtopic = Curriculum.Find(call.Text("subtopic_id")) ?? throw Refusal.Because("Error_NoSuchTopic");
        var author = new Author(dice, call.Language);
        // Gives 10 for preschool and grade 0, 70 for grade 3 and 110 for grade 5.
        var highest = 10 + 20 * (subtopic.Grade % Curriculum.PreschoolGrade);
        // Topics without a sum of their own, such as geometry, get additions. The answer is cast
        // to int below, so a source added here needs whole answers.
        var source = subtopic.Topic switch
        {
            Topic.Subtraction => Sums.Subtracting(2, highest),
            Topic.Multiplication => Sums.Multiplying(2..10, [2, 3, 4, 5]),
            Topic.Division => Sums.Dividing(2..10, [2, 3, 4, 5]),
            _ => Sums.Adding(2, highest),
        };
        return new
        {
            templates = new[]
            {
                new
                {
                    vhNum = 0,
                    text = call.Language["Missing"],
                    tag = "",
                    id = TemplateId,
                    audio = "",
                },
            },
            level = subtopic.Sequence + 1,
            questionStyle = "Standalone",
            qList = author
                .Different(BatchSize, source)
                .Select(
                    (sum, index) =>
                        new
                        {
                            subtopicId = subtopic.Id,
                            options = author.Choices(sum, 4).Select(option => option.Text1),
                            topic = subtopic.Topic.ToString(),
                            inputMethod = "buttons",
                            id = index + 1,
                            categoryIdQuestion = Array.Empty<string>(),
                            templateid = TemplateId,
                            answer = new[] { (int)sum.Answer },
                            mathRep = sum.Text,
                            categoryIdVh = Array.Empty<string>(),
                            qtext = sum.Question,
                            varVals = new { },
                        }
                ),
            tutorial = false,
            operation = new { stOrder = (int)subtopic.Topic, name = subtopic.Topic.NameIn(call.Language) },
            subtopic = new { stOrder = subtopic.Sequence, name = subtopic.NameIn(call.Language) },
        };
    }
}
