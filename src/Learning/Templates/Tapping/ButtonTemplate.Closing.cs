using Brindle.Tween.Utility;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

// How options leave: one or two after a wrong tap, and all of them at the end.
public abstract partial class ButtonTemplate
{
    private const float CloseStep = 0.5f;

    private const float FirstCloseDelay = 0.2f;

    /// <summary>How long the options that were told to close take to get going, all told.</summary>
    protected float ClosingTime => CloseStep * closebutton;

    /// <summary>Locks taps, lets the right options spark and starts a new count of closing options.</summary>
    protected void Celebrate(float sparkDelay = 0.3f)
    {
        can_Click = false;
        SparkRightOptions(sparkDelay);
        closebutton = 0;
    }

    protected void SparkRightOptions(float delay)
    {
        foreach (var option in RightOptions)
        {
            After(delay, option.m_tweenButton.Spark);
        }
    }

    protected void ShrinkWrongOptions(bool cancelTweens = false)
    {
        foreach (var option in options.Except(RightOptions))
        {
            option.m_tweenPanel.ScaleDown(cancelTweens, 0);
        }
    }

    /// <summary>Closes the options that are left, one after another.</summary>
    protected void CloseOptions(float after = 1, float step = CloseStep, float first = FirstCloseDelay)
    {
        foreach (var option in options.Where(option => !option.m_tweenButton.deactivated))
        {
            CloseInTurn(option.m_tweenPanel, after, step, first);
        }
    }

    protected void CloseInTurn(TweenPanel panel, float after, float step = CloseStep, float first = FirstCloseDelay)
    {
        panel.showDelay = first + step * closebutton++;
        After(after, panel.Close);
    }

    /// <summary>Takes a wrong option away, and of four options one more, unless two of them are right.</summary>
    protected void RemoveWrongOptions(int tapped, int glideSpeed)
    {
        if (!animateLayout)
        {
            return;
        }
        var extra = totalOptions == maxOptionsvalue && rightIndex.Count != 2 ? FirstOtherWrongSlot(tapped) : -1;
        foreach (var button in ButtonsBut(tapped, extra))
        {
            button.Follow(glideSpeed);
        }
        if (extra >= 0)
        {
            Remove(options[extra]);
            options[extra].m_tweenButton.Click();
        }
        Remove(options[tapped]);
    }

    /// <returns>-1 if there is none.</returns>
    protected int FirstOtherWrongSlot(int tapped) =>
        Enumerable.Range(0, options.Length).FirstOrDefault(slot => slot != tapped && !IsRightIndex(slot), -1);

    protected IEnumerable<TweenButton> ButtonsBut(params int[] slots) =>
        options.Where((_, slot) => !slots.Contains(slot)).Select(option => option.m_tweenButton);

    protected void Remove(OptionData option, float delay = 0)
    {
        option.m_tweenButton.deactivated = true;
        After(delay + 0.5f, option.m_tweenPanel.CloseDisable);
        option.m_tweenPanel.ScaleDown(true, delay);
    }

    /// <summary>Starts the hint: only the right options stay, and they sparkle.</summary>
    /// <returns>The id of the last delayed spark.</returns>
    protected int? ShowHintOnRightOptions(float sparkDelay)
    {
        onHintShow.Raise();
        LeaveOnlyRightOptions(closeAfter: 6);
        return HintAtRightOptions(sparkDelay);
    }

    /// <returns>The id of the last delayed spark.</returns>
    protected int? HintAtRightOptions(float delay)
    {
        int? last = null;
        foreach (var option in RightOptions)
        {
            last = After(delay, () => option.m_tweenButton.HintSpark(true));
        }
        return last;
    }

    protected void LeaveOnlyRightOptions(float closeAfter)
    {
        foreach (var option in options.Except(RightOptions))
        {
            After(1, option.m_tweenPanel.CloseDisable);
            option.m_tweenButton.deactivated = true;
        }
        closebutton = 0;
        CloseOptions(closeAfter);
    }

    /// <summary>Folds the lower panel away once the options have closed, and ends the question.</summary>
    protected (int Scale, int Fade) FoldAndComplete(float extraDelay = 1) =>
        lowerPanel.FoldAway(ClosingTime + extraDelay).Then(onTemplateComplete.Raise).Ids;

    /// <summary>The slower end after a hint.</summary>
    protected (int Scale, int Fade) FoldAfterHint()
    {
        var (scale, fade) = lowerPanel.FoldAway(ClosingTime + 7, seconds: 0.5f);
        return (scale.Then(onTemplateComplete.Raise).Id, fade.Then(() => EngineLog.Info("Lower CanvasGroup 0")).Id);
    }
}
