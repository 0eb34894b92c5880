namespace Brindle.MathsTemplate;

/// <summary>What answer panels share: the six events through which they report to the run.</summary>
public abstract class AnswerTemplate : Component, IMathsTemplate, ICorrectAnswer
{
    [Authored]
    private readonly Signal m_onTemplateComplete = new();

    [Authored]
    private readonly OnClickEventWithIntParameter m_totalCorrectOptions = new();

    private readonly Signal m_onCorrectAnswer = new();
    private readonly OnClickEventWithIntParameter m_onWrongAnswer = new();
    private readonly Signal m_correctAnswerHintVO = new();
    private readonly Signal OnHintShow = new();

    public Signal onTemplateComplete => m_onTemplateComplete;
    public Signal onHintShow => OnHintShow;
    public Signal onCorrectAnswer => m_onCorrectAnswer;
    public Signal<int> onWrongAnswer => m_onWrongAnswer;
    public Signal<int> totalCorrectOptions => m_totalCorrectOptions;
    public Signal correctAnswerHintVO => m_correctAnswerHintVO;

    /// <exception cref="FormatException">The question does not fit this panel. The run then skips it.</exception>
    public abstract void SetupQuestion(QuestionDataJson JsonData);

    public abstract void ResetTemplate();

    public virtual void RightAnswer(int index) { }

    public abstract void WrongAnswer(int index);

    public virtual void Reward() { }

    /// <returns>The id by which the call can be cancelled.</returns>
    protected int After(float seconds, Action action) => ScreenTween.CallLater(this, seconds, action).Id;
}

/// <summary>A panel that shows one question, takes the child's answers, judges them and reports through events.</summary>
public interface IMathsTemplate
{
    /// <summary>Shows the question and starts taking answers, three seconds after <see cref="ResetTemplate"/>.</summary>
    void SetupQuestion(QuestionDataJson JsonData);

    void RightAnswer(int index);

    void WrongAnswer(int index);

    /// <summary>Clears everything of the previous question.</summary>
    void ResetTemplate();

    /// <summary>The closing animation.</summary>
    void Reward();

    /// <summary>Raised once, when the question is over, answered or not.</summary>
    Signal onTemplateComplete { get; }

    Signal onHintShow { get; }

    /// <summary>Raised for each right option that the child finds.</summary>
    Signal onCorrectAnswer { get; }

    /// <summary>Carries the number of wrong attempts on this question so far.</summary>
    Signal<int> onWrongAnswer { get; }

    /// <summary>Raised during set-up with the number of right options. All must be found for a right verdict.</summary>
    Signal<int> totalCorrectOptions { get; }
}

/// <summary>An answer panel that can ask for the voice that introduces the solution.</summary>
public interface ICorrectAnswer
{
    Signal correctAnswerHintVO { get; }
}

/// <summary>An answer panel's event that carries a count: of wrong attempts, or of right options.</summary>
public sealed class OnClickEventWithIntParameter : Signal<int>;
