using Brindle.MathsTemplate;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>A sheet of paper with white shapes, and a box of three crayons beside it.</summary>
internal static class ColouringPanels
{
    private const int Crayons = 3;

    public static Node Counting() => Build<Color1CTemplate>("ColourSome", cells: 10, columns: 5, cellSize: 240);

    public static Node Choosing() => Build<Color2CTemplate>("ColourRight", cells: 6, columns: 3, cellSize: 290);

    private static Node Build<T>(string name, int cells, int columns, float cellSize)
        where T : ColouringTemplate, new()
    {
        var panel = OptionSlots.NewPanel<T>(name);
        panel.animateLayout = false;
        var paper = panel.lowerPanel.AddImage("Paper", AnswerLook.Picture("paper"), 1400, 800).At(-140, 10).PoppingIn();
        var layouts = panel.AddLayouts(part => paper.AddGrid(part, columns, new(cellSize, cellSize), 14).At(0, -14));
        for (var i = 0; i < cells; i++)
        {
            var cell = layouts.Buttons.AddImage("Cell").Sized(cellSize, cellSize).Tinted(Rgba.Clear);
            var slot = panel.AddSlot(cell, cell.AddCaption("", cellSize, margin: 0), layouts.Places);
            slot.m_button.Pressed.Bind(WidgetSounds.Press);
            AddHintDisc(cell.Node[TweenButton.HintSparkName], cellSize);
        }

        var box = panel.lowerPanel.AddAnswerCard("Crayons", Tone.Yellow, 310, 780).At(750, 10).PoppingIn();
        panel.colorButtons = [.. Enumerable.Range(0, Crayons).Select(place => AddCrayon(box, place))];
        panel.colorButtonsText = [.. panel.colorButtons.Select(button => button.Label)];
        return panel.Node;
    }

    /// <summary>The cells lie so close that stars alone would not tell which of them is meant.</summary>
    private static void AddHintDisc(Node hint, float cellSize)
    {
        var size = cellSize * 1.04f / hint.LocalScale.X;
        hint.AddImage("Disc", WidgetArt.Dot, size, size).Tinted(Palette.Yellow).Untouchable();
        hint.MakeFirstSibling();
    }

    /// <summary>Crayons beckon, since nothing can be coloured before one is picked.</summary>
    private static UiButton AddCrayon(UiImage box, int place)
    {
        var crayon = box.AddImage($"Crayon{place + 1}").Sized(230, 230).Tinted(Rgba.Clear).At(0, 236 - 228 * place);
        var ring = crayon.AddImage("Ring", WidgetArt.Dot, 204, 204).Tinted(Palette.Yellow).Untouchable().Hidden();
        crayon.AddCaption("", 200, margin: 0);
        crayon.Node.Plays(new MotionClip("Beckon", 1.6f + 0.2f * place).Looping().Sway("Text", 7));
        crayon.Node.Pops<TweenPanel>();

        // The size of the picked crayon alone hardly tells which it is.
        crayon.Node.EachFrame(() =>
            ring.Node.SetActive(crayon.GetAbove<ColouringTemplate>()?.selectedColorIndex == place)
        );
        return crayon.AsButton();
    }
}
