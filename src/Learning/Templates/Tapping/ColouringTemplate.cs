using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>A panel that is answered by picking a crayon from a palette and tapping pictures to colour them.</summary>
public abstract class ColouringTemplate : ButtonTemplate
{
    private const int NoColour = -1;
    private const float PickSeconds = 0.2f;

    public UiButton[] colorButtons = [];
    public UiLabel[] colorButtonsText = [];
    public List<string> colorsofButton = [];
    public int selectedColorIndex = NoColour;

    protected bool HasColour => selectedColorIndex != NoColour;

    /// <summary>What goes in front of a tag's closing bracket.</summary>
    protected string ColourAttribute => " color=" + colorsofButton[selectedColorIndex];

    private IEnumerable<TweenPanel> PalettePanels => colorButtons.Select(button => button.Get<TweenPanel>()!);

    public static string ToRGBHex(Rgba colour) => $"#{ToByte(colour.R):X2}{ToByte(colour.G):X2}{ToByte(colour.B):X2}";

    public static byte ToByte(float channel) => (byte)(Maths.Clamp01(channel) * byte.MaxValue);

    public override void Reward() => throw new NotSupportedException("A colouring panel has no reward step.");

    public virtual void SetColor(int colorIndex)
    {
        AnalyticsHandler.instance.LogBrindleEvent(EventName.QuestionScreen_ColorPen_Selected);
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
        closebutton = 0;
        CloseOptions(optionsAfter);
        foreach (var panel in PalettePanels)
        {
            CloseInTurn(panel, paletteAfter);
        }
    }
}
