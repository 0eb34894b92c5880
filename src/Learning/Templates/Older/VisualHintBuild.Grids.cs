/*
 * Builds the two kinds of hint object that hold further nodes, and returns each as a node under
 * the panel for Place to name, size and position. A container is filled with copies of its counted
 * items, and its cell size follows from its length, the slots taken and the shape of the picture.
 * A grid is filled cell by cell in row order, and each cell is compared with a path written as
 * text. The steps of that path are stored in the grid's component, and cells on and off it get
 * different pictures or colours.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Templates.BrindleVisualHintCreator;

namespace Marrowvale.Learning.Templates;

// The objects of a hint that hold others: containers of counted things, and grids of cells.
internal sealed partial class VisualHintBuild
{
    private const string ColourGridName = "colorgrid";
    private const float PortraitMargin = 20;

    private Node Container(JsonTable container)
    {
        var made = creator.ContainerTemplate.Spawn(panel.Node);
        var layout = made.Get<UiGrid>()!;
        var contents = (JsonTable)container["contents"]!;
        var alignment = StringAt(contents, "alignment");
        layout.Alignment = GetContainerAlignment(alignment);
        layout.Order = GetContainerAxis(alignment);

        var slots = 0;
        foreach (var item in TablesIn(contents, "objects"))
        {
            var sprite = GetSprite(StringAt(item, "image"));
            // A fraction rounds up, so 2.1 makes three copies.
            var count = (int)MathF.Ceiling(GetValue(item["count"]));
            for (var i = 0; i < count; i++)
            {
                AddItem(made, item, sprite);
            }
            // An item with count 3 and max 5 makes three nodes but takes five slots. Slots add up
            // over the items, so the cell size is set anew after each one, and the last item's
            // picture decides its shape.
            slots += Math.Max(count, (int?)Optional(item, "max") ?? count);
            layout.CellSize = CellSizeIn(container, layout.Order, sprite?.Size ?? Vec2.One, slots);
        }
        return made;
    }

    /// <summary>
    /// An entry with text ignores the sprite and "hide". For a picture, "hide" switches off only
    /// the image component, and the node stays in the container.
    /// </summary>
    private void AddItem(Node container, JsonTable item, Sprite? sprite)
    {
        if (item.TryGetValue("text", out var text))
        {
            Named(creator.TextTemplate.Spawn(container), item).GetBelow<UiLabel>(true)!.Text = GetText(text);
            return;
        }
        var image = Named(creator.ImageTemplate.Spawn(container), item).GetBelow<UiImage>(true)!;
        image.Sprite = sprite;
        image.Enabled = !(Optional(item, "hide") > 0);
    }

    /// <summary>The slots share the container's length, and shrink further if the picture would be too broad.</summary>
    private Vec2 CellSizeIn(JsonTable container, GridOrder order, Vec2 picture, int slots)
    {
        // With columns first, a height of 300 and 3 slots, the length is 100. A picture twice as
        // broad as high would need a breadth of 200; if the width is only 150, the length drops to
        // 75 and the cell becomes 150 by 75.
        var isColumn = order == GridOrder.ColumnsFirst;
        var length = Maths.DivideOrZero(GetValue(container[isColumn ? "height" : "width"]), slots);
        if (Optional(container, "square") > 0)
        {
            return new(length, length);
        }
        var room = GetValue(container[isColumn ? "width" : "height"]);
        var breadth = length * (isColumn ? picture.X / picture.Y : picture.Y / picture.X);
        if (breadth > room)
        {
            length = length * room / breadth;
            breadth = room;
        }
        return isColumn ? new(breadth, length) : new(length, breadth);
    }

    private Node Grid(JsonTable item)
    {
        var name = item.GetValueOrDefault("name").AsText();
        var spacing = GetValue(item["spacing"]);
        // The variable is looked up only for the colour grid, where "5x4" means 5 columns and 4
        // rows.
        var (columns, rows) =
            name == ColourGridName && _variables["gridsize"].Split('x') is var size
                ? (size[0].ToWholeNumber(), size[1].ToWholeNumber())
                : ((int)GetValue(item["columns"]), (int)GetValue(item["rows"]));

        var made = creator.GridTemplate.Spawn(panel.Node);
        var layout = made.Get<UiGrid>()!;
        layout.Spacing = new(spacing, spacing);
        layout.Columns = columns;
        layout.CellSize = GridCellSize(item, columns, rows, spacing);

        var pathList = StringAt(item, "pathlist");
        var pieces = pathList.Split(';');
        var grid = made.Get<BrindleVisualHintGrid>()!;
        grid.cellSize = layout.CellSize.X;
        grid.spacing = spacing;
        // Must come before MarkPath, which writes path entries by step number below this count. An
        // empty path list still splits into one empty piece, so the count is at least 1.
        grid.SetupGrid(pieces.Length);
        for (var i = 0; i < rows * columns; i++)
        {
            // With 5 columns, cell 7 is row 1, column 2; its sum of 3 is odd, so it gets the other
            // shade flag than cell 6.
            var (row, column) = Math.DivRem(i, columns);
            var cell = creator.GridButtonTemplate.Spawn(made);
            cell.Get<GridOptionUI>()!.SetOptionUI((row + column) % 2 == 0, IsMathsPlayer);
            cell.Get<UiButton>()!.Enabled |= name is "gridbuttons" or ColourGridName or "graph";
            if (pathList != "")
            {
                var isOnPath = MarkPath(grid, pieces, column, row);
                // The colour grid passes an empty table, so Dress falls through to the plain
                // colours.
                Dress(cell.Get<UiImage>()!, name == ColourGridName ? [] : item, isOnPath);
            }
        }
        return made;
    }

    /// <summary>
    /// Normally one gap is kept before, between and after the cells: a width of 100 with 4 columns
    /// and spacing 4 gives cells of 20, as 4 × 20 + 5 × 4 = 100. The portrait maths layout divides
    /// the panel instead and leaves spacing out.
    /// </summary>
    private Vec2 GridCellSize(JsonTable item, int columns, int rows, float spacing)
    {
        var size = new Vec2(GetValue(item["width"]), GetValue(item["height"]));
        if (!Controller.IsPortraitMode || !IsMathsPlayer)
        {
            return new((size.X - spacing) / columns - spacing, (size.Y - spacing) / rows - spacing);
        }
        var (width, height) = panel.Size - Vec2.One * PortraitMargin;
        return rows == 1 ? new(width, height / columns) : new(width / columns, height / rows);
    }

    /// <returns>Whether the path crosses this cell.</returns>
    private static bool MarkPath(BrindleVisualHintGrid grid, string[] pieces, int column, int row)
    {
        // The loop does not stop at a match, so a path that visits a cell twice has both steps
        // recorded. Pieces that are not exactly two parts are skipped.
        var isOnPath = false;
        foreach (var (step, piece) in pieces.Index())
        {
            if (piece.Split(',') is [var x, var y] && x.ToWholeNumber() == column && y.ToWholeNumber() == row)
            {
                grid.path[step] = new(column, row);
                isOnPath = true;
            }
        }
        return isOnPath;
    }

    private void Dress(UiImage cell, JsonTable pictures, bool isOnPath)
    {
        cell.Material = null;
        if (pictures.TryGetValue(isOnPath ? "pathimage" : "terrainimage", out var picture))
        {
            SetImageSprite(GetStringValue(picture), cell);
            return;
        }
        SetColorgridFieldColor(cell, isOnPath ? creator._highlightColorgridField : creator._stdColorgridField);
    }
}
