namespace Marrowvale.Content.Building;

/// <summary>Finds room in a tree for what is hung there, a little aside rather than right before another thing.</summary>
internal static class TwigRoom
{
    private const float Step = 0.15f;
    private const int StepsAside = 12;
    private const int StepsUp = 8;

    /// <summary>Leaves of a tree overlap, and so may what hangs in them.</summary>
    private const float MostHidden = 0.3f;

    /// <summary>It would go as far as that to hide less.</summary>
    private const float Furthest = 3;

    private static readonly Vec2[] Steps =
    [
        .. from aside in Enumerable.Range(-StepsAside, 2 * StepsAside + 1)
        from up in Enumerable.Range(-StepsUp, 2 * StepsUp + 1)
        let step = new Vec2(aside * Step, up * Step)
        orderby step.Length
        select step,
    ];

    /// <param name="hung">What is let go.</param>
    /// <param name="others">What hangs there already.</param>
    /// <param name="isInTree">Whether it would still seem to hang from a twig, that far away.</param>
    /// <param name="fall">How far it falls first.</param>
    /// <returns>How far away from there it hangs best.</returns>
    public static Vec2 StepAside(Node hung, IEnumerable<Snapper> others, Func<Vec2, bool> isInTree, Vec2 fall = default)
    {
        var drawn = Faces.DrawnArea(hung);
        var area = new Rect(drawn.X + fall.X, drawn.Y + fall.Y, drawn.Width, drawn.Height);
        var taken = others.Where(other => other.Node != hung).Select(other => Faces.DrawnArea(other.Node)).ToArray();
        return Steps
            .Where(isInTree)
            .Prepend(Vec2.Zero)
            .MinBy(step => step.Length + taken.Sum(other => HarmOf(area, step, other)));
    }

    private static float HarmOf(Rect area, Vec2 step, Rect other)
    {
        var moved = new Rect(area.X + step.X, area.Y + step.Y, area.Width, area.Height);
        if (!moved.Overlaps(other))
        {
            return 0;
        }
        var both = moved.Intersection(other);
        var smaller = Math.Min(area.Width * area.Height, other.Width * other.Height);
        var hidden = both.Width * both.Height / smaller;
        return hidden > MostHidden ? Furthest * hidden : 0;
    }
}
