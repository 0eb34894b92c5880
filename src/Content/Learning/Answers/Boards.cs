/*
 * Builds five alternative question boards in one area and returns a QuestionBoards that holds
 * their panels and the labels to fill. All five panels start hidden, and the caller's component
 * decides which to show. The parts of a board pop up one after another, timed by the delays given
 * to Popping. FactorCell is separate: it makes the single cell from which the factor lists are
 * filled.
 */
using Brindle.MathsTemplate;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The boards that show a question above option buttons or a slider, one for each layout.</summary>
internal static class Boards
{
    private const float Height = 520;
    private const float CellSize = 136;

    /// <summary>
    /// The area is pivoted at its top edge, so a smaller scale pulls the bottom up and leaves the
    /// top at 150. At a scale of 0.8 the 520 units of height become 416.
    /// </summary>
    public static QuestionBoards AddTo(Node root, float scale = 1)
    {
        var area = root.AddBox("Boards", 1500, Height).At(20, 150).Pivoted(Alignment.Top).Node;
        area.LocalScale = Vec3.One * scale;
        // As first sibling the boards are drawn behind whatever else the root already holds.
        area.MakeFirstSibling();
        var boards = new QuestionBoards();
        AddSingle(boards, boards.type1Panel = AddPanel(area, "Type1"));
        AddLineAndPair(boards, boards.type2Panel = AddPanel(area, "Type2"));
        AddPair(boards, boards.type3Panel = AddPanel(area, "Type3"));
        AddCode(boards, boards.type4Panel = AddPanel(area, "Type4"));
        AddFactorLists(boards, boards.type5Panel = AddPanel(area, "Type5"));
        return boards;
    }

    /// <summary>
    /// Built under the general root, not in a list, so that it can serve as a template. Its side is
    /// CellSize, which the grids in AddFactorList also reckon with.
    /// </summary>
    public static Node FactorCell()
    {
        var cell = Ui.Root.AddPanel("Factor", Palette.Sand, CellSize, CellSize).PoppingIn();
        cell.AddCaption("", 84, margin: 6);
        return cell.Untouchable().Node;
    }

    private static Node AddPanel(Node area, string name) => area.AddLayer(name).Hidden().Node;

    /// <summary>
    /// Returns the part with its own type, so a chain can go on with calls that need a board, a
    /// well or a label.
    /// </summary>
    private static T Popping<T>(this T part, float delay = 0)
        where T : Component => part.Set(it => it.Node.Pops<TweenPanel>(delay));

    private static void AddSingle(QuestionBoards boards, Node panel) =>
        boards.type1Question = panel.AddBoard("Board", 1400, Height - 20).Popping().AddCardText(230, margin: 56);

    /// <summary>
    /// The board comes first, then the left half after 0.9 and the right half after 1.6, in reading
    /// order.
    /// </summary>
    private static void AddLineAndPair(QuestionBoards boards, Node panel)
    {
        var board = panel.AddBoard("Board", 1400, Height).Popping();
        boards.type2TopText = AddText(board, "Top", 1100, 190, 160).At(0, 134);
        boards.type2LeftText = AddHalf("Left", x: -316, delay: 0.9f);
        boards.type2RightText = AddHalf("Right", x: 316, delay: 1.6f);

        UiLabel AddHalf(string name, float x, float delay) =>
            AddText(board.AddWell(name, 600, 236).At(x, -86).Popping(delay), "Text", 560, 224, 110);
    }

    private static void AddPair(QuestionBoards boards, Node panel)
    {
        boards.type3LeftText = panel.AddBoard("Left", 660, 470).At(-440, 0).Popping().AddCardText(176, margin: 44);
        // The plus appears between the two boards in time as well as in place: 0, then 0.6, then
        // 1.2.
        panel.AddTitle("Plus", "+", 180, 220).Tinted(Palette.Yellow).Popping(delay: 0.6f);
        boards.type3RightText = panel.AddBoard("Right", 660, 470).At(440, 0).Popping(1.2f).AddCardText(176, margin: 44);
    }

    private static void AddCode(QuestionBoards boards, Node panel)
    {
        var board = panel.AddBoard("Board", 1500, Height).Popping();
        (boards.type4FieldImg1, boards.type4FieldValue1) = AddCodeRow(board, 0);
        (boards.type4FieldImg2, boards.type4FieldValue2) = AddCodeRow(board, 1);
        (boards.type4FieldImg3, boards.type4FieldValue3) = AddCodeRow(board, 2);
        // Continues the rhythm of the rows, which pop up at 0.7, 1.6 and 2.5. If the number of
        // rows or their step changes, this delay has to change too.
        boards.type4Question = AddText(board, "Question", 820, 300, 170).At(260, 10).Popping(delay: 3.4f);
    }

    /// <summary>
    /// Builds one line of the key, a picture, an equals sign and a value, and returns the two
    /// labels that vary. Rows 0, 1 and 2 sit at 152, 8 and -136. The picture is a text label as
    /// well, so it is set through its text like the value.
    /// </summary>
    private static (UiLabel Picture, UiLabel Value) AddCodeRow(UiImage board, int row)
    {
        var well = board.AddWell($"Row{row + 1}", 460, 134).At(-440, 152 - 144 * row).Popping(delay: 0.7f + 0.9f * row);
        AddText(well, "Equals", 90, 130, 96).At(-20, 0).Text = "=";
        return (AddText(well, "Picture", 140, 130, 116).At(-140, -2), AddText(well, "Value", 180, 130, 100).At(120, 0));
    }

    private static void AddFactorLists(QuestionBoards boards, Node panel)
    {
        (boards.type5leftHeading, boards.type5_leftPanelLayout) = AddFactorList(panel, "Left", x: -370);
        (boards.type5rightHeading, boards.type5_rightPanelLayout) = AddFactorList(panel, "Right", x: 370);
        // The panel fields hold the nodes of the very grids stored in the layout fields, so hiding
        // a panel hides its cells but not the board round them.
        boards.type5_leftPanel = boards.type5_leftPanelLayout.Node;
        boards.type5_rightPanel = boards.type5_rightPanelLayout.Node;
    }

    private static (UiLabel Heading, UiGrid Cells) AddFactorList(Node panel, string name, float x)
    {
        var board = panel.AddBoard(name, 660, Height).At(x, 0).Popping();
        // The size fits exactly three columns and two rows: 3 × 166 + 2 × 16 = 530 wide and 2 ×
        // 136 + 16 = 288 high. A seventh factor would start a third row outside this area.
        var cells = board.AddGrid("Factors", 3, new(CellSize + 30, CellSize), spacing: 16).Sized(530, 288).At(0, -62);
        cells.Alignment = Alignment.TopLeft;
        cells.AlignsLastRow = false;
        // The heading starts hidden while the grid does not, so it has to be shown separately from
        // the cells.
        return (AddText(board, "Heading", 400, 150, 120).At(0, 160).PoppingIn().Hidden(), cells);
    }

    private static UiLabel AddText(Entity parent, string name, float width, float height, float fontSize) =>
        parent.AddLabel(name, "", width, height, fontSize).Bolded().Set(label => label.Wraps = false);
}
