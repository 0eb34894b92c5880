namespace Marrowvale.Content.Building;

// Who lines up on the ship's deck, which is one long plank.
internal static partial class Crowd
{
    /// <summary>Faces may overlap that much on a full deck.</summary>
    private const float Tightest = 0.88f;

    /// <summary>Nobody stands on the curls at its ends.</summary>
    private const float OfCurls = 0.8f;

    /// <summary>
    /// Where a newcomer stands once all aboard have moved up, or nothing if the deck is too full for that. What they hold up
    /// has room too, if there is enough.
    /// </summary>
    private static Arrival? LineUp(Stander newcomer, Stander[] neighbours) =>
        LineUp(newcomer, neighbours, withHeld: true) ?? LineUp(newcomer, neighbours, withHeld: false);

    private static Arrival? LineUp(Stander newcomer, Stander[] neighbours, bool withHeld)
    {
        var deck = newcomer.Ground!;
        var line = neighbours.Where(it => it.Ground == deck).Append(newcomer).OrderBy(it => it.Home.X).ToArray();
        var gaps = line.Zip(line.Skip(1), Gap).ToArray();
        var length = deck.Bounds.Size.X - OfCurls;
        var left = deck.Bounds.Center.X - length / 2;
        var share = Math.Min(1, length / gaps.Sum());
        if (share < Tightest)
        {
            return null;
        }
        gaps = Array.ConvertAll(gaps, gap => gap * share);
        var (index, places) = (Array.IndexOf(line, newcomer), Array.ConvertAll(line, it => it.Home.X));
        var (before, behind) = (gaps.Take(index).Sum(), gaps.Skip(index).Sum());
        places[index] = Math.Max(left + before, Math.Min(left + length - behind, places[index]));
        for (var i = index - 1; i >= 0; i--)
        {
            places[i] = Math.Min(places[i], places[i + 1] - gaps[i]);
        }
        for (var i = index + 1; i < line.Length; i++)
        {
            places[i] = Math.Max(places[i], places[i - 1] + gaps[i - 1]);
        }
        var hops = new List<(InteractableObject, Vec3)>();
        foreach (var (who, x) in line.Zip(places))
        {
            if (who.LandingAfter(Vec3.Right * (x - who.Home.X)) is not { } place)
            {
                return null;
            }
            if (who != newcomer && Math.Abs(x - who.Home.X) > SamePlace)
            {
                hops.Add((who.Node.Get<FrontRow>()!, place));
            }
        }
        return new(newcomer.LandingAfter(Vec3.Right * (places[index] - newcomer.Home.X))!.Value, hops);

        // Either may be drawn in front of the other.
        float Gap(Stander left, Stander right) =>
            Math.Max(left.Face.Right + right.Outline(withHeld).Left, left.Outline(withHeld).Right + right.Face.Left);
    }
}
