using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>
/// The top of a log or stone. A snail that is let go on another one settles beside it, and one that sits there makes room
/// for the next that crawls up, or goes where no toy on the log is before its face.
/// </summary>
internal sealed class SnailPerch : SnailHomeSnapperHolder
{
    private const float SnailLength = 1.2f;

    /// <summary>It would go to the other end to hide less of another snail.</summary>
    private const float Crowding = 10;

    private const float Speed = 0.6f;

    /// <summary>Looking for toys takes too long to do at every frame.</summary>
    private const float SecondsBetweenLooks = 1;

    private const float OnTop = 0.2f;

    private float[] _toys = [];
    private float _nextLook;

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
        var snails = Node.GetAllBelow<SnailBehaviourModel>();
        // Of two that sit in one place, only one has to move.
        if (Array.Find(snails, IsSitting)?.Node is not { } first)
        {
            return;
        }
        if (Clock.Time >= _nextLook)
        {
            (_toys, _nextLook) = (FindToys(), Clock.Time + SecondsBetweenLooks);
        }
        if ((snails.Length > 1 || _toys.Length > 0) && FindRoom(first) is var room && room != first.Position.X)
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

    /// <summary>Those that lie on the top. A stone's is round, so nothing stays there.</summary>
    private float[] FindToys()
    {
        var track = Get<SnailHome>()!.m_Track;
        var (start, end) = (track[1].Position, track[^1].Position);
        return Node.Find("Bark") is null
            ? []
            :
            [
                .. from toy in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<FrontRow>()
                where toy.Get<BehaviourModelBase>()?.GetCurModelType() == PlacementStates.IdleGround
                let place = toy.Node.Position
                where place.X > start.X - SnailLength && place.X < end.X + SnailLength
                where Math.Abs(FeetHolder.FootOf(toy.Node) - end.Y) < OnTop
                select place.X,
            ];
    }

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
            .. _toys,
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
