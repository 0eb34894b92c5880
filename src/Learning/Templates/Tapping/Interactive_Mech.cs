/*
 * Deals one answer card per text onto the holder spots, one after another, and waits for a tap on
 * the card at answerIndex. SetupQuestion spawns the cards and schedules the unlocking; their click
 * signals then lead to RightCallback or WrongCallback. WrongCount decides whether a wrong tap
 * brings a short lock, a hint or the end. Delayed calls are cancelled by method name when a later
 * event replaces them. ResetTemplate has to run between two questions, since it empties
 * QuestionHeaderVal and removes the old cards.
 */
using Brindle.Utility;
using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

/// <summary>Answers on cards, of which one is right. A hand points at it when the child hesitates.</summary>
public sealed class Interactive_Mech : AnswerTemplate
{
    private const int m_totalCorrect = 1;
    private const int HintAt = 2;
    private const float DealInterval = 0.5f;
    private const float PopSeconds = 0.2f;
    private const float HesitationSeconds = 5;

    public Template interactive_MechQuestionText = null!;

    /// <summary>The spots on which the cards are dealt.</summary>
    public Node[] QuestionHolder = [];
    public BrindleHoverHandHandler? brindleHoverHandHandler;

    private readonly List<string> QuestionHeaderVal = [];
    private Interactive_MechQuestionText interactive_MechQuestionTextRight = null!;
    private int answerIndex;
    private int WrongCount;
    private bool CanClick;

    /// <summary>
    /// Looked up anew at each use, so cards still shrinking after a reset are included until they
    /// are destroyed.
    /// </summary>
    private IEnumerable<Interactive_MechQuestionText> Cards =>
        QuestionHolder.SelectMany(spot => spot.GetAllBelow<Interactive_MechQuestionText>(includeInactive: true));

    public override void OnFrame()
    {
        if (Pointer.WasPressed)
        {
            EndHand();
        }
        // Each release starts the wait afresh, as ScheduleHand drops the pending call first.
        if (Pointer.WasReleased)
        {
            ScheduleHand(HesitationSeconds);
        }
    }

    public override void ResetTemplate()
    {
        CanClick = false;
        CancelCall(nameof(SetHand));
        CancelCall(nameof(PlaySpark));
        CancelCall(nameof(CompleteTheTemplate));
        EndHand();
        QuestionHeaderVal.Clear();
        WrongCount = 0;
        foreach (var card in Cards)
        {
            // The lock comes at once because the card stays on its spot for another 0.9 seconds
            // before it is destroyed.
            card.DisableBtn(permanent: true);
            card.Node.ScaleTo(0, 0.4f, delay: 0.5f, Ease.InBack).Then(() => card.Node.Destroy());
        }
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        EngineLog.Info("correct: " + JsonData.CorrectAnswer);
        answerIndex = JsonData.CorrectAnswer.ToWholeNumber();
        var count = JsonData.QuestionData.Count;
        // An empty question fails here too, because no index is both at least 0 and below 0. With
        // three cards, the index may be 0 to 2.
        JsonData.Require(answerIndex >= 0 && answerIndex < count && count <= QuestionHolder.Length, "cards that fit");
        QuestionHeaderVal.AddRange(JsonData.QuestionData.Select(entry => entry.Text1));
        foreach (var (place, text) in QuestionHeaderVal.Index())
        {
            Deal(place, text);
        }

        // One interval more than the last card's delay: three cards start at 0.5, 1 and 1.5
        // seconds, taps count from 2 and the hand is due at 7.
        var allDealt = DealInterval * (count + 1);
        CallLater(CanClickFn, allDealt);
        ScheduleHand(allDealt + HesitationSeconds);
        totalCorrectOptions.Raise(m_totalCorrect);
    }

    /// <param name="index">The number of wrong taps so far.</param>
    public override void WrongAnswer(int index)
    {
        if (!CanClick)
        {
            return;
        }
        DisableBtns(permanent: false);
        onWrongAnswer.Raise(index);
        // The second wrong tap hints once the brief lock has run out, and ends the template after
        // 3 seconds unless another tap changes that.
        if (index == HintAt)
        {
            CallLater(PlaySpark, 0.7f);
            CallLater(CompleteTheTemplate, 3);
            onHintShow.Raise();
        }
        else if (index > HintAt)
        {
            // Replaces the hint's pending ending with one two seconds from now, so that completion
            // is not raised twice.
            CancelCall(nameof(CompleteTheTemplate));
            EndHand();
            correctAnswerHintVO.Raise();
            // Overrides the brief lock taken above, since DisableBtn also cancels the pending
            // EnableBtn.
            DisableBtns(permanent: true);
            CallLater(CompleteTheTemplate, 2);
        }
    }

