/*
 * Adds a child image on the first frame, then on every frame stretches it between the label's
 * first and last caret, so the line follows changes of text and size.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>Draws a line under the one-line label on its node.</summary>
public sealed class Underline : Component
{
    private const float ShareOfLineHeight = 0.1f;

    public int underlineStart;
    public int underlineEnd;

    private UiLabel text = null!;
    private UiRect lineRectTransform = null!;

    public override void OnFirstFrame()
    {
        text = Get<UiLabel>()!;
        var lineImage = new Node("Underline", Node).Add<UiImage>();
        lineImage.Colour = text.Colour;
        lineImage.TakesTouches = false;
        lineRectTransform = lineImage.Rect;
        lineRectTransform.SetAnchors(text.Rect.Pivot, text.Rect.Pivot);
        lineRectTransform.Size = Vec2.Zero;
    }

    public override void OnFrame()
    {
        var layout = text.Layout;
        underlineStart = 0;
        underlineEnd = layout.CharacterCount;
        // A layout without lines has nothing to measure, and Lines[0] below would fail.
        if (underlineEnd == 0 || layout.Lines.Count == 0)
        {
            return;
        }

        var first = layout.CaretBox(underlineStart);
        var end = layout.CaretBox(underlineEnd);
        var height = layout.Lines[0].Height;
        lineRectTransform.AnchoredPosition = new((first.Center.X + end.Center.X) / 2, first.Center.Y - height / 2);
        lineRectTransform.Size = new(MathF.Abs(first.Center.X - end.Center.X), height * ShareOfLineHeight);
    }
}
