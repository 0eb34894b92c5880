using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>
/// The top of a log or stone. A snail that is let go on another one settles beside it, and one that sits there makes room
/// for the next that crawls up.
/// </summary>
internal sealed class SnailPerch : SnailHomeSnapperHolder
{
    private const float SnailLength = 1.2f;

    /// <summary>It would go to the other end to hide less of another snail.</summary>
    private const float Crowding = 10;

    private const float Speed = 0.6f;

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var held = snapper.Node.Position;
        snapper.Node.Position = held with { X = FindRoom(snapper.Node) };
        var isPlaced = base.SetPlacementOnSnap(snapper, parent, effect);
        snapper.Node.Position = held with { Z = snapper.Node.Position.Z };
        return isPlaced;
    }

    public override void OnLateFrame()
    {
        // Of two that sit in one place, only one has to move.
        if (
            Node.GetAllBelow<SnailBehaviourModel>() is { Length: > 1 } snails
            && Array.Find(snails, IsSitting)?.Node is { } first
            && FindRoom(first) is var room
            && room != first.Position.X
        )
        {
            first.Position = first.Position with { X = Maths.MoveTowards(first.Position.X, room, Speed * Clock.Delta) };
            foreach (var body in first.GetAllBelow<PhysicsBody>())
            {
                body.Refresh();
            }
        }
    }

    private static bool IsSitting(SnailBehaviourModel snail) =>
        snail.GetCurModelType() is AnimalStates.HomeIdle or PlacementStates.IdleAfterSnap;

    private float FindRoom(Node snail)
    {
        var ends = Get<SnailHome>()!.m_Track[1..].Select(point => point.Position.X).ToArray();
        var wanted = snail.Position.X;
        float[] others =
        [
            .. from other in Node.GetAllBelow<SnailBehaviourModel>()
            where other.Node != snail
            // One that is still crawling goes on to the end.
            select other.GetCurModelType() == AnimalStates.Home ? ends[^1] : other.Node.Position.X,
        ];
        return others
            .SelectMany(other => new[] { other - SnailLength, other + SnailLength })
            .Append(wanted)
            .Select(place => Maths.Clamp(place, ends.Min(), ends.Max()))
            .MinBy(place =>
                Math.Abs(place - wanted)
                + others.Sum(other => Crowding * Math.Max(0, SnailLength - Math.Abs(place - other)))
            );
    }
}
