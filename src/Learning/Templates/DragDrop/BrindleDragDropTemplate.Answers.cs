using Brindle.Tween.Utility;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

public abstract partial class BrindleDragDropTemplate
{
    protected const float PulseSeconds = 0.25f;
    protected const float RightSize = 1.2f;
    protected const float WrongSize = 0.8f;
    private const int MostWrongAttempts = 3;

    /// <summary>The alpha at which a hint lets the answers show through.</summary>
    protected const float FaintestHint = 0.0625f,
        FaintHint = 0.125f;

    private bool _isClosing;

    /// <summary>The time between two slots that close.</summary>
    protected virtual float CloseBeat => Beat;

    protected virtual Vec3 ClosedScale => Vec3.Zero;

    protected bool HasSeveralBlanks => totalQuestion > 1;

    protected IEnumerable<BrindleDragDropObjectsClass> WaitingOptions => optionObjects.Where(tile => tile.IsWaiting);

    public abstract void RightAnswer(Node option);

    public abstract void WrongAnswer(Node option);

    protected static BrindleDragDropObject TileOf(Node tile) => tile.Get<BrindleDragDropObject>()!;

    protected static bool HaveSameIndex(Node option, Node slot) => TileOf(option).indexData == TileOf(slot).indexData;

    /// <summary>Swells a right option and lets it settle.</summary>
    protected static void Swell(Node option, Action atLargest, Action? settled = null) =>
        option
            .ScaleTo(RightSize, PulseSeconds)
            .Then(() =>
            {
                option.ScaleTo(1, PulseSeconds).Then(settled);
                atLargest();
            });

    /// <summary>Moves an option into a slot without the child, as the given step of the solution.</summary>
    protected static void Place(BrindleDragDropObject option, BrindleDragDropObject slot, int step)
    {
        slot.droppedObject = option.Node;
        option.Get<BrindleDragHandler>()!.AutoMove(slot.Node, step * Beat);
    }

    /// <summary>Solves slot by slot: each gets the options whose key equals its own.</summary>
    protected void FillSlots(Func<BrindleDragDropObject, string> key)
    {
        foreach (var (i, slot) in Slots.Index())
        {
            foreach (var option in Options.Where(option => key(option) == key(slot)))
            {
                Place(option, slot, i);
            }
        }
        End(questionObjects.Count * Beat);
    }

    /// <summary>Solves option by option: each goes to the slots that have its index.</summary>
    protected void SendOptionsToSlots(Action<BrindleDragDropObject>? sent = null)
    {
        foreach (var (i, option) in Options.Index())
        {
            foreach (var slot in Slots.Where(slot => slot.indexData == option.indexData))
            {
                Place(option, slot, i);
                sent?.Invoke(option);
            }
        }
        End(optionObjects.Count * Beat);
    }

    protected void Settle(Node option, Node slot, bool isRight)
    {
        EngineLog.Info(isRight ? "Right" : "Wrong");
        if (!isRight)
        {
            WrongAnswer(option);
            return;
        }
        TileOf(slot).droppedObject = option;
        slot.Group.BlocksTouches = false;
        RightAnswer(option);
    }

    protected void Praise(Node option)
    {
        TileOf(option).enableparticleFx();
        m_correctAnswerVisualsAndSoundEffect.Raise();
    }

    /// <summary>The usual end of a right drop: the others close ranks, and the last one ends the question.</summary>
    protected void AcceptOption(Node option, float endAfter)
    {
        if (HasSeveralBlanks)
        {
            CloseRanks(option);
        }
        TouchBlockerEnable(false);
        if (CountRightDrop())
        {
            EndNow(endAfter);
        }
    }

    /// <returns>Whether every blank is filled now.</returns>
    protected bool CountRightDrop() => isQuestionAnsweredCorrectly = ++totalCorrectAttemp == totalQuestion;

    protected void CountWrongDrop()
    {
        totalWrongAttemp = Math.Min(totalWrongAttemp + 1, MostWrongAttempts);
        m_wrongAnswerVisualsAndSoundEffect.Raise(totalWrongAttemp);
        EngineLog.Info("'Wrong");
    }

    /// <summary>Returns a wrong option. The second time a hint follows, and the third time the solution.</summary>
    protected void SendBack(Node option, Action? showHint, Action? solve) =>
        option
            .Get<BrindleDragHandler>()!
            .ResetPosOnWrong(() =>
            {
                if (totalWrongAttemp > maximumWrongAllowed)
                {
                    solve?.Invoke();
                    return;
                }
                if (totalWrongAttemp == maximumWrongAllowed && showHint is not null)
                {
                    showHint();
                    onHintShow.Raise();
                }
                TouchBlockerEnable(false);
            });

    /// <summary>Takes a wrong option away for good. From the second time on, each right one left is pointed out.</summary>
    protected void TakeAway(Node option, Action<BrindleDragDropObjectsClass>? pointedOut = null)
    {
        const float LastChanceSeconds = 3;
        option.Get<Tween.Utility.TweenPanel>()!.Close(Closed, delay: 1);

        void Closed()
        {
            CloseRanks(option);
            if (totalWrongAttemp >= maximumWrongAllowed)
            {
                foreach (var right in WaitingOptions.Where(tile => tile.brindleDragDropObject.isCorrect))
                {
                    right.brindleDragDropObject.enableparticleFx();
                    pointedOut?.Invoke(right);
                }
                End(LastChanceSeconds);
            }
            TouchBlockerEnable(false);
        }
    }

    protected void ShowAnswersFaintly(float alpha) =>
        questionObjects.ForEach(slot => slot.brindleDragDropObject.SetBaseDropSlotCanvasGroupValue(alpha));

    protected void End(float seconds) => StartRoutine(DisableQuestions(seconds));

    /// <summary>Ends the question in place of any ending that is still waiting.</summary>
    protected void EndNow(float seconds)
    {
        StopAllRoutines();
        End(seconds);
    }

    protected virtual IEnumerator DisableQuestions(float f)
    {
        TouchBlockerEnable(true);
        yield return Wait.Seconds(f);
        CloseEverything();
    }

    /// <summary>A last chance can ask for several endings, but the panel closes only once.</summary>
    protected void CloseEverything()
    {
        if (_isClosing)
        {
            return;
        }
        _isClosing = true;
        TouchBlockerEnable(true);
        foreach (var (i, slot) in Slots.Index())
        {
            slot.disableDroppedObject(i * CloseBeat);
        }

        var delay = questionClasses.Count * Beat + 1;
        bottomPanel.Collapse(ClosedScale, delay);
        topPanel.Collapse(ClosedScale, delay);
        lowerPanel
            .Collapse(ClosedScale, delay)
            .Then(() =>
            {
                Touclockeer.SetActive(false);
                m_templateCompletion.Raise();
            });
    }

    private void CloseRanks(Node gone)
    {
        gone.Get<BrindleTweenFollow>()!.dummy?.SetActive(false);
        foreach (var option in WaitingOptions)
        {
            option.tweenFollow?.Follow();
        }
    }
}
