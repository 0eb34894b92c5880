namespace Marrowvale.Content.Building;

/// <summary>Where a toy is really drawn. Much of the box around a guitar or a bow is empty.</summary>
internal sealed class Ink(Node toy, Rect area)
{
    private const int Cells = 12;

    /// <summary>How many drawn cells lie to the left of and below each corner.</summary>
    private int[,]? _sums;

    /// <summary>How much of it two boxes cover.</summary>
    public float ShareIn(Rect one, Rect other)
    {
        _sums ??= Sum();
        var both = one.IsEmpty || other.IsEmpty ? default : one.Intersection(other);
        return (float)(CellsIn(one) + CellsIn(other) - CellsIn(both)) / Math.Max(1, _sums[Cells, Cells]);
    }

    private int CellsIn(Rect box)
    {
        if (box.IsEmpty)
        {
            return 0;
        }
        var (left, right) = (Column(box.Left), Column(box.Right));
        var (low, high) = (Row(box.Bottom), Row(box.Top));
        return _sums![right, high] - _sums[left, high] - _sums[right, low] + _sums[left, low];
    }

    private int Column(float x) => Nearest((x - area.Left) / area.Width);

    private int Row(float y) => Nearest((y - area.Bottom) / area.Height);

    private static int Nearest(float share) => Maths.RoundToInt(Maths.Clamp(share, 0, 1) * Cells);

    private int[,] Sum()
    {
        var pictures = Faces.PicturesOf(toy);
        // What is recoloured counts as a box.
        // What lies on a larger picture covers nothing more, and need not be painted.
        var covers = pictures
            .OfType<SpriteView>()
            .Select(it => new Silhouette.PictureCover(it))
            .OrderByDescending(it => it.Area.Width * it.Area.Height)
            .ToArray();
        var isPlain = pictures.Count == covers.Length;
        var cell = new Vec2(area.Width, area.Height) / Cells;
        var sums = new int[Cells + 1, Cells + 1];
        for (var x = 0; x < Cells; x++)
        {
            for (var y = 0; y < Cells; y++)
            {
                var middle = area.Min + new Vec2((x + 0.5f) * cell.X, (y + 0.5f) * cell.Y);
                var isDrawn = !isPlain || Array.Exists(covers, it => it.Area.Contains(middle) && it.Hides(middle));
                sums[x + 1, y + 1] = sums[x, y + 1] + sums[x + 1, y] - sums[x, y] + (isDrawn ? 1 : 0);
            }
        }
        return sums;
    }
}
