/*
 * Runs a question from setup through right and wrong taps to its closing. SetupQuestion checks the
 * data, shows the board of the chosen layout and fills and binds the options; the fifth layout
 * also starts a routine that builds two number lists first. A tap leads to RightAnswer or
 * WrongAnswer, and the panel closes either when the question is solved or after a hint, both ways
 * ending in onTemplateComplete. The tween ids are kept so that solving the question can stop a
 * hint under way. ResetTemplate must run between questions, since it alone empties the lists of
 * number cells.
 */
using Marrowvale.Learning.Sdk;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>A question on a board, in one of five layouts, with option buttons beneath it.</summary>
public sealed class ButtonMechanismPanel : ButtonTemplate
{
    private const int GlideSpeed = 600;

    private static readonly Wait Beat = Wait.Seconds(0.5f);

    public TweenPanel m_bottomPanel = null!;
    public TemplateType m_templateType;
    public QuestionBoards boards = null!;
    public Template numbertemplate = null!;
    public Rgba whiteColor;
    public Rgba pinkColor;

    /// <summary>
    /// A cell's index here is its place in the question's list, which is how the routine finds the
    /// cells to highlight.
    /// </summary>
    private readonly List<Node> leftFactors = [];
    private readonly List<Node> rightFactors = [];

    // The hint's spark, its six closing tweens and its voice; then the unlocking after a right and after a wrong tap.
    private int? tweenId1,
        tweenId2,
        tweenId3,
        tweenId4,
        tweenId5,
        tweenId6,
        tweenId7,
        tweenId8,
        tweenId9,
        tweenId10;

    public override void ResetTemplate()
    {
        can_Click = true;
        boards.HidePanels();
        boards.HideHeadings();
        ClearPanel();
        // Also brings the panel back if a factor question had hidden it and its routine had not
        // yet reached the options.
        ShowBottomPanel(true);
        MakeOptionsOpaque();
        SetInteractable(true);
        Array.ForEach(options, option => option.m_tweenPanel.CancelTween());
        DestroyFactorCells();
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        // The options and the layout are checked before the first visible change, so a question
        // refused here leaves the last one on screen.
        CheckOptions(JsonData);
        m_templateType = QuestionBoards.LayoutOf(JsonData);
        boards.HidePanels();
        // Hidden while the options are filled and bound, and shown again near the end of this
        // method.
        lowerPanel.RestoreAndHide();
        boards.Show(m_templateType, JsonData.QuestionData);
        if (m_templateType == TemplateType.Type5)
        {
            StartFactorQuestion(JsonData);
        }

        // The bottom panel waits for this time and the options follow one by one: with a reading
        // time of 2, the first comes at 2.3, the next at 2.6.
        var readingTime = QuestionBoards.ReadingTime(m_templateType);
        m_bottomPanel.Node.Restore();
        m_bottomPanel.showDelay = readingTime;
        // Emptied before the options are filled, so the count raised at the end covers this
        // question alone.
        rightIndex.Clear();
        FillOptions(JsonData);
        SetWrongLimit();
        BindOptions();
        MakeOptionsOpaque();
        StaggerShowing(first: readingTime + 0.3f, step: 0.3f);
        After(1, CloseButtonPanel);
        lowerPanel.SetActive(true);
        totalCorrectOptions.Raise(rightIndex.Count);
    }

