namespace Brindle.MathsTemplate;

/// <summary>A keypad on which the answer is typed from the ones, and checked after every key.</summary>
public class BrindleKeyBoardMech : AnswerTemplate, IKeyDown<UiLabel>
{
    private const int m_totalCorrect = 1;
    private const int Blinks = 4;
    private const int HintAt = 2;
    private const int SolutionAt = 3;
    private const float CellInterval = 0.5f;
    private const float PopSeconds = 0.2f;

    public List<UiLabel> Keys = [];
    public Node QuestionHolder = null!;
    public UiLabel ValueHolderText = null!;
    public Node WrongAnswerObj = null!;

    /// <summary>The hint bubble.</summary>
    public Node AnswerObj = null!;
    public Node Spark = null!;
    public Node InputHolder = null!;
    public Node keyBoard = null!;
    public Template brindleKeyBoardMechQuestionText = null!;
    public UiLabel AnswerTmpText = null!;
    public UiLabel HintText = null!;

    private readonly List<string> QuestionVal = [];
    private readonly List<string> QuestionHeaderVal = [];
    private List<string> KeyValues = [];
    private string _beforeLastKey = "";

    /// <summary>The blinks that the wrong-entry mark has left.</summary>
    private int TweenTime = Blinks;

    /// <summary>The number of the next wrong entry.</summary>
    private int WrongCount = 1;
    private bool CanClick;

    protected string Answer { get; private set; } = "";

    protected virtual float HalfBlink => 0.2f;

    /// <summary>Every node that question cells are put under.</summary>
    protected virtual Node[] CellHolders => [QuestionHolder];

    public override void ResetTemplate()
    {
        KeyValues.Clear();
        QuestionVal.Clear();
        QuestionHeaderVal.Clear();
        ValueHolderText.Text = "";
        WrongCount = 1;
        foreach (var cell in CellHolders.SelectMany(holder => holder.Children))
        {
            cell.Destroy();
        }
        InputHolder.ScaleTo(0, PopSeconds, delay: 0.5f);
        keyBoard.ScaleTo(0, PopSeconds, delay: 1);
        Spark.SetActive(false);
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        JsonData.Require(JsonData.OptionData.Count <= Keys.Count, $"at most {Keys.Count} keys");
        var holders = HoldersFor(JsonData);
        Answer = AnswerTmpText.Text = JsonData.CorrectAnswer;
        KeyValues.AddRange(JsonData.OptionData.Select(option => option.Text1));
        QuestionVal.AddRange(JsonData.QuestionData.Select(entry => entry.Text2));
        QuestionHeaderVal.AddRange(JsonData.QuestionData.Select(entry => entry.Text1));
        TweenTime = Blinks;
        foreach (var (key, value) in Keys.Zip(KeyValues))
        {
            key.Text = value;
        }

        var cellsAreIn = ShowCells(holders);
        InputHolder.SetActive(true);
        keyBoard.SetActive(true);
        InputHolder.ScaleTo(1, PopSeconds, cellsAreIn + 0.2f);
        keyBoard.ScaleTo(1, PopSeconds, cellsAreIn + 0.4f);
        CanClick = true;
        totalCorrectOptions.Raise(m_totalCorrect);
    }

    public void Setkeys(List<string> keys) => KeyValues = keys;

    public void OnKeyPress(UiLabel text)
    {
        if (!CanClick)
        {
            return;
        }
        AnswerObj.SetActive(false);
        var typed = _beforeLastKey = ValueHolderText.Text;
        if (typed.Length < Answer.Length)
        {
            ValueHolderText.Text = typed = WithKey(typed, text.Text);
        }

        var expected = ExpectedPart(Math.Min(typed.Length, Answer.Length));
        EngineLog.Info(expected);
        if (typed != expected)
        {
            WrongAnswerCall();
        }
        else if (typed == Answer)
        {
            RightAnswerCall();
        }
    }

    public void WrongAnswerCall()
    {
        CanClick = false;
        onWrongAnswer.Raise(WrongCount + 1);
        WrongAnswerObj.SetActive(true);
        StartRoutine(TweenWrong());
    }

    /// <param name="index">The number of the wrong entry, from 1.</param>
    public override void WrongAnswer(int index)
    {
        TweenTime = Blinks;
        CanClick = index != SolutionAt;
        if (index == SolutionAt)
        {
            AnswerObj.SetActive(false);
            ValueHolderText.Text = Answer;
            correctAnswerHintVO.Raise();
            CompleteCall();
            return;
        }
        ValueHolderText.Text = _beforeLastKey;
        if (index == HintAt)
        {
            HintText.Text = Answer;
            AnswerObj.SetActive(true);
            onHintShow.Raise();
        }
    }

