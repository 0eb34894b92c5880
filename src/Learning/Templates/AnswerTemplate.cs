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
