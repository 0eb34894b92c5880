/*
 * Builds containers that place their children by a stack or a grid, either bare or inside a scroll
 * view. Both scrolling kinds start from AddScrollView, which makes the clipped viewport, the
 * content and the bar; they then fit the content to its items along the scrolling axis and put the
 * layout on it. Items belong in the view's Content, since children of the view itself would
 * neither be arranged nor scroll.
 */
namespace Marrowvale.Content.Widgets;

/// <summary>Adds what arranges other things: rows, columns, grids and lists that scroll.</summary>
public static class Lists
{
    // Room for the shadows, frames and ticks that stick out of a list's items.
    private const float ListPadding = 28;
    /// <summary>
    /// The strip beside the viewport that holds the bar. It is set aside whether or not the bar
    /// shows, so items do not change width when it appears.
    /// </summary>
    private const float BarRoom = 44;

    extension(Entity? parent)
    {
        /// <summary>A row that centres its children. They may reach beyond its rectangle.</summary>
        public UiStack AddRow(string name, float spacing = 32) =>
            parent.AddBox(name).Node.Add(() => new UiStack { Spacing = spacing });

        public UiStack AddColumn(string name, float spacing = 24) =>
            parent.AddRow(name, spacing).Set(column => column.Vertical = true);

        public UiGrid AddGrid(string name, int columns, Vec2 cell, float spacing = 24) =>
            parent
                .AddBox(name)
                .Node.Add(() =>
                    new UiGrid
                    {
                        Columns = columns,
                        CellSize = cell,
                        Spacing = Vec2.One * spacing,
                        AlignsLastRow = true,
                    }
                );

        /// <summary>A column of full-width items, or a row, that scrolls. Add them to its <c>Content</c>.</summary>
        public UiScrollView AddScrollList(
            string name,
            float width,
            float height,
            bool horizontal = false,
            float spacing = 20
        )
        {
            var view = parent.AddScrollView(name, width, height, horizontal);
            // Only the scrolling axis is fitted to the items; across it, the content's anchors
            // already tie it to the viewport. Items of a column are widened to fill it, but those
            // of a row keep their own height.
            view.Content.Fitted(horizontal, !horizontal)
                .Node.Add(() =>
                    new UiStack
                    {
                        Vertical = !horizontal,
                        FillsAcross = !horizontal,
                        Spacing = spacing,
                        Padding = ListPadding,
                    }
                );
            return view;
        }

        /// <summary>A grid of as many columns as fit, which scrolls down, or of some rows, which scrolls sideways.</summary>
        public UiScrollView AddScrollGrid(
            string name,
            float width,
            float height,
            Vec2 cell,
            int rows = 0,
            float spacing = 28
        )
        {
            // The row count also picks the direction: 0 scrolls down, anything above scrolls
            // sideways. Scrolling down at a width of 1000, the bar takes 44 and the padding twice
            // 28, which leaves 900: four cells of 200 with gaps of 28 need 884, so four columns
            // fit.
            var view = parent.AddScrollView(name, width, height, horizontal: rows > 0);
            view.Content.Fitted(rows > 0, rows == 0)
                .Node.Add(() =>
                    new UiGrid
                    {
                        Rows = rows,
                        CellSize = cell,
                        Spacing = Vec2.One * spacing,
                        Padding = ListPadding,
                    }
                );
            return view;
        }

        /// <summary>A bare scroll view, with "Viewport/Content" and a "Scrollbar" that shows when it is needed.</summary>
        public UiScrollView AddScrollView(string name, float width, float height, bool horizontal = false)
        {
            var area = parent.AddImage(name).Sized(width, height).Tinted(Rgba.Clear);
            var viewport = area.AddBox("Viewport").Stretched(0, horizontal ? BarRoom : 0, horizontal ? 0 : BarRoom, 0);
            viewport.Node.Add<UiClip>();
            var content = viewport.AddBox("Content");
            // The pivot and anchors hold the content at its beginning, the left edge or the top,
            // so it grows away from there as items are added. Across the scrolling axis the
            // anchors span the viewport.
            content.Pivot = horizontal ? new(0, 0.5f) : new(0.5f, 1);
            content.SetAnchors(horizontal ? new(0, 0) : new(0, 1), horizontal ? new(0, 1) : new(1, 1));
            // Along the scrolling axis the anchors coincide, so this alone gives the content its
            // length: at first the size of the view. The lists above fit it to their items;
            // whoever uses the bare view sizes it.
            content.ExtraSize = horizontal ? new(width, 0) : new(0, height);
            // The bar hangs on the outer area, not on the viewport, where it would be clipped and
            // lie over the items.
            var bar = AddBar(area, horizontal);
            return area.Node.Add(() =>
                new UiScrollView
                {
                    Content = content,
                    Bar = bar,
                    Horizontal = horizontal,
                    Vertical = !horizontal,
                }
            );
        }
    }

    private static UiScrollBar AddBar(UiImage view, bool horizontal)
    {
        // Centres the bar in its strip: (44 - 24) / 2 leaves 10 on either side.
        const float thickness = 24,
            gap = (BarRoom - thickness) / 2;
        var track = view.AddImage("Scrollbar", WidgetArt.Capsule).Tinted(Palette.Ink.WithAlpha(0.12f));
        track.Rect.SetAnchors(horizontal ? new(0, 0) : new(1, 0), horizontal ? new(1, 0) : new(1, 1));
        // Offsets run from the edge that the anchors lie on. An upright bar spans from 34 to 10
        // left of the right edge, a level one from 10 to 34 above the bottom. Both ends are drawn
        // in by the list's padding, so the bar begins level with the first item.
        track.Rect.SetOffsets(
            horizontal ? new(ListPadding, gap) : new(-gap - thickness, ListPadding),
            horizontal ? new(-ListPadding, gap + thickness) : new(-gap, -ListPadding)
        );
        track.Node.Add<UiGroup>();
        var handle = track.AddImage("Handle", WidgetArt.Capsule).Tinted(Palette.Wood).Stretched();
        return track.Node.Add(() => new UiScrollBar { Vertical = !horizontal, Handle = handle.Rect });
    }
}