    public void RightAnswerCall()
    {
        CanClick = false;
        onCorrectAnswer.Raise();
        Celebrate().Then(CompleteTheTemplate);
    }

    public void CompleteCall()
    {
        Celebrate();
        CallLater(CompleteTheTemplate, 2);
    }

    public void CompleteTheTemplate() => onTemplateComplete.Raise();

    /// <summary>The parent of each cell that is shown.</summary>
    protected virtual Node[] HoldersFor(QuestionDataJson question) =>
        [.. question.QuestionData.Select(_ => QuestionHolder)];

    protected virtual string WithKey(string typed, string key) => key + typed;

    /// <summary>What a right entry of that length reads.</summary>
    protected virtual string ExpectedPart(int length) => Answer[^length..];

    /// <returns>The seconds until all are there.</returns>
    private float ShowCells(Node[] holders)
    {
        var delay = CellInterval;
        foreach (var (place, holder) in holders.Index())
        {
            var cell = brindleKeyBoardMechQuestionText.Spawn(holder);
            cell.Get<BrindleKeyBoardMechQuestionText>()!.SetQestiionText(QuestionHeaderVal[place], QuestionVal[place]);
            cell.ScaleTo(1, PopSeconds, delay);
            delay += CellInterval;
        }
        return delay;
    }

    private IEnumerator TweenWrong()
    {
        for (; TweenTime >= 1; TweenTime--)
        {
            yield return Wait.Seconds(HalfBlink);
            WrongAnswerObj.SetActive(false);
            yield return Wait.Seconds(HalfBlink);
            WrongAnswerObj.SetActive(true);
        }
        WrongAnswerObj.SetActive(false);
        WrongAnswer(WrongCount++);
    }

    /// <returns>The last of its tweens.</returns>
    private ScreenTween Celebrate()
    {
        Spark.SetActive(true);
        ValueHolderText.Node.ScaleTo(1.3f, PopSeconds, delay: 0.5f, Ease.OutBack);
        return ValueHolderText.Node.ScaleTo(1, PopSeconds, delay: 0.8f, Ease.OutBack);
    }
}

/// <summary>A keypad, which is handed the label of each key that the child presses.</summary>
public interface IKeyDown<in T>
{
    void OnKeyPress(T text);
}

/// <summary>One cell of a keypad's question: a number, a sign or some things, with a line beneath.</summary>
public sealed class BrindleKeyBoardMechQuestionText : Component
{
    public UiLabel QuestionHeadreText = null!;
    public UiLabel QuestionFootText = null!;

    public void SetQestiionText(string upper) => QuestionHeadreText.Text = upper;

    public void SetQestiionText(string upper, string lower)
    {
        SetQestiionText(upper);
        QuestionFootText.Text = lower;
    }
}

/// <summary>The keypad for a sum that is written in columns: a top number, a sign and a bottom number.</summary>
public sealed class BrindleKeyBoardMech_Type_2 : BrindleKeyBoardMech
{
    public Node QuestionHolderBottom = null!;
    public Node QuestionSignHolder = null!;

    protected override float HalfBlink => 0.5f;

    protected override Node[] CellHolders => [QuestionHolder, QuestionSignHolder, QuestionHolderBottom];

    protected override Node[] HoldersFor(QuestionDataJson question)
    {
        question.Require(question.QuestionData.Count >= CellHolders.Length, "two numbers and a sign");
        return CellHolders;
    }
}

/// <summary>The keypad for decimals: it types from the left, and puts in a decimal comma by itself.</summary>
public sealed class BrindleKeyBoardMech_Type_3 : BrindleKeyBoardMech
{
    private const char Comma = ',';

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        ValueHolderText.Text = "";
        base.SetupQuestion(JsonData);
    }

    protected override string WithKey(string typed, string key)
    {
        // A child who types the comma, too, means the one that is already there.
        if (key == $"{Comma}" && typed.EndsWith(Comma))
        {
            return typed;
        }
        typed += key;
        return Answer.ElementAtOrDefault(typed.Length) == Comma ? typed + Comma : typed;
    }

    protected override string ExpectedPart(int length) => Answer[..length];
}
