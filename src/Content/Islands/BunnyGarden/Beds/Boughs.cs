using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>A crown in which a nest or an apple goes a little aside rather than hang right before another thing.</summary>
internal sealed class Boughs : GardenTreeNesterSH
{
    private const float Step = 0.15f;
    private const int StepsAside = 12;
    private const int StepsUp = 8;

    /// <summary>Leaves of a tree overlap, and so may what hangs in them.</summary>
    private const float MostHidden = 0.3f;

    /// <summary>It would go as far as that to hide less.</summary>
    private const float Furthest = 3;

    /// <summary>The share of the crown in whose middle a thing seems to hang from a twig.</summary>
    private const float AmongLeaves = 0.7f;

    private static readonly Vec2[] Steps =
    [
        .. from aside in Enumerable.Range(-StepsAside, 2 * StepsAside + 1)
        from up in Enumerable.Range(-StepsUp, 2 * StepsUp + 1)
        let step = new Vec2(aside * Step, up * Step)
        orderby step.Length
        select step,
    ];

    protected override Vec3 LetGoAt(Snapper snapper)
    {
        var place = base.LetGoAt(snapper);
        if (snapper.TappedAt is not null)
        {
            return place;
        }
        var (area, crown) = (Faces.DrawnArea(snapper.Node), Faces.DrawnArea(Node.Parent!["Leaves"]));
        var others = Node
            .Parent.GetAllBelow<GardenTreeNesterSH>()
            .SelectMany(holder => holder.GetSnappedSnappers())
            .OfType<Snapper>()
            .Where(other => other != snapper)
            .Select(other => Faces.DrawnArea(other.Node))
            .ToArray();
        var furthestOut = Math.Max(AmongLeaves, FromMiddle(Vec2.Zero));
        return place
            + Steps
                .Where(step => FromMiddle(step) <= furthestOut)
                .Prepend(Vec2.Zero)
                .MinBy(step => step.Length + others.Sum(other => HarmOf(area, step, other)));

        float FromMiddle(Vec2 step)
        {
            var way = area.Center + step - crown.Center;
            return new Vec2(way.X / crown.Width, way.Y / crown.Height).Length * 2;
        }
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
