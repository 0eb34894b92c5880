using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>A crown in which a nest or an apple goes a little aside rather than hang right before another thing.</summary>
internal sealed class Boughs : GardenTreeNesterSH
{
    /// <summary>The share of the crown in whose middle a thing seems to hang from a twig.</summary>
    private const float AmongLeaves = 0.7f;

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
            .OfType<Snapper>();
        // What is let go above the crown is caught by its leaves.
        var away = FromMiddle(Vec2.Zero);
        var hangsLow = snapper is NesterBoxSnapper && area.Center.Y < crown.Center.Y;
        var fall = away > 1 && !hangsLow ? (crown.Center - area.Center) * (1 - AmongLeaves / away) : Vec2.Zero;
        var furthestOut = Math.Max(AmongLeaves, FromMiddle(fall));
        return place
            + fall
            + TwigRoom.StepAside(snapper.Node, others, step => FromMiddle(fall + step) <= furthestOut, fall);

        float FromMiddle(Vec2 step)
        {
            var way = area.Center + step - crown.Center;
            return new Vec2(way.X / crown.Width, way.Y / crown.Height).Length * 2;
        }
    }
}
