namespace Marrowvale.Game.Objects;

/// <summary>A basket for anything but characters, in which a newcomer moves aside if it would hide what is there already.</summary>
public class UnlimitedAnySnapperHolder : WidthUnlimitedSnapperHolder
{
    private const int Places = 13;

    /// <summary>How finely a thing's width is looked at.</summary>
    private const int Strips = 12;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => !snapper.Node.Has<CharacterBase>();

    public override void PostLoad()
    {
        base.PostLoad();
        // They came from front to back, before those behind them had their places.
        foreach (var thing in m_SnapTransforms.SelectMany(spot => spot.ChildrenSnapshot()))
        {
            MakeRoom(thing, BehindOrAt(thing));
            SitExactly(thing);
        }
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        MakeRoom(snapper.Node, BehindOrAt(snapper.Node));
    }

    public override void RestoreObjectFromStack(Node source, int index)
    {
        base.RestoreObjectFromStack(source, index);
        MakeRoom(source, _ => true);
    }

    private static Func<Node, bool> BehindOrAt(Node thing) =>
        spot => spot.LocalPosition.Z >= thing.Parent!.LocalPosition.Z;

    /// <summary>Moves the spot alone. The thing stays put, for its tween to bring it in.</summary>
    private void MakeRoom(Node thing, Func<Node, bool> counts)
    {
        if (thing.Parent is not { } spot || !m_SnapTransforms.Contains(spot))
        {
            return;
        }
        var all = m_SnapTransforms
            .Where(it => it.Children.Count > 0 && counts(it))
            .OrderByDescending(it => it.LocalPosition.Z)
            .Select(it => (Spot: it, Width: MathF.Min(m_Width, WidthOf(it.Children[0]))))
            .ToArray();
        var reach = MathF.Max(0, m_Width - WidthOf(thing)) / 2;
        var given = spot.LocalPosition.X;
        var x = Enumerable
            .Range(0, Places)
            .Select(i => reach * (2f * i / (Places - 1) - 1))
            .Prepend(given)
            .MaxBy(place => (LeastSeen(place), -MathF.Abs(place - given)));

        thing.SetParent(spot.Parent);
        spot.LocalPosition = spot.LocalPosition.WithX(x);
        thing.SetParent(spot);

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

    /// <summary>Fish and birds are drawn looking to the left, so that end counts most.</summary>
    private static float ShareSeen((float Middle, float Width) thing, (float Middle, float Width)[] before) =>
        Enumerable
            .Range(0, Strips)
            .Select(i => (i + 0.5f) / Strips)
            .Where(at =>
                !Array.Exists(
                    before,
                    it => MathF.Abs(thing.Middle + thing.Width * (at - 0.5f) - it.Middle) < it.Width / 2
                )
            )
            .Sum(at => 1.5f - at) / Strips;

    private static float WidthOf(Node thing) => thing.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground) ?? 0;
}
