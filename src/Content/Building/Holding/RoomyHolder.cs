namespace Marrowvale.Content.Building;

/// <summary>A basket in which a newcomer moves aside if it would hide what lies there already.</summary>
internal class RoomyHolder : UnlimitedAnySnapperHolder
{
    private const int Places = 13;

    /// <summary>How finely a thing's width is looked at.</summary>
    private const int Strips = 12;

    public override void SnapSilent(Snapper snapper)
    {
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
        var reach = MathF.Max(0, m_Width - WidthOf(toy)) / 2;
        // From the furthest to the nearest.
        var all = m_SnapTransforms
            .Where(it => it.Children.Count > 0)
            .OrderByDescending(it => it.LocalPosition.Z)
            .Select(it => (Spot: it, Width: MathF.Min(m_Width, WidthOf(it.Children[0]))))
            .ToArray();
        var given = spot.LocalPosition.X;
        var x = Enumerable
            .Range(0, Places)
            .Select(i => reach * (2f * i / (Places - 1) - 1))
            .Prepend(given)
            .MaxBy(place => (LeastSeen(place), -MathF.Abs(place - given)));

        toy.SetParent(spot.Parent);
        spot.LocalPosition = spot.LocalPosition.WithX(x);
        toy.SetParent(spot);

        // Of what is hidden most, the share that shows.
        float LeastSeen(float place)
        {
            var spans = Array.ConvertAll(
                all,
                it => (Middle: it.Spot == spot ? place : it.Spot.LocalPosition.X, it.Width)
            );
            return spans.Select((_, i) => ShareSeen(spans[i], spans[(i + 1)..])).Min();
        }
    }

    private static float ShareSeen((float Middle, float Width) thing, (float Middle, float Width)[] before) =>
        Enumerable
            .Range(0, Strips)
            .Select(i => thing.Middle + thing.Width * ((i + 0.5f) / Strips - 0.5f))
            .Count(x => !Array.Exists(before, it => MathF.Abs(x - it.Middle) < it.Width / 2)) / (float)Strips;

    private static float WidthOf(Node toy) => toy.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground) ?? 0;
}
