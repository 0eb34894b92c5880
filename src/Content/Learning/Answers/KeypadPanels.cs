/*
 * Builds number-entry exercises: a desk with the question, a field for what is typed, a hint
 * bubble and a block of keys. OneDigit and Decimals share InALine and differ in template, key
 * count and field width, while InColumns sets the sum out on paper. Both layouts call NewPad
 * first, since the other helpers hang their nodes on its desk and store them in the pad's fields.
 * Field and casing start at zero scale and the bubble hidden, so showing the desk alone does not
 * reveal them.
 */
using Brindle.MathsTemplate;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The keypads: a sum on a board or on a sheet of paper, and a toy calculator's keys.</summary>
internal static class KeypadPanels
{
    private const float FigureSize = 150;
    private const float FieldHeight = 210;
    private const float KeyGap = 18;
    private const int Digits = 10;

    public static Node OneDigit() => InALine<BrindleKeyBoardMech>(keys: Digits, fieldWidth: 220);

    public static Node Decimals() => InALine<BrindleKeyBoardMech_Type_3>(keys: Digits + 1, fieldWidth: 400);

    public static Node InColumns()
    {
        const float onesEdge = 206;
        var pad = NewPad<BrindleKeyBoardMech_Type_2>(out var desk);
        var paper = desk.AddImage("Paper", AnswerLook.Picture("paper"), 760, 800).At(-250, 10).Untouchable();
        pad.QuestionHolder = AddLine("Top", onesEdge, 210);
        pad.QuestionSignHolder = AddLine("Sign", -190, 50);
        pad.QuestionHolderBottom = AddLine("Bottom", onesEdge, 50);
        paper.AddImage("Rule", WidgetArt.Bar, 560, 12).Tinted(Palette.Ink).At(0, -56).Set(it => it.BorderScale = 0.25f);

        // The field's right edge is at 6 + 240 = 246. With the inset of 40 set below, typed
        // figures end at 206, in line with the ones of the rows above.
        AddField(pad, paper, width: 480).At(onesEdge + 40 - 240, -196);
        // This must follow AddField, which creates the label and stretches it over the whole
        // field.
        pad.ValueHolderText.Aligned(Alignment.Right).Stretched(40, 0, 40, 0);
        AddHintBubble(pad, desk, x: -730, y: -190);
        AddKeys(pad, desk, Digits, columns: 3, new(176, 160)).At(520, 10);
        return pad.Node;

        // Takes the right edge, not the middle: a row 400 wide, centred at right - 200, ends at
        // that edge.
        Node AddLine(string name, float right, float y) =>
            paper.AddRow(name).Sized(400, 180).At(right - 200, y).Set(row => row.Alignment = Alignment.Right).Node;
    }

    private static Node InALine<T>(int keys, float fieldWidth)
        where T : BrindleKeyBoardMech, new()
    {
        var pad = NewPad<T>(out var desk);
        var line = desk.AddBoard("Board", 1760, 340).At(20, 236).AddRow("Line", spacing: 44).At(0, 8);
        pad.QuestionHolder = line.AddRow("Cells", spacing: 40).Fitted(width: true).Node;
        AddField(pad, line, fieldWidth);
        AddHintBubble(pad, desk, x: 790, y: -250);
        // Half the keys, rounded up, gives two rows: 10 keys make 5 columns, 11 make 6 with one
        // place left empty.
        AddKeys(pad, desk, keys, columns: (keys + 1) / 2, new(172, 170)).At(0, -190);
        return pad.Node;
    }

    /// <summary>The desk holds all that is seen, and is there only while a question is.</summary>
    private static T NewPad<T>(out Node desk)
        where T : BrindleKeyBoardMech, new()
    {
        var pad = Ui.Screen("Keypad").Add<T>();
        // A lambda cannot capture an out parameter, so the desk is also kept in a local.
        var shown = desk = pad.AddLayer("Desk").Hidden().Node;
        pad.totalCorrectOptions.Bind(_ => shown.SetActive(true));
        pad.onTemplateComplete.Bind(desk.Pops<TweenPanel>().CloseDisable);
        pad.brindleKeyBoardMechQuestionText = new(Cell);
        return pad;
    }

