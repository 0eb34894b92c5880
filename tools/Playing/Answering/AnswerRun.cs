using System.Text.Json;
using System.Text.RegularExpressions;
using Brindle.Core.MathTemplate;
using Marrowvale.Services.Questions;

namespace Marrowvale.Playing;

/// <summary>A long run of questions of one template and layout, on the real screen and against the real services.</summary>
internal sealed partial class AnswerRun
{
    private const int Length = 1000;
    private const int SamplesOfEachKind = 12;

    private static readonly List<IAnswerer> Answerers = Implementations.Of<IAnswerer>();

    private readonly LearningPlaytest _play;
    private AskedQuestion? _asked;

    /// <param name="play">A family that is signed in.</param>
    /// <param name="panel">What the services are to send.</param>
    /// <param name="first">Questions that come before theirs.</param>
    public AnswerRun(LearningPlaytest play, Panel panel, params IEnumerable<QuestionDataJson> first)
    {
        _play = play;
        play.Serve(panel);
        QuestionRuns.Driver.questiondata.AddRange(first);
        QuestionRuns.Driver.StartQuestionWithoutIntroScreen("answers", Length);
    }

    /// <summary>For each solution sent so far, whether it was judged right.</summary>
    public bool[] Verdicts =>
        [
            .. _play
                .Web.Calls.Where(call => call.Url.Contains("/v2/solution"))
                .Select(call =>
                    JsonSerializer.Deserialize<JsonElement>(call.Body).GetProperty("answer").GetInt32() == 1
                ),
        ];

    public static IAnswerer AnswererOf(string template) =>
        Answerers.Find(it => it.Templates.Contains(template))
        ?? throw new WorkbenchException($"Nothing knows how to answer {template}.");

    public static QuestionDataJson Sample(Panel panel, int seed = 0, string language = "en") =>
        RecordJson.Read<QuestionDataJson>(QuestionSamples.Json(panel, seed, language));

    /// <summary>Many questions of every grade, from the one with the least to show to the one with the most.</summary>
    public static QuestionDataJson[] SamplesByLength(Panel panel, string language = "en") =>
        [
            .. Enumerable
                .Range(0, QuestionSamples.Kinds(panel) * SamplesOfEachKind)
                .Select(seed => Sample(panel, seed, language))
                .OrderBy(ShownLength),
        ];

    /// <summary>Runs until the next question has been set up.</summary>
    public AskedQuestion Next()
    {
        _play.RunUntil(() => QuestionRuns.Driver.record && QuestionRuns.Driver.currentQuestiondata != _asked?.Data);
        _asked?.IsPast = true;
        return _asked = new(_play);
    }

    private static int ShownLength(QuestionDataJson question) =>
        question
            .QuestionData.Select(line => line.Text1 + line.Text2)
            .Concat(question.OptionData.Select(option => option.Text1 + option.Text2))
            .Concat(question.MatchingData.Select(tile => tile.Text1 + tile.Text2))
            .Sum(text => Picture().Replace(text, "##").Length);

    [GeneratedRegex("<sprite[^>]*>")]
    private static partial Regex Picture();
}