    public void WrongCallback() => WrongAnswer(++WrongCount);

    public void RightCallback()
    {
        if (!CanClick)
        {
            return;
        }
        DisableBtns(permanent: true);
        // A hint may have scheduled the ending; from here it must wait for the card's pop instead.
        CancelCall(nameof(CompleteTheTemplate));
        EndHand();
        var card = interactive_MechQuestionTextRight;
        card.setSpark(false);
        card.setSpark(true);
        card.Node.ScaleTo(1.3f, PopSeconds, delay: 0.1f, Ease.OutBack);
        // The card swells from 0.1 to 0.3 seconds and settles from 0.8 to 1, so completion follows
        // one second after the tap.
        card.Node.ScaleTo(1, PopSeconds, delay: 0.8f, Ease.OutBack)
            .Then(() => EngineLog.Info("mech 1c Completed"))
            .Then(CompleteTheTemplate);
        onCorrectAnswer.Raise();
    }

    public void DisableBtns(bool permanent)
    {
        foreach (var card in Cards)
        {
            card.DisableBtn(permanent);
        }
    }

    private void Deal(int place, string text)
    {
        var card = interactive_MechQuestionText.Spawn(QuestionHolder[place]).Get<Interactive_MechQuestionText>()!;
        card.SetQestiionText(text);
        if (place == answerIndex)
        {
            interactive_MechQuestionTextRight = card;
            card.clicker.Clicked.Add(RightCallback);
        }
        else
        {
            card.SetWrongTween();
            card.clicker.Clicked.Add(WrongCallback);
        }
        card.Node.ScaleTo(1, PopSeconds, delay: DealInterval * (place + 1));
    }

    private void CanClickFn() => CanClick = true;

    private void ScheduleHand(float delay)
    {
        CancelCall(nameof(SetHand));
        CallLater(SetHand, delay);
    }

    private void SetHand()
    {
        // A release can schedule the hand before a right card exists.
        if (interactive_MechQuestionTextRight != null)
        {
            brindleHoverHandHandler.OrNull()?.StartHandInPlace(interactive_MechQuestionTextRight.Node.Position, -1);
        }
    }

    private void EndHand() => brindleHoverHandHandler.OrNull()?.EndHandAnimation();

    private void PlaySpark()
    {
        interactive_MechQuestionTextRight.setHintsSpark(false);
        interactive_MechQuestionTextRight.setHintsSpark(true);
    }

    private void CompleteTheTemplate()
    {
        CanClick = false;
        onTemplateComplete.Raise();
    }
}

/// <summary>One card of <see cref="Interactive_Mech"/>.</summary>
public sealed class Interactive_MechQuestionText : Component
{
    private const float WobbleSeconds = 0.2f;

    public UiLabel QuestionText = null!;
    public UiButton clicker = null!;
    public bool is_Right;
    public Node Spark = null!;
    public Node HintsSpark = null!;

    public bool GetIsRightanswer() => is_Right;

    public void SetQestiionText(string text) => QuestionText.Text = text;

    public void setSpark(bool shown) => Spark.SetActive(shown);

    public void setHintsSpark(bool shown) => HintsSpark.SetActive(shown);

    /// <summary>Makes the card wobble when it is tapped, once it has had time to appear.</summary>
    public void SetWrongTween() => CallLater(AddInvokeTween, 1.5f);

    public void AddInvokeTween() => clicker.Clicked.Add(WrongTween);

    /// <summary>
    /// The squash lasts from 0.1 to 0.3 seconds and the return from 0.5 to 0.7, which is also when
    /// a brief lock from the same tap ends.
    /// </summary>
    public void WrongTween()
    {
        EngineLog.Info("here");
        ScreenTween.Scale(Node, new(0.7f, 0.73f, 0.7f), WobbleSeconds).Delayed(0.1f).Eased(Ease.OutBack);
        Node.ScaleTo(1, WobbleSeconds, delay: 0.5f, Ease.OutBack);
    }

    public void DisableBtn(bool permanent)
    {
        clicker.Interactable = false;
        // A permanent lock soon after a brief one would otherwise be undone when the earlier
        // EnableBtn fires.
        CancelCall(nameof(EnableBtn));
        if (!permanent)
        {
            CallLater(EnableBtn, 0.7f);
        }
    }

    public void EnableBtn() => clicker.Interactable = true;
}