    /// <summary>
    /// Makes one cell of the question, outside the pad and at zero scale. The row takes its width
    /// from the upper figures, which neither wrap nor shrink. The lower label is outside the
    /// layout, so a long one does not push the cells apart.
    /// </summary>
    private static Node Cell()
    {
        var row = Ui.Root.AddRow("Cell").Fitted(width: true);
        row.Node.LocalScale = Vec3.Zero;
        var upper = row.AddHeading("Upper", "", 200, FigureSize).Fitted(width: true, height: false);
        upper.Wraps = false;
        upper.BestFit = false;
        var lower = row.AddLabel("Lower", "", 240, 60).OutsideLayout().Anchored(Alignment.Bottom, 0, 0);
        return row
            .Node.Add(() =>
                new BrindleKeyBoardMechQuestionText { QuestionHeadreText = upper, QuestionFootText = lower }
            )
            .Node;
    }

    private static Node AddField(BrindleKeyBoardMech pad, Entity parent, float width)
    {
        var field = parent.AddImage("Field", WidgetArt.Field, width, FieldHeight).Untouchable();
        field.AddImage("Frame", WidgetArt.Frame).Tinted(Palette.Orange).Stretched(-4).Untouchable();
        field.Node.LocalScale = Vec3.Zero;
        pad.ValueHolderText = field.AddCaption("", FigureSize, name: "Typed").Stretched().Tinted(Palette.LinkInk);
        pad.ValueHolderText.Wraps = false;

        // Stretched like the orange frame and added after it, the red one covers it when shown.
        var mark = field.AddImage("WrongMark", WidgetArt.Frame).Tinted(Palette.Red).Stretched(-4);
        mark.AddBadge("Cross", Icon.Close, Tone.Red, 96).Anchored(Alignment.TopRight, -10, -10);
        pad.WrongAnswerObj = mark.Untouchable().Hidden().Node;
        pad.Spark = field.AddRightSpark();
        return pad.InputHolder = field.Node;
    }

    private static void AddHintBubble(BrindleKeyBoardMech pad, Node desk, float x, float y)
    {
        var bubble = desk.AddAnswerCard("Hint", Tone.Yellow, 330, 210).At(x, y).PoppingIn();
        // Both fields hold the same label, so a text written through one replaces what the other
        // wrote.
        pad.AnswerTmpText = pad.HintText = bubble.AddCardText(130, margin: 22);
        bubble.AddFriend(0);
        bubble.AddHintSpark(380, 250).SetActive(true);
        pad.AnswerObj = bubble.Untouchable().Hidden().Node;
    }

    private static Node AddKeys(BrindleKeyBoardMech pad, Node desk, int count, int columns, Vec2 keySize)
    {
        // Rounds up, so a last row that is not full still counts: 10 keys in 3 columns need 12 / 3
        // = 4 rows.
        var rows = (count + columns - 1) / columns;
        // Each key counts with one gap, and the rest is margin: 3 * 194 + 60 = 642 by 4 * 178 + 76
        // = 788 for the keys beside the paper.
        var size = new Vec2(columns, rows) * (keySize + Vec2.One * KeyGap) + new Vec2(60, 76);
        var casing = desk.AddAnswerCard("Keys", Tone.Blue, size.X, size.Y);
        casing.Node.LocalScale = Vec3.Zero;
        // Puts the casing behind all else on the desk, although it is added last.
        casing.Node.MakeFirstSibling();
        var grid = casing.AddGrid("Grid", columns, keySize, KeyGap).At(0, 8);
        Tone[] tones = [Tone.Yellow, Tone.Green, Tone.Orange, Tone.Teal];
        for (var i = 0; i < count; i++)
        {
            var key = grid.AddTileButton($"Key{i + 1}", "", tones[i % tones.Length], keySize.X, keySize.Y);
            var label = key.Label.Stretched(0, 14, 0, 0).Set(it => it.FontSize = 116);
            // The label is declared inside the loop, so each key passes its own. It is still empty
            // here, which is why the label is handed over and not its text.
            key.OnClick(() => pad.OnKeyPress(label));
            pad.Keys.Add(label);
        }
        return pad.keyBoard = casing.Node;
    }
}
