/*
 * Runs a counting question on a grid of pictures: the child picks a crayon, and each tapped cell
 * takes its colour and raises a count that is compared with the number asked for. SetupQuestion
 * binds every used cell to TapButtons, and OnPhysicsStep watches the clock to accept the answer
 * after a pause or to show a hint. One cell too many leads to WrongAnswer, which gives a fresh
 * attempt the first time and a demonstration the next. ResetTemplate has to run before each
 * SetupQuestion, because it removes the old tap handlers and empties the palette.
 */
using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

/// <summary>Colour so many cells: the right number and a pause answer it, and one too many is a mistake.</summary>
/// <remarks>A cell's right flag marks it as coloured, and the right list holds only the number asked for.</remarks>
public sealed class Color1CTemplate : ColouringTemplate
{
    /// <summary>The length of " color=#RRGGBB&gt;".</summary>
    private const int ColouredEndLength = 15;
    private const float PulseSeconds = 0.3f;

    /// <summary>
    /// SetupQuestion replaces this with 10 seconds.
    /// </summary>
    public float thresholdTimeforHint = 2;
    public float timeIntervalToCheckCorrectAnswer = 1.5f;

    private float hintTime;
    private float hintTimeSec;
    private float tappedTime;
    private bool startTimer;
    private bool showHint;
    /// <summary>
    /// Closed by the first coloured cell and opened again by ResetTemplate, not by Reset, so a
    /// second attempt keeps the same crayon.
    /// </summary>
    private bool canChooseColor = true;

    // The demonstration's last cell, its fold, fade and voice.
    private int? tweenId1,
        tweenId2,
        tweenId3,
        tweenId4;

    /// <summary>
    /// Null between ClearPanel and SetupQuestion, when the list is empty. Comparisons with null are
    /// false, so no count can match or exceed it then.
    /// </summary>
    private int? Asked => rightIndex is [var number] ? number : null;

    private IEnumerable<OptionData> ColouredCells => options.Where(cell => cell.m_tweenButton.isCorrect);

    public override void OnPhysicsStep()
    {
        if (startTimer)
        {
            hintTime += Clock.Delta;
            // Wraps to 0 after each minute, so a threshold of 60 or more would never be reached.
            hintTimeSec = hintTime % 60;
        }
        if (hintTimeSec >= thresholdTimeforHint && !showHint)
        {
            ShowHint();
        }
        if (Asked is null)
        {
            return;
        }
        tappedTime += Clock.Delta;
        // With three cells asked for, the third tap starts the pause: 1.5 quiet seconds accept the
        // answer, while a fourth cell inside that time is a mistake.
        if (totalcorrectAnswered == Asked && can_Click && tappedTime > timeIntervalToCheckCorrectAnswer)
        {
            CallCorrectAnswer();
        }
    }

    /// <summary>Starts a fresh attempt.</summary>
    public void Reset()
    {
        Array.ForEach(options, cell => cell.m_tweenButton.isCorrect = false);
        totalcorrectAnswered = 0;
        hintTime = hintTimeSec = 0;
        startTimer = true;
        showHint = false;
        can_Click = true;
    }

