/*
 * Builds the answer panels on which the child taps an option: rows, columns, grids, balloons,
 * comparison signs, buttons under a board, and dealt cards. Each public method creates a panel
 * component, fills the fields it works with, and returns its node. Most get their panel from
 * OptionSlots and register each option as a slot, together with the layouts it can sit in.
 * DealtCards goes its own way, with fixed spots and a template for the card. The options are
 * mostly left blank here and are filled in for each question.
 */
using Brindle.MathsTemplate;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The panels whose options are cards and balloons to tap.</summary>
internal static class ButtonPanels
{
    /// <summary>
    /// The number of options built for most panels here. It matches the four friends in AnswerLook,
    /// so no animal appears twice on one panel.
    /// </summary>
    private const int Slots = 4;

    public static Node Row()
    {
        // One size for each number of options, from one to four. Four cards of 410 with three gaps
        // of 44 need 1772 units, while four of 560 would need 2372.
        var panel = RowOrColumn("Row", [new(560, 480), new(560, 480), new(500, 440), new(410, 390)]);
        var layouts = panel.AddLayouts(name => panel.lowerPanel.AddRow(name, 44).At(20, -50));
        for (var i = 0; i < Slots; i++)
        {
            var slot = panel.AddCardSlot(layouts, new(480, 440), fontSize: 230);
            slot.m_buttonObject.AddFriend(i, size: 1.15f);
        }
        return panel.Node;
    }

    public static Node Column()
    {
        // Here it is the height that shrinks: four cards of 188 with three gaps of 14 take 794.
        var panel = RowOrColumn("Column", [new(1200, 300), new(1200, 300), new(1140, 240), new(1060, 188)]);
        var layouts = panel.AddLayouts(name => panel.lowerPanel.AddColumn(name, 14).At(40, 20));
        for (var i = 0; i < Slots; i++)
        {
            var slot = panel.AddCardSlot(layouts, new(1100, 220), fontSize: 150);
            slot.m_buttonText.Stretched(40, 30, 40, 14);
            // Even places get their animal on the left and odd ones on the right, so neighbours in
            // the column do not crowd each other.
            slot.m_buttonObject.AddSideFriend(i, size: 0.75f);
        }
        return panel.Node;
    }

    public static Node Grid()
    {
        var panel = OptionSlots.NewPanel<FourOptionGridPanel>("Grid");
        panel.buttonSprite = [AnswerLook.Card(Tone.Orange), AnswerLook.Card(Tone.Teal)];

        // The panel's fixed places are 475 apart round (2, -24), which is more than the answer area holds.
        var square = panel.lowerPanel.AddBox("Square").At(0, 40).Node;
        square.LocalScale = Vec3.One * 0.86f;
        var size = new Vec2(450, 450);
        var places = square.AddBox("Places").Node;
        // Cells of 450 with a spacing of 25 are 475 apart, and the offset is (2, -24), so the grid
        // agrees with the panel's fixed places. Change the size, the spacing or the offset alone
        // and the two drift apart.
        panel.buttonPanel = square.AddGrid("Options", 2, size, spacing: 25).At(2, -24).Node;
        for (var i = 0; i < Slots; i++)
        {
            // The grid takes the part that a row or column layout has in the other panels, so the
            // pair of places and grid is passed by hand instead of coming from AddLayouts.
            var slot = panel.AddCardSlot((places, panel.buttonPanel), size, fontSize: 260);
            slot.m_buttonText.Stretched(46, 46, 46, 30);
            slot.m_buttonObject.AddSideFriend(i, size: 1.2f);
        }
        return panel.Node;
    }

    /// <summary>
    /// Ten balloons in two rows of five. The rows and the places have to exist before AddRow runs,
    /// because the local function uses them.
    /// </summary>
    public static Node Balloons()
    {
        const int inRow = 5;
        var panel = OptionSlots.NewPanel<TenOptionPanel>("Balloons");
        var rows = panel.lowerPanel.AddColumn("Rows", spacing: 0).At(20, 10);
        var places = panel.lowerPanel.AddBox("Places").Node;
        panel.grid1 = AddRow("Grid1", firstTone: 0);
        // Starting three tones further on keeps balloons in the same column apart in colour: the
        // upper row begins with orange, the lower with green.
        panel.grid2 = AddRow("Grid2", firstTone: 3);
        return panel.Node;

        Node AddRow(string name, int firstTone)
        {
            // Five balloons of 297 and four gaps of 44 come to 1661, which fits the width of 1700.
            var row = rows.AddRow(name, spacing: 44).Sized(1700, 400).Node;
            for (var i = 0; i < inRow; i++)
            {
                var balloon = row.AddImage("Option", AnswerLook.Balloon(AnswerLook.ToneOf(firstTone + i)), 297, 400);
                var text = balloon.AddHeading("Text", "", 190, 132).At(0, 60).Set(label => label.Wraps = false);
                var slot = panel.AddSlot(balloon, text, places);
                slot.m_tweenPanel.enableWithAlpha = true;
                slot.m_tweenButton.notCopyDummyTransform = true;
                // The time of the sway grows by 0.3 with each balloon, from 2.8 to 4.0 in the
                // upper row, so the balloons of a row do not swing in step.
                balloon.Node.Plays(new MotionClip("Drift", 2.8f + 0.3f * (i + firstTone)).Looping().Sway("", 3));
            }
            return row;
        }
    }

