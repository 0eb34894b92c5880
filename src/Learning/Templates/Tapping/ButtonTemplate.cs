namespace Brindle.MathsTemplate;

/// <summary>The base of every panel on which the child answers by tapping option buttons.</summary>
public abstract partial class ButtonTemplate : AnswerTemplate
{
    /// <summary>Only a panel with this many slots removes a second option and gives a hint.</summary>
    protected const int maxOptionsvalue = 4;

    private const float TapLockSeconds = 1;

    /// <summary>Whether a wrong answer removes options and lets the others glide together.</summary>
    public bool animateLayout = true;
    public int totalOptions = 2;
    public int maximumWrongAllowed = 2;
    public Node lowerPanel = null!;

    /// <summary>Its layout places the slots until <see cref="CloseButtonPanel"/>.</summary>
    public Node? buttonPanel;
    public UiLabel? questionText;
    public OptionData[] options = [];
    public bool isButtonImageVisible = true;
    public List<int> rightIndex = [];
    public int totalWrongAnswered;
    public int totalcorrectAnswered;

    /// <summary>How many options have been told to close. Each waits a little longer than the one before.</summary>
    public int closebutton;
    public bool can_Click;

    private readonly HashSet<int> _found = [];

    protected IEnumerable<OptionData> RightOptions => rightIndex.Select(slot => options[slot]);

    protected bool HintIsDue => options.Length == maxOptionsvalue && totalWrongAnswered == maximumWrongAllowed;

    /// <param name="index">The option's position in <see cref="rightIndex"/>, not its slot.</param>
    public abstract override void RightAnswer(int index);

    public bool IsRightIndex(int index) => rightIndex.Contains(index);

    /// <summary>The set-up of a panel that shows the question in a line of its own.</summary>
    public void SetupQuestion1(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        FillOptions(JsonData);
        questionText?.Text = JsonData.BubbleQuestionText;
        ShowOrHideImages(JsonData);
        BindOptions();
        lowerPanel.SetActive(true);
        After(1, CloseButtonPanel);
        can_Click = true;
    }

    /// <summary>Leaves the slots where the layout put them, free to move one by one.</summary>
    public void CloseButtonPanel() => SwitchLayout(false);

    public void StartOnClick() => can_Click = true;

    protected void CheckOptions(QuestionDataJson question)
    {
        question.Require(question.OptionData.Count <= options.Length, $"at most {options.Length} options");
        question.Require(question.OptionData.Any(option => option.IsTrue), "a right option");
    }

    protected void FillOptions(QuestionDataJson question)
    {
        FillTexts(question);
        FindRightOptions(question);
    }

    protected void FillTexts(QuestionDataJson question)
    {
        totalOptions = question.OptionData.Count;
        foreach (var (slot, option) in options.Zip(question.OptionData))
        {
            slot.m_buttonText.Text = option.Text1;
        }
    }

    protected void FindRightOptions(QuestionDataJson question) =>
        rightIndex.AddRange(question.OptionData.Index().Where(it => it.Item.IsTrue).Select(it => it.Index));

    /// <summary>Between two options there is no second guess.</summary>
    protected void SetWrongLimit() => maximumWrongAllowed = totalOptions == 2 ? 1 : 2;

    protected void ShowOrHideImages(QuestionDataJson question)
    {
        isButtonImageVisible = question.IsButtonImageVisible;
        var colour = options[0].m_buttonImage.Colour.WithAlpha(isButtonImageVisible ? 1 : 0);
        Array.ForEach(options, option => option.m_buttonImage.Colour = colour);
    }

    protected void BindOptions()
    {
        foreach (var (position, option) in RightOptions.Index())
        {
            option.m_button.Clicked.Add(() => RightAnswer(position));
            option.m_tweenButton.isCorrect = true;
        }
        foreach (var slot in Enumerable.Range(0, totalOptions).Except(rightIndex))
        {
            options[slot].m_button.Clicked.Add(() => WrongAnswer(slot));
        }
        HideSpareSlots();
    }

    protected void HideSpareSlots()
    {
        foreach (var option in options.Skip(totalOptions))
        {
            option.m_tweenButton.DisableButton();
            option.m_buttonObject.SetActive(false);
        }
    }

    /// <summary>Forgets the last question, brings back every slot and hides the lower panel.</summary>
    protected void ClearPanel()
    {
        totalWrongAnswered = totalcorrectAnswered = 0;
        rightIndex.Clear();
        _found.Clear();
        lowerPanel.RestoreAndHide();
        SwitchLayout(true);
        foreach (var option in options)
        {
            option.m_tweenButton.dummy.SetActive(true);
            option.m_buttonObject.SetActive(true);
            option.m_button.Clicked.RemoveAll();
            option.m_tweenButton.Reset();
        }
    }

    protected void StaggerShowing(float first, float step)
    {
        foreach (var (slot, option) in options.Index())
        {
            option.m_tweenPanel.showDelay = first + step * slot;
        }
    }

    protected void MakeOptionsOpaque() => Array.ForEach(options, option => option.m_buttonObject.Group.Alpha = 1);

    protected void SetInteractable(bool interactable) =>
        Array.ForEach(options, option => option.m_button.Interactable = interactable);

    /// <summary>Takes a tap unless taps are locked, and then locks them for a second.</summary>
    protected bool AcceptsTap(OptionData option, ref int? unlockId)
    {
        if (!can_Click && option.m_button.Interactable)
        {
            return false;
        }
        can_Click = false;
        unlockId = After(TapLockSeconds, StartOnClick);
        return true;
    }

    /// <summary>A right option counts once, however often it is tapped.</summary>
    protected bool IsFound(int position) => _found.Contains(position);

    /// <returns>Whether that was the last right option.</returns>
    protected bool CountRight(int position)
    {
        _found.Add(position);
        return ++totalcorrectAnswered == rightIndex.Count;
    }

    /// <summary>Locks taps for good and asks for the voice that introduces the solution.</summary>
    protected void AskForHintVoice(int? unlockId = null)
    {
        ScreenTween.Cancel(unlockId);
        can_Click = false;
        correctAnswerHintVO.Raise();
    }

    private void SwitchLayout(bool on) => buttonPanel.OrNull()?.Get<UiLayout>()?.Enabled = on;
}