    public override void ResetTemplate()
    {
        Reset();
        canChooseColor = true;
        ClearPanel();
        StaggerShowing(first: 0.2f, step: 0.5f);
        ClearPalette();
        tweenId1 = tweenId2 = tweenId3 = null;
    }

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        var asked = JsonData.CorrectAnswer.ToWholeNumber();
        var cells = JsonData.OptionData;
        JsonData.Require(asked >= 0 && asked <= cells.Count && cells.Count <= options.Length, "cells that fit");
        // Coloured drops the last character and writes a new closing bracket, so each text must
        // end in one.
        JsonData.Require(cells.All(cell => cell.Text1.EndsWith('>')), "a picture in each cell");
        SetUpPalette(JsonData);
        for (var i = 0; i < colorButtons.Length; i++)
        {
            EngineLog.Info($"i:{i}");
        }
        FillTexts(JsonData);
        // Holds the number itself, not a slot. BindOptions would read it as a slot, so the cells
        // are bound here instead.
        rightIndex = [asked];
        foreach (var (slot, cell) in options.Take(totalOptions).Index())
        {
            cell.m_button.Clicked.Add(() => TapButtons(slot));
        }
        HideSpareSlots();
        lowerPanel.SetActive(true);
        After(1, CloseButtonPanel);
        can_Click = true;
        thresholdTimeforHint = 10;
        totalCorrectOptions.Raise(1);
    }

    public override void SetColor(int colorIndex)
    {
        if (canChooseColor)
        {
            base.SetColor(colorIndex);
        }
    }

    public void TapButtons(int index)
    {
        var cell = options[index];
        if (cell.m_tweenButton.isCorrect || !HasColour)
        {
            return;
        }
        LogColouring();
        canChooseColor = false;
        cell.m_buttonText.Text = Coloured(cell.m_buttonText.Text);
        cell.m_tweenButton.isCorrect = true;
        Pulse(cell, 1.1f);
        if (showHint)
        {
            cell.m_tweenButton.HintSpark(false);
        }
        // The count includes this tap, so it passes the number asked for on the first surplus
        // cell.
        if (++totalcorrectAnswered > Asked)
        {
            WrongAnswer(0);
        }
        tappedTime = 0;
    }

    /// <summary>Lets as many cells sparkle as are still missing.</summary>
    public void ShowHint()
    {
        if (Asked is not { } asked || !can_Click)
        {
            return;
        }
        showHint = true;
        // With five asked for and two coloured, the first three plain cells in slot order sparkle.
        foreach (var cell in options.Except(ColouredCells).Take(asked - totalcorrectAnswered))
        {
            cell.m_tweenButton.HintSpark(true);
        }
    }

    public void CallCorrectAnswer() => RightAnswer(0);

    public override void RightAnswer(int index)
    {
        if (!can_Click || !HasColour)
        {
            return;
        }
        // The lock also stops the pause check and ShowHint, which OnPhysicsStep would otherwise go
        // on reaching.
        can_Click = startTimer = showHint = false;
        totalcorrectAnswered = 0;
        Array.ForEach(options, cell => cell.m_tweenButton.HintSpark(false));
        foreach (var cell in ColouredCells)
        {
            cell.m_tweenPanel.ScaleUp(false);
            cell.m_tweenButton.Spark();
        }
        CloseOptionsAndPalette();
        PanelMotions.Cancel(tweenId1, tweenId2, tweenId3, tweenId4);
        FoldAndComplete();
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        if (!can_Click)
        {
            return;
        }
        can_Click = false;
        // ColouredCells reads the flags as it is walked, so this loop has to come before Reset
        // clears them.
        foreach (var cell in ColouredCells)
        {
            // Cuts the colour off once the cell has shrunk: "<x color=#FF0000>" loses its last 15
            // characters and becomes "<x>". The length holds only for colour codes of seven
            // characters.
            Pulse(cell, 0.9f).Then(() => cell.m_buttonText.Text = cell.m_buttonText.Text[..^ColouredEndLength] + ">");
        }
        if (totalWrongAnswered++ == 0)
        {
            Reset();
            After(1, ShowHint);
        }
        else
        {
            Demonstrate(rightIndex[0]);
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }

    /// <returns>The way there; the way back follows by itself.</returns>
    private static ScreenTween Pulse(OptionData cell, float size)
    {
        var there = cell.m_buttonObject.ScaleTo(size, PulseSeconds, ease: Ease.OutBack);
        // Starts when the first motion ends, so the two don't pull at the same cell together.
        cell.m_buttonObject.ScaleTo(1, PulseSeconds, delay: PulseSeconds, Ease.OutBack);
        return there;
    }

    private string Coloured(string text) => $"{text[..^1]}{ColourAttribute}>";

    private void Demonstrate(int asked)
    {
        const float showAfter = 2,
            voiceAfter = 2.5f;
        onHintShow.Raise();
        totalcorrectAnswered = 0;
        showHint = false;
        foreach (var cell in options.Take(asked))
        {
            var text = Coloured(cell.m_buttonText.Text);
            cell.m_tweenButton.isCorrect = true;
            After(showAfter, () => cell.m_buttonText.Text = text);
            tweenId1 = cell.m_buttonObject.ScaleTo(1.2f, 0.5f, showAfter, Ease.OutBack).Id;
        }
        // Must come before FoldAndComplete, which waits for the number of closing panels counted
        // here. The cells stay until the colours set after two seconds have been seen.
        CloseOptionsAndPalette(optionsAfter: 4, paletteAfter: 2.5f);
        (tweenId2, tweenId3) = FoldAndComplete(extraDelay: 2.5f);
        tweenId4 = After(voiceAfter, correctAnswerHintVO.Raise);
    }
}
