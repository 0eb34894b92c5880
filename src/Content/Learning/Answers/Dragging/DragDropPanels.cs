/*
 * Builds the node trees of the drag-and-drop exercises and fills in the template fields through
 * which they are run. Each builder gets its panel from DragTiles.NewPanel, adds scenery first so
 * that it lies behind, then slots to topPanel and option cards to bottomPanel. The top panel is a
 * stack that places its children in the order they are added, so whatever must stand elsewhere is
 * taken out with OutsideLayout. Blackboard turns that stack into a column and builds its own slots
 * and option faces, because its tiles carry a question, an answer and a hint.
 */
using Brindle.MathsTemplate;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The six drag-and-drop panels, each a little scene of its own.</summary>
internal static class DragDropPanels
{
    private const float GroundY = -270;

    /// <summary>A train with a number in each wagon. Stars that grow or shrink show the order to load it in.</summary>
    public static Node Train()
    {
        const float SignsY = 348;
        var size = new TileSize(236, 214, 124);
        var panel = DragTiles.NewPanel<BrindleDragDropType_1>("Train", slotsY: 120);
        panel.AddScenery("Bridge", 0, -300);
        // The engine stays in the layout, so it must be added before the wagons to stand at the
        // head of the row.
        AddEngine(panel.topPanel);
        for (var i = 0; i < 5; i++)
        {
            var hollow = panel.AddSlot(DragArt.Carrier("Wagon", i), size).Node["Hollow"];
            var given = hollow.AddAnswerCard("Given", Tone.Cream, size.Width, size.Height).Node;
            // As first child of the hollow, the card lies behind the number and its trace.
            // GivenCard finds its tile by looking up the tree, so it must stay beneath the slot.
            given.Add<GivenCard>().Node.MakeFirstSibling();
        }
        panel.AddOptions(4, size);

        panel.isUsingTextMesh = true;
        panel.text1 = AddSign(-255);
        panel.text2 = AddSign(615);
        // Both rows of stars share one spot and start hidden, so only one should be shown at a
        // time.
        panel.increaseOB = [AddStars("Growing", 44, 116)];
        panel.decreaseOb = [AddStars("Shrinking", 116, 44)];
        return panel.Node;

        UiLabel AddSign(float x)
        {
            var sign = panel.topPanel.AddTile("Sign", Tone.Cream, 330, 116).At(x, SignsY).OutsideLayout().Hidden();
            sign.Node.Pops<TweenPanel>(delay: 1);
            return sign.AddCaption("", 56);
        }

        Node AddStars(string name, float first, float last)
        {
            var stars = panel.topPanel.AddRow(name, 20).At(180, SignsY).OutsideLayout().Hidden().Node;
            stars.Pops<TweenPanel>(delay: 1.3f);
            for (var i = 0; i < 5; i++)
            {
                // Five even steps: 44, 62, 80, 98 and 116, or the reverse. With four gaps of 20
                // the row is 480 wide, which fits the 540 between the two signs.
                var across = Maths.Lerp(first, last, i / 4f);
                stars.AddImage("Star", DragArt.Of("Carriers", "Star"), across, across);
            }
            return stars;
        }
    }

    /// <summary>A street in which each house has a number or a sum on its roof.</summary>
    public static Node Houses()
    {
        var size = new TileSize(336, 252, 132);
        var panel = DragTiles.NewPanel<BrindleDragDropType_2>("Houses", slotsY: 140);
        panel.AddScenery("Meadow", 0, GroundY);
        for (var i = 0; i < 3; i++)
        {
            // The hollow lies low so that a dropped tile leaves the roof readable: the tile's top
            // is at -120 + 126 = 6, the roof label's lower edge at 142 - 75 = 67.
            var house = panel.AddSlot(DragArt.Carrier("House", i + 2), size, hollowY: -120);
            house.upperParentPanel.Sized(350, 150).At(0, 142);
            house.upperParentText.Get<UiLabel>()!.FontSize = 96;
        }
        panel.AddOptions(3, size);
        return panel.Node;
    }

    /// <summary>Hot-air balloons, each waiting for the shape that is painted on it.</summary>
    public static Node Balloons()
    {
        var size = new TileSize(240, 214, 132);
        var panel = DragTiles.NewPanel<BrindleDragDropType_3>("Balloons", slotsY: 132);
        for (var i = 0; i < 3; i++)
        {
            var balloon = panel.AddSlot(DragArt.Carrier("Balloon", i + 2), size, hollowY: -170);
            balloon.upperParentPanel.Sized(190, 200).At(0, 130);
            // This dims the label itself. The trace watches the alpha of the group around it, so
            // the paleness here does not set it off.
            balloon.baseImage.Get<UiLabel>()!.Alpha = 0.3f;
        }
        panel.AddOptions(3, size);
        return panel.Node;
    }

    /// <summary>A line of boats with empty sails.</summary>
    public static Node Boats()
    {
        var size = new TileSize(306, 244, 132);
        var panel = DragTiles.NewPanel<BrindleDragDropType_4>("Boats", slotsY: 140);
        panel.AddScenery("Sea", 0, GroundY + 30);
        for (var i = 0; i < 4; i++)
        {
            panel.AddSlot(DragArt.Carrier("Boat", i + 1), size, hollowY: 24);
        }
        panel.AddOptions(4, size);
        return panel.Node;
    }