    public static Node Signs()
    {
        var panel = OptionSlots.NewPanel<GreateLessButtonTemplate>("Signs");
        panel.totalOptions = 3;
        // The amounts are centred at -490 and 530, which is 510 to either side of the gap at 20.
        // Their inner edges leave 340 units free for the 230 of the gap's picture.
        panel.questionTextLeft = AddAmount(panel.lowerPanel, "Left", x: -490, delay: 0.2f);
        panel.questionTextRight = AddAmount(panel.lowerPanel, "Right", x: 530, delay: 0.7f);
        panel.buttonTargetPos = panel
            .lowerPanel.AddImage("Gap", AnswerLook.Picture("place"), 230, 230)
            .At(20, 170)
            .Node;
        panel.buttonTargetPos.Untouchable().Pops<TweenPanel>(delay: 1.2f);

        // Has to be set before AddLayouts, whose callback adds its row to this panel.
        panel.m_bottomPanel = AddBottomPanel(panel, y: -230);
        var layouts = panel.AddLayouts(name => panel.m_bottomPanel.AddRow(name, 70));
        foreach (var sign in (string[])["<", "=", ">"])
        {
            var label = panel.AddCardSlot(layouts, new(250, 250), fontSize: 220).m_buttonText;
            label.Stretched(0, -20, 0, -44);
            // Turned off before the text is set, since a lone < could otherwise be taken for the
            // start of a markup tag.
            label.RichText = false;
            label.Text = sign;
        }
        return panel.Node;
    }

    public static Node BoardAndButtons()
    {
        var panel = OptionSlots.NewPanel<ButtonMechanismPanel>("BoardAndButtons");
        // AddTo moves the boards to the back of the panel, so the buttons made further down are
        // drawn over them.
        panel.boards = Boards.AddTo(panel.Node);
        // Passes the method itself, not a finished cell, so the cell is made by whoever holds the
        // template.
        panel.numbertemplate = new(Boards.FactorCell);
        panel.whiteColor = Rgba.White;
        panel.pinkColor = Rgba.Hex("#cf3f7e");

        panel.m_bottomPanel = AddBottomPanel(panel, y: -290);
        var layouts = panel.AddLayouts(name => panel.m_bottomPanel.AddRow(name, 48));
        for (var i = 0; i < Slots; i++)
        {
            panel.AddCardSlot(layouts, new(330, 240), fontSize: 140);
        }
        return panel.Node;
    }

    /// <summary>Four playing cards, and a hand for the child who hesitates.</summary>
    public static Node DealtCards()
    {
        var panel = Ui.Screen("DealtCards").Add<Interactive_Mech>();
        panel.interactive_MechQuestionText = new(DealtCard);
        // The spots stand 450 apart, at -655, -205, 245 and 695. They alternate between a height
        // of -30 with a turn of 3 and a height of 40 with a turn of -3, which gives the look of
        // cards dealt by hand.
        panel.QuestionHolder =
        [
            .. Enumerable
                .Range(0, Slots)
                .Select(i =>
                    panel.AddBox($"Spot{i + 1}").At(20 + (i - 1.5f) * 450, i % 2 * 70 - 30).Turned(i % 2 * -6 + 3).Node
                ),
        ];
        panel.brindleHoverHandHandler = panel.AddHintHand();
        return panel.Node;
    }

    /// <summary>
    /// Makes one card for the template above. The component is created together with its text,
    /// button and sparks, so its fields are filled from the start.
    /// </summary>
    private static Node DealtCard()
    {
        const float width = 400,
            height = 520;
        var face = Ui.Root.AddImage("Card", AnswerLook.Picture("playing-card"), width, height);
        // At a scale of zero the card cannot be seen until something scales it up.
        face.Node.LocalScale = Vec3.Zero;
        return face
            .Node.Add(() =>
                new Interactive_MechQuestionText
                {
                    QuestionText = face.AddCardText(220, margin: 36),
                    clicker = face.Node.Add(() => new UiButton { PressedScale = 0.94f }),
                    HintsSpark = face.AddHintSpark(width, height),
                    Spark = face.AddRightSpark(1.2f),
                }
            )
            .Node;
    }

    /// <summary>
    /// Shared start of Row and Column, which differ in their sizes and layout. The four card faces
    /// are set here as sprites, in an order of colours of their own that does not follow ToneOf.
    /// </summary>
    private static RowColumnButtonTemplate RowOrColumn(string name, Vec2[] sizes)
    {
        var panel = OptionSlots.NewPanel<RowColumnButtonTemplate>(name);
        panel.buttonSprite = [.. ((Tone[])[Tone.Red, Tone.Orange, Tone.Violet, Tone.Blue]).Select(AnswerLook.Card)];
        panel.buttonSizesAccordingToTotalButton = sizes;
        return panel;
    }

    /// <summary>
    /// Returns the label, not the board, because the panel only has to write the amount. The board
    /// pops up as a whole, with the text on it.
    /// </summary>
    private static UiLabel AddAmount(Node parent, string name, float x, float delay)
    {
        var board = parent.AddBoard(name, 680, 440).At(x, 170);
        board.Node.Pops<TweenPanel>(delay);
        return board.AddCardText(165, margin: 42);
    }

    /// <summary>The bottom panel only fades in: the options on it must keep their places while they pop up.</summary>
    private static TweenPanel AddBottomPanel(ButtonTemplate panel, float y) =>
        panel
            .lowerPanel.AddBox("BottomPanel")
            .At(20, y)
            .Node.Enters<TweenPanel>(TweenPanel.ShowEffect.Alpha, 0.2f, Ease.Linear);
}
