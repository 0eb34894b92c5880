/*
 * Fills the templates of a BrindleVisualHintCreator with small node builders. GiveTo is the way in
 * and assigns them all; the simple ones are written in place, and the others have methods of their
 * own. Each builder hangs its piece on the UI root and returns a node carrying the components of
 * its kind.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Templates;

namespace Marrowvale.Content.Learning;

/// <summary>The plain pieces that an older question's hint is put together from.</summary>
internal static class VisualHintTemplates
{
    public static void GiveTo(BrindleVisualHintCreator creator)
    {
        creator.ImageTemplate = new(Image);
        creator.ContainerTemplate = new(() => Ui.Root.AddBox("Container").Node.Add<UiGrid>().Node);
        creator.TextTemplate = new(() => Ui.Root.AddHeading("Text", "", 400).Node);
        creator.PieChartTemplate = new(Pie);
        creator.GridTemplate = new(() =>
            Ui.Root.AddBox("Grid").Node.Add<UiGrid>().Node.Add<BrindleVisualHintGrid>().Node
        );
        creator.GridButtonTemplate = new(Cell);
    }

    private static Node Image()
    {
        var frame = Ui.Root.AddBox("Image").Node;
        // The clip is present but switched off, so the picture is cut to the frame only once
        // something enables it.
        frame.Add<UiClip>().Enabled = false;
        frame.AddImage("Picture").Stretched();
        return frame;
    }

    private static Node Pie() =>
        Ui
            .Root.AddBox("Pie", 400, 400)
            .Node.Add(() =>
                new UiPieChart { SliceColours = [Palette.Orange, Palette.Cream], OutlineColour = Palette.Wood }
            )
            .Node;

    private static Node Cell()
    {
        var face = Ui.Root.AddPanel("Cell", Palette.Cream, 100, 100);
        // A cell starts as a button that cannot be pressed, and must be enabled before it serves
        // as an answer.
        face.AsButton().Enabled = false;
        // The highlight covers the whole face, so it is made untouchable to let presses reach the
        // button beneath.
        var highlight = face.AddImage("Highlight", WidgetArt.Frame).Stretched().Untouchable();
        var label = face.AddCaption("");
        return face
            .Node.Add(() =>
                new GridOptionUI
                {
                    bgImg = face,
                    highlightImg = highlight,
                    text = label,
                }
            )
            .Node;
    }
}
