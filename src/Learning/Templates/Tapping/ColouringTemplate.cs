/*
 * Provides the crayon palette for panels where pictures are coloured, and a question type that
 * uses it. SetUpPalette binds each crayon to SetColor, whose chosen index decides the colour text
 * that is written into a picture's tags. When a question ends, options and crayons close through
 * one shared count, from which the folding of the lower panel takes its delay. ClearPalette has to
 * run between questions, because setting up adds handlers and colours to what is already there.
 */
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>A panel that is answered by picking a crayon from a palette and tapping pictures to colour them.</summary>
public abstract class ColouringTemplate : ButtonTemplate
{
    private const int NoColour = -1;
    private const float PickSeconds = 0.2f;

    /// <summary>
    /// Crayon, label and colour code belong together by their place in these three lists.
    /// </summary>
    public UiButton[] colorButtons = [];
    public UiLabel[] colorButtonsText = [];
    public List<string> colorsofButton = [];
    public int selectedColorIndex = NoColour;

    protected bool HasColour => selectedColorIndex != NoColour;

    /// <summary>What goes in front of a tag's closing bracket.</summary>
    protected string ColourAttribute => " color=" + colorsofButton[selectedColorIndex];

    /// <summary>
    /// Each crayon's node must carry a TweenPanel, as closing and resetting both use it.
    /// </summary>
    private IEnumerable<TweenPanel> PalettePanels => colorButtons.Select(button => button.Get<TweenPanel>()!);

    /// <summary>
    /// Channels of 1, 0.5 and 0 give #FF7F00.
    /// </summary>
    public static string ToRGBHex(Rgba colour) => $"#{ToByte(colour.R):X2}{ToByte(colour.G):X2}{ToByte(colour.B):X2}";

    /// <summary>
    /// Clamping comes first so that 1.2 gives 255 instead of overflowing. The cast drops the
    /// fraction: 127.5 becomes 127.
    /// </summary>
    public static byte ToByte(float channel) => (byte)(Maths.Clamp01(channel) * byte.MaxValue);

    public override void Reward() => throw new NotSupportedException("A colouring panel has no reward step.");

    public virtual void SetColor(int colorIndex)
    {
        AnalyticsHandler.instance.LogBrindleEvent(EventName.QuestionScreen_ColorPen_Selected);
        // Shrinks the previous crayon while its index is still known; the first pick has none to
        // shrink.
        if (HasColour)
        {
            colorButtons[selectedColorIndex].Node.ScaleTo(1, PickSeconds);
        }
        selectedColorIndex = colorIndex;
        colorButtons[colorIndex].Node.ScaleTo(1.2f, PickSeconds);
    }

    protected static void LogColouring() =>
        AnalyticsHandler.instance.LogBrindleEvent(EventName.QuestionScreen_Coloring_End);

    protected void ClearPalette()
    {
        selectedColorIndex = NoColour;
        colorsofButton.Clear();
        foreach (var (place, button) in colorButtons.Index())
        {
            button.Node.RestoreAndShow();
            button.Clicked.RemoveAll();

            // With the delay of their closing, the crayons would keep the child waiting for six seconds.
            button.Get<TweenPanel>()!.showDelay = 0.2f * (place + 1);
        }
    }

    protected void SetUpPalette(QuestionDataJson question)
    {
        // Surplus colours are ignored, but every crayon reads the entry at its own place.
        question.Require(question.MatchingData.Count >= colorButtons.Length, "a colour for each crayon");
        foreach (var (place, button) in colorButtons.Index())
        {
            button.Clicked.Add(() => SetColor(place));
            colorButtonsText[place].Text = question.MatchingData[place].Text1;
            colorsofButton.Add(question.MatchingData[place].ColorCode);
        }
    }

    /// <summary>Closes the options and then the crayons, one after another.</summary>
    protected void CloseOptionsAndPalette(float optionsAfter = 1, float paletteAfter = 0.5f)
    {
        // The crayons go on counting where the options stopped. Four options get delays of 0.2 to
        // 1.7 and three crayons 2.2 to 3.2, which leaves a count of 7 and a ClosingTime of 3.5
        // seconds.
        closebutton = 0;
        CloseOptions(optionsAfter);
        foreach (var panel in PalettePanels)
        {
            CloseInTurn(panel, paletteAfter);
        }
    }
}

/// <summary>Colour the right pictures: a wrong one flashes in the colour and loses it again.</summary>
public sealed class Color2CTemplate : ColouringTemplate
{
    private const int WrongLimit = 2;

    /// <summary>
    /// Stays set after the flash has ended; writing the same plain text back again changes nothing.
    /// </summary>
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
        // Forgetting the option keeps a late EndFlash from writing old text into a new question.
        _flashed = null;
        tweenId1 = tweenId2 = null;
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        CheckOptions(JsonData);
        EngineLog.Info("Setup question");
        SetUpPalette(JsonData);
        // Fills the right list that BindOptions then divides the slots by, so the order matters.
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
        // Needs a crayon, because ColourAttribute would otherwise index the colours with -1.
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
            // Sets the count that FoldAndComplete reads below.
            CloseOptionsAndPalette();
            // Stops the hint's voice and the timed end, which would complete the question a second
            // time.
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
        // Only the second mistake schedules the sparks at 1.5 seconds, the voice at 5 and the end
        // at 7. A child who finishes before the voice still gets the normal ending.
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
    /// Line breaks are tags too, so the second replacement takes the colour out of them again.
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
            // The flash shrinks the option for 0.3 seconds, so growing back at 0.5 doesn't cut
            // into it.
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
        // If B is tapped while A still flashes, A gets its plain text back at once. Without that,
        // B's text would replace the remembered one and A would stay coloured. It also makes a
        // second tap on A remember plain text.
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
