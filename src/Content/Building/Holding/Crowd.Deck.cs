namespace Marrowvale.Content.Building;

// Who lines up on the ship's deck, which is one long plank.
internal static partial class Crowd
{
    /// <summary>Faces may overlap that much on a full deck.</summary>
    private const float Tightest = 0.88f;

    /// <summary>What somebody holds up is lost behind a neighbour who stands so much closer than beside it.</summary>
    private const float TightestForHeld = 0.7f;

    /// <summary>Nobody stands on the curls at its ends.</summary>
    private const float OfCurls = 0.8f;

    /// <summary>
    /// Where a newcomer stands once all aboard have moved up, or nothing if the deck is too full for that. What they hold up
    /// has room too, if there is enough, or else they put down what would be lost.
    /// </summary>
    private static Arrival? LineUp(Stander newcomer, Stander[] neighbours) =>
        LineUp(newcomer, neighbours, withHeld: true) ?? LineUp(newcomer, neighbours, withHeld: false);

    private static Arrival? LineUp(Stander newcomer, Stander[] neighbours, bool withHeld)
    {
        var deck = newcomer.Ground!;
        var line = neighbours.Where(it => it.Ground == deck).Append(newcomer).OrderBy(it => it.Home.X).ToArray();
        var gaps = line.Zip(line.Skip(1), (left, right) => Gap(left, right, withHeld)).ToArray();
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
        return new(
            newcomer.LandingAfter(Vec3.Right * (places[index] - newcomer.Home.X))!.Value,
            hops,
            [.. HandsWithoutRoom(line, places).Where(hand => !hand.Node.IsWithin(newcomer.Node))]
        );
    }

    private static IEnumerable<CharacterTriggerHand> HandsWithoutRoom(Stander[] line, float[] places) =>
        from next in Enumerable.Range(1, line.Length - 1)
        let left = line[next - 1]
        let right = line[next]
        where places[next] - places[next - 1] < TightestForHeld * Gap(left, right, withHeld: true)
        from hand in HandsTowards(left.Node, 1).Concat(HandsTowards(right.Node, -1))
        select hand;

    private static IEnumerable<CharacterTriggerHand> HandsTowards(Node who, int side) =>
        from hand in who.GetAllBelow<CharacterTriggerHand>()
        where hand.m_MountedObject != null && (hand.m_MountedObject.Node.Position.X - who.Position.X) * side > 0
        select hand;

    /// <summary>Either may be drawn in front of the other.</summary>
    private static float Gap(Stander left, Stander right, bool withHeld) =>
        Math.Max(left.Face.Right + right.Outline(withHeld).Left, left.Outline(withHeld).Right + right.Face.Left);
}
