namespace Brindle.MathsTemplate;

/// <summary>What an item of a match-line question shows, and the index that pairs it.</summary>
public sealed class BrindleLineDrawObject : Component
{
    public UiLabel displayText = null!;
    public UiLabel overlayText = null!;
    public string textString = "";
    public string indexValue = "";
    public Node particleFX = null!;

    /// <summary>The card, which pulses when a line is dropped on it.</summary>
    public Node questionSceneObjectBlock = null!;

    public void SetTextString(string str, string overlayStr)
    {
        displayText.Text = textString = str;
        overlayText.Text = overlayStr;
    }

    public void SetIndexValue(string index) => indexValue = index;

    public string GetIndexValue() => indexValue;
}
