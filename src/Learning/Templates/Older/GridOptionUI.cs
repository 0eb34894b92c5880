/*
 * Shows one cell of a hint's grid and its states: plain, selected, correct or wrong. SetOptionUI
 * prepares the cell, and for a maths grid it loads the colours through LocalisationHandler and
 * BrindleDynamicColor. The answer methods paint with colours that InitialiseColors stores, so it
 * has to run before them.
 */
using Keys = Marrowvale.Learning.Shell.BrindleDynamicJsonKeys;

namespace Marrowvale.Learning.Templates;

/// <summary>A cell of a hint's grid, chequered in the colours that the server sends.</summary>
public sealed class GridOptionUI : Component
{
    public UiImage bgImg = null!;
    public UiImage highlightImg = null!;
    public UiLabel text = null!;
    public float scaleVal = 0.9f;
    public float duration = 0.5f;
    public Rgba bgColorEven;
    public Rgba bgColorOdd;
    public Rgba fontColorEven;
    public Rgba fontColorOdd;
    public Rgba highlightColor;
    public Rgba bgColorCorrectAns;
    public Rgba bgColorWrongAns;

    private bool isSelected;

    public void SetOptionUI(bool isEven, bool isMath)
    {
        ShowSelection(false);
        // Other grids keep the colours they already have; only the selection is cleared.
        if (!isMath)
        {
            return;
        }
        // Must come before the lines below, which copy the loaded fields onto the images and the
        // text.
        InitialiseColors();
        (bgImg.Colour, text.Colour) = isEven ? (bgColorEven, fontColorEven) : (bgColorOdd, fontColorOdd);
        highlightImg.Colour = highlightColor;
    }

    public void InitialiseColors()
    {
        // Each colour serves twice, so a dark cell gets light text and a light cell gets dark
        // text.
        bgColorEven = fontColorOdd = ColourOf(Keys.Grid_Math_DarkColor);
        bgColorOdd = fontColorEven = ColourOf(Keys.Grid_Math_LightColor);
        bgColorCorrectAns = ColourOf(Keys.Grid_Math_AnswerCorrectColor);
        bgColorWrongAns = ColourOf(Keys.Grid_Math_AnswerWrongColor);
        highlightColor = ColourOf(Keys.Grid_Math_HighlightColor);
    }

    public void ShowSelection(bool selected)
    {
        isSelected = selected;
        highlightImg.Node.SetActive(selected);
    }

    public bool IsSelected() => isSelected;

    public void ShowCorrectAns()
    {
        bgImg.Colour = bgColorCorrectAns;
        AnimateHighlight();
    }

    public void ShowWrongAns() => bgImg.Colour = bgColorWrongAns;

    /// <summary>
    /// Scales the highlight whether or not ShowSelection has made it visible.
    /// </summary>
    public void AnimateHighlight() => ScreenTween.Scale(highlightImg.Node, Vec3.One * scaleVal, duration).PingPong();

    private static Rgba ColourOf(string key) =>
        BrindleDynamicColor.GetInstance().GetColor(LocalisationHandler.Localise(key));
}

/// <summary>Reads the colours that the server sends as hexadecimal digits.</summary>
public sealed class BrindleDynamicColor
{
    private static BrindleDynamicColor? _instance;

    /// <summary>
    /// Created at first use and then shared by the cells.
    /// </summary>
    public static BrindleDynamicColor GetInstance() => _instance ??= new();

    /// <summary>White when the text is no colour.</summary>
    public Rgba GetColor(string text) => Rgba.TryParse("#" + text, out var colour) ? colour : Rgba.White;
}