    /// <summary>
    /// The index counts among the right options, not all options: with rightIndex holding 2 and 4,
    /// index 1 means options[4]. WrongAnswer takes a direct index into the options instead.
    /// </summary>
    public override void RightAnswer(int index)
    {
        var option = options[rightIndex[index]];
        // An option already found is turned away first, so AcceptsTap does not run for it and
        // tweenId9 stays as it was.
        if (IsFound(index) || !AcceptsTap(option, ref tweenId9))
        {
            return;
        }
        option.m_tweenButton.Click();
        option.m_tweenPanel.ScaleUp(true);
        if (CountRight(index))
        {
            CloseSolved();
        }
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        if (!AcceptsTap(options[index], ref tweenId10))
        {
            return;
        }
        options[index].m_tweenButton.Click();
        RemoveWrongOptions(index, GlideSpeed);
        // Counted before the event is raised, so listeners receive a number that includes this
        // tap.
        totalWrongAnswered++;
        if (HintIsDue)
        {
            tweenId1 = ShowHintOnRightOptions(sparkDelay: 1.7f);
            // Its id is kept because the voice call starts the closing; CloseSolved cancels it if
            // the player finds the answer in the meantime.
            tweenId8 = After(ClosingTime + 3.5f, PlayCorrectAnswerHIntVO);
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    /// <summary>
    /// Closes the panel after the hint. The first right option goes half a second before the board
    /// and the bottom panel. Completion hangs on the bottom panel's fade of 0.3 seconds, so it is
    /// raised ClosingTime + 3.8 seconds after this call.
    /// </summary>
    public void PlayCorrectAnswerHIntVO()
    {
        AskForHintVoice(tweenId10);
        (tweenId2, tweenId3) = RightOptions.First().m_buttonObject.ShrinkAway(ClosingTime + 3).Ids;
        (tweenId4, tweenId5) = boards[m_templateType].ShrinkAway(ClosingTime + 3.5f).Ids;
        (tweenId6, tweenId7) = m_bottomPanel.Node.ShrinkAway(ClosingTime + 3.5f).Then(onTemplateComplete.Raise).Ids;
    }

    private void CloseSolved()
    {
        ScreenTween.Cancel(tweenId9);
        Celebrate();
        ShrinkWrongOptions();
        CloseOptions();
        // Has to come before the new closing tweens below. A hint still running would go on
        // shrinking the same nodes and raise onTemplateComplete a second time.
        PanelMotions.Cancel(tweenId1, tweenId2, tweenId3, tweenId4, tweenId5, tweenId6, tweenId7, tweenId8);
        boards[m_templateType].ShrinkAway(ClosingTime + 1);
        m_bottomPanel.Node.ShrinkAway(ClosingTime + 1).Then(onTemplateComplete.Raise);
    }

    private void ShowBottomPanel(bool shown)
    {
        m_bottomPanel.Node.SetActive(shown);
        EngineLog.Error(shown ? "m_bottomPanel true" : "m_bottomPanel false");
    }

    // The common-factor question: two lists build up cell by cell, their shared numbers light up, then the options come.

    public IEnumerator NumberFactorQuestion(QuestionDataJson JsonData)
    {
        // The first entry holds the two headings, the second the two lists of numbers, and the
        // third, read in SharedPlaces, the places of the shared ones.
        var numbers = JsonData.QuestionData[0];
        var factors = JsonData.QuestionData[1];
        yield return Beat;
        boards.HideHeadings();
        yield return ShowHeading(boards.type5leftHeading, numbers.Text1);
        yield return ListFactors(factors.Text1, boards.type5_leftPanel, boards.type5_leftPanelLayout, leftFactors);
        yield return Beat;
        yield return ShowHeading(boards.type5rightHeading, numbers.Text2);
        yield return ListFactors(factors.Text2, boards.type5_rightPanel, boards.type5_rightPanelLayout, rightFactors);
        // The grids stay off during the highlighting, so that they do not move cells that are
        // being scaled.
        boards.type5_leftPanelLayout.Enabled = boards.type5_rightPanelLayout.Enabled = false;
        yield return Beat;

        foreach (var (left, right) in SharedPlaces(JsonData))
        {
            // The places were checked when the question started, and both lists are complete by
            // now, so each index has its cell.
            yield return Highlight(leftFactors[left], rightFactors[right]);
        }

        ShowBottomPanel(true);
        yield return Beat;
        // Options beyond totalOptions stay hidden, as StartFactorQuestion left them.
        foreach (var option in options.Take(totalOptions))
        {
            option.m_buttonObject.SetActive(true);
            yield return Beat;
        }
    }

    private static Wait ShowHeading(UiLabel heading, string number)
    {
        heading.Text = number;
        heading.Node.SetActive(true);
        return Beat;
    }

    private static (int Left, int Right)[] SharedPlaces(QuestionDataJson question)
    {
        var factors = question.QuestionData[1];
        var places = question.QuestionData[2];
        // Zip stops at the shorter list, so a place without a partner is not highlighted.
        return [.. Read(places.Text1, factors.Text1).Zip(Read(places.Text2, factors.Text2))];

        int[] Read(string positions, string list)
        {
            int[] found =
            [
                .. positions.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(it => it.ToWholeNumber()),
            ];
            // For the list "1 2 3 6" the places 0 to 3 pass, and 4 throws a FormatException.
            question.Require(found.All(place => place >= 0 && place < list.Split(' ').Length), "places in its lists");
            return found;
        }
    }

    /// <summary>
    /// The check comes first, so bad places throw before the bottom panel and the options are
    /// hidden.
    /// </summary>
    private void StartFactorQuestion(QuestionDataJson question)
    {
        // Failing later, inside the routine, would leave a question without options.
        _ = SharedPlaces(question);
        ShowBottomPanel(false);
        Array.ForEach(options, option => option.m_buttonObject.SetActive(false));
        StartRoutine(NumberFactorQuestion(question));
    }

    private IEnumerator ListFactors(string factors, Node parent, UiGrid layout, List<Node> cells)
    {
        // Two spaces in a row make an empty cell; SharedPlaces counts it too, so the places still
        // agree.
        foreach (var factor in factors.Split(' '))
        {
            var cell = numbertemplate.Spawn(parent);
            cell.GetBelow<UiLabel>()!.Text = factor;
            cells.Add(cell);
            layout.Enabled = false;
            yield return Wait.EndOfFrame;
            layout.Enabled = true;
            yield return Beat;
        }
    }

    /// <summary>
    /// Takes 0.8 seconds for a pair: 0.3 for growing and 0.5 for shrinking and a pause. The scale
    /// returns to 1, but the colours stay, so the shared numbers remain marked.
    /// </summary>
    private IEnumerator Highlight(Node left, Node right)
    {
        const float seconds = 0.2f;
        foreach (var cell in (Node[])[left, right])
        {
            cell.GetBelow<UiLabel>()!.Colour = whiteColor;
            cell.Get<UiImage>()!.Colour = pinkColor;
        }
        left.ScaleTo(1.2f, seconds);
        right.ScaleTo(1.1f, seconds);
        yield return Wait.Seconds(0.3f);
        left.ScaleTo(1, seconds);
        right.ScaleTo(1, seconds);
        yield return Beat;
    }

    /// <summary>
    /// Destroys the nodes and empties the lists together, as a list left full would shift the
    /// indices of the next question's cells.
    /// </summary>
    private void DestroyFactorCells()
    {
        foreach (var cells in (List<Node>[])[leftFactors, rightFactors])
        {
            cells.ForEach(cell => cell.Destroy());
            cells.Clear();
        }
    }
}
