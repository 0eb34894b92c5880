namespace Marrowvale.Content.Building;

/// <summary>Whoever is let go above a free seat falls into it, as they would have landed right before or behind it.</summary>
internal static class SeatBelow
{
    /// <summary>How far to a side of the seat's middle.</summary>
    private const float Aside = 0.5f;

    /// <summary>Who is held with the feet so far above a seat is meant for it, even where the ground is higher.</summary>
    private const float Above = 0.9f;

    /// <summary>Behind all other offers, but before those of people at whose feet somebody might land.</summary>
    private const float Last = FeetHolder.LastOfAll / 2;

    /// <summary>What happens if nobody else takes them, and at which depth that is offered.</summary>
    public static (NoArgumentDelegate SitDown, float Depth)? Find(CharacterSnapper person)
    {
        var (foot, landing) = (FeetHolder.FootOf(person.Node), FeetHolder.LandingOf(person.Node));
        var seats =
            from seat in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<SnapperHolderAnimation>()
            where seat is not HiddenBushSnapperHolderAnimation && seat.CanSnap(person)
            let spot = seat.GetSnapTransform(seat.GetFreeSpotIndex(person)).Position
            let aside = Math.Abs(spot.X - person.Node.Position.X)
            where aside < Aside && foot > spot.Y
            where landing < spot.Y || foot < spot.Y + Above || IsOnBackrest(seat, landing)
            orderby spot.Y descending, aside
            select ((NoArgumentDelegate)(() => seat.Snap(person)), spot.Z + Last);
        return seats.Select(found => ((NoArgumentDelegate, float)?)found).FirstOrDefault();
    }

    /// <summary>Whoever comes down right behind a bench seems to stand on its back.</summary>
    private static bool IsOnBackrest(SnapperHolder seat, float landing) =>
        seat.GetParentObject() is { } bench
        && !bench.Node.Has<CharacterBase>()
        && landing < Faces.DrawnArea(bench.Node).Top;
}
