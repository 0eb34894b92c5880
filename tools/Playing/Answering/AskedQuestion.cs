using Brindle.Core.MathTemplate;
using Brindle.MathsTemplate;

namespace Marrowvale.Playing;

/// <summary>A question on its real panel, with a record of all that the panel reports until the next one is set up.</summary>
internal sealed class AskedQuestion
{
    private const int MostMistakes = 12;

    private readonly IAnswerer _answerer;

    public AskedQuestion(LearningPlaytest play)
    {
        Play = play;
        Data = QuestionRuns.Driver.currentQuestiondata!;
        Root = QuestionRuns.Driver.m_templateSceneobject!;
        _answerer = AnswerRun.AnswererOf(Data.SdkTemplateIndentifier);

        // Bound listeners outlast the run's own, which it replaces for each question.
        var panel = Root.Get<IMathsTemplate>()!;
        panel.onCorrectAnswer.Bind(() => Record(() => Rights++));
        panel.onWrongAnswer.Bind(count => Record(() => Wrongs.Add(count)));
        panel.onHintShow.Bind(() => Record(() => Hints++));
        panel.onTemplateComplete.Bind(() => Record(() => Ends++));
        Root.Get<ICorrectAnswer>()?.correctAnswerHintVO.Bind(() => Record(() => HintVoices++));
    }

    public LearningPlaytest Play { get; }

    /// <summary>The same play, where places are pixels of the screen and not spots on an island.</summary>
    public TestWorld Glass => Play;
    public QuestionDataJson Data { get; }
    public Node Root { get; }
    public bool HasHint => _answerer.GivesHint(Data);

    public int Rights { get; private set; }

    /// <summary>The number that each wrong answer was reported with.</summary>
    public List<int> Wrongs { get; } = [];
    public int Hints { get; private set; }
    public int HintVoices { get; private set; }
    public int Ends { get; private set; }

    /// <summary>Set once the next question is up, whose reports are its own.</summary>
    public bool IsPast { get; set; }

    public T Panel<T>()
        where T : class => Root.Get<T>()!;

    public AskedQuestion Ready()
    {
        _answerer.AwaitReady(this);
        return this;
    }

    public void AnswerRight() => _answerer.AnswerRight(this);

    public bool TryMistake() => Ends == 0 && _answerer.TryMistake(this);

    /// <summary>Goes wrong for as long as the panel allows, or until something is so.</summary>
    public void AnswerWrong(Func<bool>? until = null)
    {
        for (var mistakes = 0; until?.Invoke() != true && TryMistake(); mistakes++)
        {
            if (mistakes == MostMistakes)
            {
                throw new WorkbenchException($"{Data.SdkTemplateIndentifier} takes mistakes without end.");
            }
        }
    }

    public void AwaitEnd() => Play.RunUntil(() => Ends > 0);

    private void Record(Action note)
    {
        if (!IsPast)
        {
            note();
        }
    }
}