    /// <summary>Baskets in a meadow, beside a bear whose board says what to gather.</summary>
    public static Node Baskets()
    {
        var size = new TileSize(334, 214, 132);
        var panel = DragTiles.NewPanel<BrindleDragDropType_5>("Baskets", slotsY: 50);
        panel.AddScenery("Meadow", 0, GroundY + 30);
        for (var i = 0; i < 2; i++)
        {
            // Without a picture of its own, the slot is a clear area of 500 by 340 that still
            // takes drops, well beyond the 334 by 214 tile. What is seen of the basket comes from
            // the upper picture label, which reaches 60 past its layer on each side.
            var basket = panel.AddSlot(null, size, hollowY: -14).Sized(500, 340);
            basket.Get<UiImage>()!.Colour = Rgba.Clear;
            basket.upperParentImage.Stretched(-60).Get<UiLabel>()!.BestFit = false;
        }
        panel.AddOptions(5, size);

        // The row lays out the outer box, so the baskets keep their places while the board inside
        // it pops in.
        var board = panel.topPanel.AddBox("Wanted", 520, 340).AddBoard("Board", 440, 290);
        board.AddFriend(0);
        board.Node.Pops<TweenPanel>(delay: 1);
        panel.isUsingTextMesh = true;
        panel.questionTextOb = board.AddCardText(150, margin: 40).Hidden();
        panel.questionTextOb.Node.Pops<TweenPanel>();
        return panel.Node;
    }

    /// <summary>Sums on a blackboard, and a rabbit who holds out one answer after another.</summary>
    public static Node Blackboard()
    {
        const float BoardX = -250;
        var dealer = new Vec2(680, -90);
        var size = new TileSize(300, 184, 104);
        var panel = DragTiles.NewPanel<BrindleDragDropType_6>("Blackboard", slotsY: 0);
        panel.AddScenery("Blackboard", BoardX, 0);
        var column = panel.topPanel.Get<UiStack>()!;
        column.Vertical = true;
        // Replaces the padding that NewPanel set. Opposite values on facing sides move the column
        // 250 to the left and 26 up without changing its size.
        column.Padding = new Margins(BoardX, 26, -BoardX, -26);

        var tray = panel.topPanel.AddBoard("Tray", 420, 310).At(dealer.X, dealer.Y).OutsideLayout();
        tray.AddFriend(1, size: 1.2f);
        tray.Node.Pops<TweenPanel>(delay: 1);

        // One tile is out at a time, so all rest on the same spot.
        panel.OptionDummyPanelTransform.At(dealer.X, dealer.Y + 4).Get<UiStack>()!.Enabled = false;
        for (var i = 0; i < 3; i++)
        {
            AddChalkLine(panel.topPanel, size);
            var option = panel.AddOption(i, size);
            option.optionText = option.AddTileText(size.FontSize).Node;
            option.questionText = option.AddTileText(size.FontSize, "Question").Node;
            option.optionHint = option.AddTileText(size.FontSize, "Hint").Node.Add<UiGroup>();
        }
        return panel.Node;
    }

    /// <summary>
    /// Builds the engine with its driver and smoke. The clip finds the smoke by its node name, so
    /// "Smoke" must be the same in both places.
    /// </summary>
    private static void AddEngine(Node train)
    {
        var engine = train.AddImage("Engine", DragArt.Of("Carriers", "Engine"));
        engine.AddBox("Cab", 120, 10).At(91, -43).AddFriend(0, size: 0.62f);
        engine.AddImage("Smoke", DragArt.Of("Carriers", "Smoke")).At(-44, 176);
        engine.Untouchable().Node.Pops<TweenPanel>(delay: 1.5f);
        engine.Node.Plays(new MotionClip("Puff", 1.8f).Looping().Scale("Smoke", 1, 1.12, 1));
    }

    /// <summary>
    /// Builds one sum with its hollow as a slot. The whole line takes the drop, but the hollow is
    /// the drop slot. The sum is aligned right and ends at -170 + 300 = 130, and the hollow begins
    /// at 310 - 150 = 160, so sums of any length stop 30 short of it.
    /// </summary>
    private static void AddChalkLine(Node board, TileSize size)
    {
        var line = DragTiles.NewTile(board.AddImage("Slot").Sized(1160, 206).Tinted(Rgba.Clear));
        var hollow = line.AddImage("Hollow", DragArt.Of("Grounds", "ChalkBox"))
            .Sized(size.Width, size.Height)
            .At(310, 0);
        // The line pops in about a point 0.2 * 1160 = 232 right of its middle, near where the sum
        // meets the hollow.
        line.Node.UiRect.Pivot = new(0.7f, 0.5f);
        line.Node.Add(() => new BrindleDropHandler { dropSlot = hollow.Node });
        line.ParticleEffectObject = hollow.AddRightSpark();

        var sum = line.AddLabel("Question", "", 600, 170, size.FontSize).At(-170, 0).Aligned(Alignment.Right);
        line.questionText = sum.Bolded().Tinted(Palette.Cream).Set(label => label.Wraps = false).Node;

        // The label is far wider than the hollow, so the clip cuts it to a strip of 270.
        var window = hollow.AddBox("Blank", size.Width - 30, 70).At(0, -62).Node.Add<UiClip>();
        line.optionText = window.AddLabel("Dashes", "", 1400, 70).Bolded().Tinted(Palette.Cream).Node;

        var answer = hollow.AddTileText(size.FontSize, "Answer").Tinted(Palette.Yellow).Node;
        // The group must be added before AddTrace, which fetches it once and then reads its alpha
        // in each frame.
        line.optionHint = answer.Add<UiGroup>();
        hollow.AddTrace(answer, answer, size.FontSize).Tinted(Palette.Yellow);
    }
}
