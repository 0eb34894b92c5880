/*
 * Builds a matching exercise in which lines are drawn from a column of questions to a column of
 * options. Build adds one item to each column per row and collects them in the template's two
 * lists. AddItem makes what both kinds share, then AddHive adds the drag handler with its lines
 * and AddFlower the drop handler. Positions inside an item are measured from its node, where a
 * line starts or ends.
 */
using Brindle.MathsTemplate;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>Bees that the child flies from their hives to the right flowers, each leaving a trail of honey.</summary>
internal static class MatchLinePanel
{
    private const int Rows = 3;
    private const float CardHeight = 246;

    public static Node Build()
    {
        var panel = DragArt.NewPanel<BrindleMatchLineTemplate>("MatchLine");
        var lower = panel.lowerPanel.Hidden();

        // The flowers come first, so that bees and trails pass over them.
        panel.optionPanel = lower.AddColumn("Options", 16).At(430, 0).Node;
        panel.questionPanel = lower.AddColumn("Questions", 16).At(-170, 0).Node;
        for (var row = 0; row < Rows; row++)
        {
            panel.lineQuestionObjects.Add(AddHive(panel, row));
            panel.lineOptionObjects.Add(AddFlower(panel.optionPanel));
        }
        panel.brindleHand = lower.AddHintHand();
        panel.touchBlocker = panel.AddWideBlocker();
        return panel.Node;
    }

    /// <summary>
    /// Children are added from back to front: hive, hint line, trail, then the origin with the bee,
    /// which so stays on top of its own trail.
    /// </summary>
    private static BrindleLineObjectsClass AddHive(BrindleMatchLineTemplate panel, int row)
    {
        var item = AddItem(panel.questionPanel, AnswerLook.ToneOf(row), cardWidth: 560, cardX: -372);
        var node = item.sceneObject;
        node.AddImage("Hive", DragArt.Of("Bees", "Hive"));
        node.Untouchable();

        var line = item.brindleLineDragHandler = node.Add<BrindleLineDragHandler>();
        line.hintPanelCanvasGroup = node.AddBox("Hint").Node.Add<UiGroup>();
        line.HintLine = AddLine(line.hintPanelCanvasGroup, Palette.Violet.WithAlpha(0.5f), Palette.Cream);
        line.LinePanel = node.AddBox("Trail").Node;
        line.LineTemplate = AddLine(line.LinePanel, Rgba.Hex("#b9801e"), Palette.Yellow);
        line.DragParentTransform = node.AddBox("Origin").Node;
        line.LowerPanel = panel.lowerPanel;

        // The head reaches from the bee over the whole card, since a child also takes what is to be joined.
        const float before = 652,
            after = 150;
        var head = line.DragParentTransform.AddImage("Head").Sized(before + after, CardHeight).Tinted(Rgba.Clear);
        // The card spans -372 - 280 = -652 to -92, hence the 652, which must follow any change to
        // cardWidth or cardX. The pivot, at 652 of 802, keeps the origin under the bee.
        head.Rect.Pivot = new(before / (before + after), 0.5f);
        // The head's middle lies 251 left of its pivot, so the bee is moved 251 to the right, back
        // onto the origin.
        head.AddImage("Bee", DragArt.Of("Bees", "Bee"), 220, 220).At((before - after) / 2, 10).Untouchable();
        line.DragObject = head.Node;
        line.DragObject.Plays(new MotionClip("Hover", 1.5f + 0.2f * row).Looping().Sway("Bee", 6));
        return item;
    }

    private static BrindleLineObjectsClass AddFlower(Node column)
    {
        var item = AddItem(column, Tone.Yellow, cardWidth: 360, cardX: 240);
        var flower = item.sceneObject.AddImage("Flower", DragArt.Of("Bees", "Flower"), 250, 250).Node;
        item.brindleLineDropHandler = item.sceneObject.Add(() => new BrindleLineDropHandler { DropPoint = flower });
        return item;
    }

    /// <summary>An item's node is where its line starts or ends, so that this point stands still while it pops in.</summary>
    private static BrindleLineObjectsClass AddItem(Node column, Tone tone, float cardWidth, float cardX)
    {
        // The column lays out this narrow box only. The card hangs out to one side of it and does
        // not shift the line's end.
        var node = column.AddBox("Item", 200, CardHeight).Hidden().Node;
        node.Add<UiGroup>();
        var card = node.AddAnswerCard("Card", tone, cardWidth, CardHeight).At(cardX, 0);
        var shown = node.Add<BrindleLineDrawObject>();
        shown.displayText = card.AddCardText(140).Stretched(50, 32, 50, 18);
        shown.overlayText = card.AddLabel("Overlay", "", cardWidth - 100, 50).Anchored(Alignment.Bottom, 0, 56);
        shown.questionSceneObjectBlock = card.Node;
        shown.particleFX = card.AddRightSpark();
        return new()
        {
            sceneObject = node,
            BrindleLineDrawObject = shown,
            tweenPanel = node.Pops<TweenPanel>(),
        };
    }

    /// <summary>
    /// Makes a line of no length, with its pivot at the left end, so that it grows and turns from
    /// its start. Rim and core stretch with it: they are 22 and 14 high, which leaves 4 of rim on
    /// either side.
    /// </summary>
    private static UiRect AddLine(Entity parent, Rgba rim, Rgba core)
    {
        var line = parent.AddBox("Line", 0, 10);
        line.Pivot = new(0, 0.5f);
        line.AnchoredPosition = Vec2.Zero;
        line.AddImage("Rim").Tinted(rim).Stretched(0, -6, 0, -6);
        line.AddImage("Core").Tinted(core).Stretched(0, -2, 0, -2);
        return line.Untouchable();
    }
}
