namespace Marrowvale.Engine.UI.Layouts;

/// <summary>Lines children up, each at its own size: in a row from the left, or in a column from the top.</summary>
public sealed class UiStack : UiLayout, IMeasured
{
    public bool Vertical { get; set; }

    public float Spacing { get; set; }

    /// <summary>Makes the children of a row as high, or those of a column as wide, as there is room.</summary>
    public bool FillsAcross { get; set; }

    public float PreferredWidth => Turned(Extent(Children())).X + Padding.Size.X;

    public float PreferredHeight => Turned(Extent(Children())).Y + Padding.Size.Y;

    protected override void Plan(List<UiRect> children)
    {
        var room = Room;
        var shares = Alignment.ToShares();
        var (length, breadth) = Turned(room.Size);
        var (along, across) = Turned(shares.WithY(1 - shares.Y));
        var spare = length - Extent(children).X;
        var totalShare = 0f;
        foreach (var child in children)
        {
            totalShare += ShareOf(child);
        }

        var next = totalShare > 0 ? 0 : spare * along;
        foreach (var child in children)
        {
            var size = Turned(child.Size);
            size.X = ShareOf(child) > 0 ? MathF.Max(spare, 0) * ShareOf(child) / totalShare : size.X;
            size.Y = FillsAcross ? breadth : size.Y;
            var (right, down) = Turned(new(next, (breadth - size.Y) * across));
            var (width, height) = Turned(size);
            Put(child, new Rect(room.Left + right, room.Top - down - height, width, height));
            next += size.X + Spacing;
        }
    }

    private static float ShareOf(UiRect child) => child.Node.GetEnabled<UiLayoutItem>()?.Share ?? 0;

    /// <summary>Swaps between (x, y) and (along the stack, across it).</summary>
    private Vec2 Turned(Vec2 size) => Vertical ? new(size.Y, size.X) : size;

    private Vec2 Extent(List<UiRect> children)
    {
        var extent = new Vec2(Spacing * Math.Max(children.Count - 1, 0), 0);
        foreach (var child in children)
        {
            var size = Turned(child.Size);
            extent = new(extent.X + (ShareOf(child) > 0 ? 0 : size.X), MathF.Max(extent.Y, size.Y));
        }

        return extent;
    }
}
