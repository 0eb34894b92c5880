namespace Marrowvale.Engine.UI.Layouts;

/// <summary>Puts children into equal cells, row by row from the top left.</summary>
public sealed class UiGrid : UiLayout, IMeasured
{
    public Vec2 CellSize { get; set; } = new(100, 100);

    public Vec2 Spacing { get; set; }

    /// <summary>With 0 there are as many as fit, or as <see cref="Rows"/> needs.</summary>
    public int Columns { get; set; }

    /// <summary>When above 0 and no columns are given, the grid has this many rows and grows sideways.</summary>
    public int Rows { get; set; }

    public GridOrder Order { get; set; }

    /// <summary>Aligns a last row that is not full by itself, instead of starting it in the first column.</summary>
    public bool AlignsLastRow { get; set; }

    public float PreferredWidth => Extent(Shape(Children().Count)).X + Padding.Size.X;

    public float PreferredHeight => Extent(Shape(Children().Count)).Y + Padding.Size.Y;

    private bool GrowsSideways => Columns <= 0 && (Rows > 0 || Order == GridOrder.ColumnsFirst);

    protected override void Plan(List<UiRect> children)
    {
        var shape = Shape(children.Count);
        var shares = Alignment.ToShares();
        var step = CellSize + Spacing;
        var extent = Extent(shape);
        var corner = Room.Min + (Room.Size - extent) * shares + new Vec2(0, extent.Y - CellSize.Y);
        for (var i = 0; i < children.Count; i++)
        {
            var (row, column) = GrowsSideways
                ? (i % shape.Rows, i / shape.Rows)
                : (i / shape.Columns, i % shape.Columns);
            var gaps =
                AlignsLastRow && !GrowsSideways && row == shape.Rows - 1
                    ? shape.Columns * shape.Rows - children.Count
                    : 0;
            Put(
                children[i],
                new Rect(
                    corner.X + (column + gaps * shares.X) * step.X,
                    corner.Y - row * step.Y,
                    CellSize.X,
                    CellSize.Y
                )
            );
        }
    }

    private (int Columns, int Rows) Shape(int count)
    {
        if (count == 0)
        {
            return default;
        }

        if (GrowsSideways)
        {
            var rows = Math.Clamp(Rows > 0 ? Rows : Fitting(Room.Height, CellSize.Y, Spacing.Y), 1, count);
            return ((count + rows - 1) / rows, rows);
        }

        var columns = Math.Clamp(Columns > 0 ? Columns : Fitting(Room.Width, CellSize.X, Spacing.X), 1, count);
        return (columns, (count + columns - 1) / columns);
    }

    private static int Fitting(float room, float cell, float gap) =>
        (int)Maths.DivideOrZero(room + gap + 0.01f, cell + gap);

    private Vec2 Extent((int Columns, int Rows) shape) =>
        Vec2.Max(new Vec2(shape.Columns, shape.Rows) * (CellSize + Spacing) - Spacing, Vec2.Zero);
}

/// <summary>What a grid without a fixed number of columns fills before it starts the next.</summary>
public enum GridOrder
{
    RowsFirst,
    ColumnsFirst,
}
