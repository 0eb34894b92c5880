using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The top of a log or stone, where a snail that is let go on another one settles beside it.</summary>
internal sealed class SnailPerch : SnailHomeSnapperHolder
{
    private const float SnailLength = 1.2f;

    /// <summary>It would go to the other end to hide less of another snail.</summary>
    private const float Crowding = 10;

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var held = snapper.Node.Position;
        snapper.Node.Position = held with { X = FindRoom(snapper.Node) };
        var isPlaced = base.SetPlacementOnSnap(snapper, parent, effect);
        snapper.Node.Position = held with { Z = snapper.Node.Position.Z };
        return isPlaced;
    }

    private float FindRoom(Node snail)
    {
        var ends = Get<SnailHome>()!.m_Track[1..].Select(point => point.Position.X).ToArray();
        var wanted = snail.Position.X;
        float[] others =
        [
            .. from other in Node.GetAllBelow<SnailBehaviourModel>()
            where other.Node != snail
            select other.Node.Position.X,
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
