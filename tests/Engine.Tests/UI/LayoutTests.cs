/*
 * Checks where rectangles end up, through anchors, nested canvases, stacks, grids, arcs and
 * fitters. Boxes come from the fixture and are 200 by 200 unless a size is given, so the expected
 * numbers follow from sizes, spacing and the 1920 by 1080 screen. Anchors answer at once, while
 * stacks, grids and arcs are arranged during a frame; their tests therefore step the world before
 * reading positions.
 */
namespace Marrowvale.Engine.Tests.UI;

public sealed class LayoutTests : UiFixture
{
    [Fact]
    public void The_anchored_position_and_the_nodes_position_are_one_thing()
    {
        // Half the size of the screen, so one canvas unit is two pixels: (10, 20) from the lower
        // left corner is (20, 40) on the screen, and (200, 100) reads back as (100, 50).
        Canvas.ReferenceSize = new(960, 540);
        Canvas.Match = 1;
        var box = Box("Box");
        box.SetAnchors(Vec2.Zero, Vec2.Zero);
        box.AnchoredPosition = new(10, 20);
        Assert.Equal(new Vec2(20, 40), box.Node.Position.XY);

        box.Node.Position = new(200, 100, 0);
        Assert.Equal(new Vec2(100, 50), box.AnchoredPosition);
    }

    [Fact]
    public void Children_follow_their_anchors_when_the_parent_changes_or_is_exchanged()
    {
        var small = Box("Small");
        var large = Box("Large", at: new(100, 0), size: new(800, 600));
        var child = Box("Child", small);
        child.Stretch(10);
        var corner = Box("Corner", child, new(-5, -5));
        corner.SetAnchors(Vec2.One, Vec2.One);

        small.Width = 400;
        // The child loses 10 on each side of 400 by 200. Its upper right corner is at (960 + 190,
        // 540 + 90), and the -5 offsets give (1145, 625).
        Assert.Equal((new Vec2(380, 180), new Vec2(1145, 625)), (child.Size, corner.Node.Position.XY));

        Assert.Equal(new Vec2(780, 580), child.Node.Copy(large.Node).UiRect.Size);

        corner.Node.SetParent(large.Node, keepWorldPose: true);
        Assert.Equal(new Vec2(1145, 625), corner.Node.Position.XY);
        corner.Node.SetParent(small.Node, keepWorldPose: false);
        // Keeping the world place under the large box turned the offset into 1145 - 1460 and 625 -
        // 840. The move back without it retains those numbers, now measured from the small box.
        Assert.Equal(new Vec2(-315, -215), corner.AnchoredPosition);
    }

    [Fact]
    public void A_template_with_a_canvas_of_its_own_can_be_put_on_another()
    {
        var template = new Template(() =>
        {
            var root = new Node("Panel");
            root.UiRect.Stretch();
            return root.Add(() => new UiCanvas { ReferenceSize = new(960, 540) }).Node;
        });

        // As a root or beneath another canvas with a different scale, the panel must fill the
        // screen exactly.
        Assert.All(
            [template.Spawn(), template.Spawn(Canvas.Node)],
            copy => Assert.Equal(new Rect(0, 0, 1920, 1080), copy.UiRect.ScreenArea)
        );
    }

    [Fact]
    public void A_row_closes_gaps_lets_children_be_tweened_and_leaves_them_when_switched_off()
    {
        var row = Box("Row").Node.Add(() => new UiStack { Spacing = 20 });
        UiRect[] items = [Box("A", row), Box("B", row), Box("C", row)];
        // Steps before reading, since the row arranges its children in the frame.
        float[] Places()
        {
            World.Step();
            return [.. items.Select(item => item.AnchoredPosition.X)];
        }

        // Centres are 200 + 20 apart, and the three items are centred as a group.
        Assert.Equal([-220, 0, 220], Places());
        items[0].AnchoredPosition = new(-500, 0);
        // A child's own move does not set off a new arrangement, so a tween isn't overwritten.
        Assert.Equal([-500, 0, 220], Places());
        items[1].Node.SetActive(false);
        // Two active items now span 420, with centres at -110 and 110. The inactive B is left out
        // and keeps its old 0.
        Assert.Equal([-110, 0, 110], Places());
        row.Enabled = false;
        items[1].Node.SetActive(true);
        // B is active again, but a disabled row arranges nothing; enabling it below does so at
        // once for all three.
        Assert.Equal([-110, 0, 110], Places());
        row.Enabled = true;
        Assert.Equal([-220, 0, 220], Places());
    }

    [Fact]
    public void A_fitted_column_grows_with_its_wrapped_text_within_one_frame()
    {
        var column = Box("Column", size: new(300, 10))
            .Node.Add(() =>
                new UiStack
                {
                    Vertical = true,
                    FillsAcross = true,
                    Padding = 10,
                }
            );
        column.Node.Add<UiSizeFitter>().FitsHeight = true;
        // At a width of 2000 the text would not wrap. The column first has to narrow the label to
        // 300 - 20 = 280, and the label's height depends on that width.
        var label = Box("Text", column, size: new(2000, 10))
            .Node.Add(() => new UiLabel { Text = "several words that need some lines" });
        label.Node.Add<UiSizeFitter>().FitsHeight = true;
        var below = Box("Below", column);
        World.Step();

        Assert.InRange(label.Layout.Lines.Count, 2, 4);
        // The 220 is the lower box of 200 plus the padding of 10 above and below. Getting it after
        // one step proves that widths, wrapping and heights were settled in that order.
        Assert.Equal(label.Layout.Bounds.Height + 220, column.Node.UiRect.Height, 0.01f);
        Assert.Equal(label.Rect.ScreenArea.Bottom, below.ScreenArea.Top, 0.01f);
    }

    [Fact]
    public void Grids_fill_row_by_row_and_arcs_go_round()
    {
        var grid = Box("Grid", size: new(250, 400)).Node.Add(() => new UiGrid { Spacing = new(20, 20) });
        var arc = Box("Arc").Node.Add(() => new UiArc { StartAngle = 180, Step = 90 });
        // Names the parent of each item in turn: three for the grid, two for the arc.
        var items = new UiLayout[] { grid, grid, grid, arc, arc }
            .Select(parent => Box("Item", parent))
            .ToArray();
        World.Step();

        // The grid centres are 120 apart, so two columns take 220 of the 250 and a third doesn't
        // fit. On the arc, 180 degrees points left and the next 90 lead down, so angles run
        // anticlockwise.
        Assert.Equal(
            [(-60, 60), (60, 60), (-60, -60), (-100, 0), (0, -100)],
            items.Select(item => (Maths.RoundToInt(item.AnchoredPosition.X), Maths.RoundToInt(item.AnchoredPosition.Y)))
        );
    }
}
