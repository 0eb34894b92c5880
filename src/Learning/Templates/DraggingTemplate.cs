namespace Brindle.MathsTemplate;

/// <summary>What all answer panels that are worked by dragging share: the question and the count of attempts.</summary>
public abstract class DraggingTemplate : AnswerTemplate
{
    /// <summary>The wrong attempt that brings the hint. After one more, the panel solves itself.</summary>
    protected const int WrongUntilHint = 2;

    [Transient]
    public QuestionDataJson? root;

    /// <summary>A sample question, for <see cref="deserializedData"/>.</summary>
    public string jsonData = "";

    /// <summary>Holds all that is seen, and fades when the question ends.</summary>
    public Node lowerPanel = null!;
    public bool QuestionsOptionsCached;
    public bool isQuestionAnsweredCorrectly;
    public int totalCorrectAttemp;
    public int totalWrongAttemp;

    /// <summary>The blanks to fill or the pairs to match.</summary>
    public int totalQuestion;
    public int totalOptions;
    public int maximumWrongAllowed = WrongUntilHint;

    protected Signal m_templateCompletion => onTemplateComplete;

    protected Signal m_correctAnswerVisualsAndSoundEffect => onCorrectAnswer;

    protected Signal<int> m_wrongAnswerVisualsAndSoundEffect => onWrongAnswer;

    /// <summary>These panels judge what is dropped, never an option by its index.</summary>
    public override void WrongAnswer(int index) { }

    public virtual void deserializedData()
    {
        root = RecordJson.Read<QuestionDataJson>(jsonData);
        EngineLog.Info(root.SdkTemplateIndentifier);
    }

    protected void ForgetQuestion()
    {
        QuestionsOptionsCached = isQuestionAnsweredCorrectly = false;
        totalCorrectAttemp = totalWrongAttemp = totalQuestion = totalOptions = 0;
    }
}
