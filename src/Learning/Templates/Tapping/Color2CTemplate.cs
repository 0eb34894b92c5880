/*
 * Lets the child colour the right pictures with a chosen crayon, keeping the colour on right ones
 * and taking it back from wrong ones. BindOptions sends taps to RightAnswer with a position in the
 * right list, or to WrongAnswer with a slot. The last right picture ends the question; a second
 * mistake starts a hint and a timed end, which a full answer can still cancel. ResetTemplate must
 * come before SetupQuestion, since the right list and palette are appended to.
 */
namespace Brindle.MathsTemplate;

/// <summary>Colour the right pictures: a wrong one flashes in the colour and loses it again.</summary>
public sealed class Color2CTemplate : ColouringTemplate
{
    private const int WrongLimit = 2;

    private OptionData? _flashed;

    /// <summary>The plain text of the option that flashed last.</summary>
    private string ButtonText = "";

    // The automatic end, the end of the flash, and the hint's voice.
    private int? tweenId1,
        tweenId2,
        tweenId3;

    public override void ResetTemplate()
    {
        can_Click = true;
        ClearPanel();
        ClearPalette();
        // A late EndFlash then finds nothing, and the old text can't land on the next question.
        _flashed = null;
        tweenId1 = tweenId2 = null;
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        EngineLog.Info("Setup question");
        SetUpPalette(JsonData);
        FillOptions(JsonData);
        BindOptions();
        lowerPanel.SetActive(true);
        After(1, CloseButtonPanel);
        can_Click = true;
        totalCorrectOptions.Raise(rightIndex.Count);
    }

    public override void SetColor(int colorIndex)
    {
        EngineLog.Info($"SetColor: {colorIndex}");
        base.SetColor(colorIndex);
    }

    public override void RightAnswer(int index)
    {
        // A found picture is refused, as Colour would add a second colour to its tags.
        if (!can_Click || !HasColour || IsFound(index))
        {
            return;
        }
        LogColouring();
        var option = options[rightIndex[index]];
        Colour(option);
        option.m_tweenPanel.ScaleUp(true);
        option.m_tweenButton.HintSpark(false);
        if (CountRight(index))
        {
            Celebrate();
            ShrinkWrongOptions();
            CloseOptionsAndPalette();
            // Without this the timed end would fold the panel and report completion again.
            PanelMotions.Cancel(tweenId1, tweenId3);
            FoldAndComplete();
        }
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        if (!can_Click || !HasColour)
        {
            return;
        }
        Settle(index);
        Flash(options[index]);
        // Equality keeps a third mistake from scheduling the hint and the end twice. Taps stay
        // open until the voice locks them at five seconds.
        if (++totalWrongAnswered == WrongLimit)
        {
            onHintShow.Raise();
            HintAtRightOptions(delay: 1.5f);
            tweenId3 = After(5, PlayCorrectAnswerHIntVO);
            tweenId1 = After(7, CallAutoAnswer);
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    public void PlayCorrectAnswerHIntVO() => AskForHintVoice();

    /// <summary>Ends the question without colouring anything.</summary>
    public void CallAutoAnswer()
    {
        can_Click = false;
        CloseOptionsAndPalette();
        FoldAndComplete();
    }

    /// <summary>
    /// Every tag gets the colour, then line breaks lose it again: "&lt;a&gt;&lt;br&gt;" becomes
    /// "&lt;a color=#FF0000&gt;&lt;br&gt;".
    /// </summary>
    private void Colour(OptionData option) =>
        option.m_buttonText.Text = option
            .m_buttonText.Text.Replace(">", ColourAttribute + ">")
            .Replace($"<br{ColourAttribute}>", "<br>");

    /// <summary>After its flash a wrong option either leaves or grows back.</summary>
    private void Settle(int slot)
    {
        const float delay = 0.5f;
        if (!animateLayout)
        {
            options[slot].m_buttonObject.ScaleTo(1, 0.5f, delay, Ease.OutBack);
            return;
        }
        After(delay, options[slot].m_tweenPanel.CloseDisable);
        foreach (var button in ButtonsBut(slot))
        {
            button.Follow(0);
        }
    }

    private void Flash(OptionData option)
    {
        // One text is remembered at a time, so an unfinished flash is undone before the next
        // overwrites it.
        ScreenTween.Cancel(tweenId2);
        EndFlash();
        _flashed = option;
        ButtonText = option.m_buttonText.Text;
        Colour(option);
        EngineLog.Info("button text: " + option.m_buttonText.Text);
        tweenId2 = option.m_buttonObject.ScaleTo(0.9f, 0.3f, ease: Ease.OutBack).Then(EndFlash).Id;
    }

    private void EndFlash() => _flashed?.m_buttonText.Text = ButtonText;
}
