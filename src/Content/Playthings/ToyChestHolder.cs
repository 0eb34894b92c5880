/*
 * Extends a basket so that a toy's spot slides sideways to where it covers its neighbours least.
 * Both ways in, snapping and restoring, let the base class place the toy first and then call
 * MakeRoom.
 */
namespace Marrowvale.Content.Playthings;

/// <summary>A basket in which a newcomer moves aside if it would hide what lies there already.</summary>
internal sealed class ToyChestHolder : UnlimitedAnySnapperHolder
{
    /// <summary>
    /// With a reach of 0.6 the places run from -0.6 to 0.6 in steps of 0.1.
    /// </summary>
    private const int Places = 13;

    public override void SnapSilent(Snapper snapper)
    {
        // The base call comes first, because MakeRoom finds the spot through the toy's parent.
        base.SnapSilent(snapper);
        MakeRoom(snapper.Node);
    }

    public override void RestoreObjectFromStack(Node source, int index)
    {
        base.RestoreObjectFromStack(source, index);
        MakeRoom(source);
    }

    /// <summary>Moves the spot alone. The toy stays put, for its tween to bring it in.</summary>
    private void MakeRoom(Node toy)
    {
        if (toy.Parent is not { } spot || !m_SnapTransforms.Contains(spot))
        {
            return;
        }
        var width = WidthOf(toy);
        // Half the free width. A toy wider than the basket gets 0, which leaves only the centre
        // and the given place.
        var reach = MathF.Max(0, m_Width - width) / 2;
        var others = m_SnapTransforms
            .Where(other => other != spot && other.Children.Count > 0)
            .Select(other => (other.LocalPosition.X, Width: WidthOf(other.Children[0])))
            .ToArray();
        var given = spot.LocalPosition.X;
        // Least overlap wins, then the shortest move. Rounding to two decimals makes tiny
        // differences count as ties.
        var x = Enumerable
            .Range(0, Places)
            .Select(i => reach * (2f * i / (Places - 1) - 1))
            .Prepend(given)
            .MinBy(place =>
                (MathF.Round(others.Sum(other => Shared(place, other.X, other.Width)), 2), MathF.Abs(place - given))
            );

        // Taken off the spot while it moves, so the toy is not carried along.
        toy.SetParent(spot.Parent);
        spot.LocalPosition = spot.LocalPosition.WithX(x);
        toy.SetParent(spot);

        // Widths 1 and 0.6 at 0.5 apart share 0.8 - 0.5 = 0.3, never more than the narrower width.
        float Shared(float place, float otherX, float otherWidth) =>
            MathF.Max(0, MathF.Min((width + otherWidth) / 2 - MathF.Abs(place - otherX), MathF.Min(width, otherWidth)));
    }

    /// <summary>
    /// A toy without an ObjectBottom counts as 0 wide and so overlaps nothing.
    /// </summary>
    private static float WidthOf(Node toy) => toy.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground) ?? 0;
}
