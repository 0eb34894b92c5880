namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A state in which somebody is on the way to a place.</summary>
public interface ITravelling
{
    Vec2? Goal { get; }
}

/// <summary>Chicks choose their places at random, but rather not where one would hide its mother's face or a brother.</summary>
public static class ChickRoom
{
    private const int Tries = 40;
    private const float Widest = 1.3f;

    /// <summary>Of what stands behind it, a chick may hide the feet.</summary>
    private const float Feet = 0.3f;

    /// <summary>The first of some random places that has room, or else the one with the most.</summary>
    public static Vec2 Choose(this PlacementModelBase chick, Func<Vec2> place)
    {
        var node = chick.GetTransform();
        var size = SizeOf(node);
        var others = DestinationManager
            .Instance.m_GameWorldRoot.GetAllBelow<BehaviourModelBase>()
            .Where(other => !other.Node.IsWithin(node) && other.Node.Has<ObjectBottom>())
            .Select(other => (Point: GoalOf(other), Size: SizeOf(other.Node)))
            .ToList();
        var (best, most) = (place(), float.MinValue);
        for (var (i, next) = (0, best); i < Tries && most < 0; i++, next = place())
        {
            var room = others.Select(other => RoomBeside(other, next)).DefaultIfEmpty(0).Min();
            (best, most) = room > most ? (next, room) : (best, most);
        }
        return best;

        float RoomBeside((Vec2 Point, float Size) other, Vec2 spot)
        {
            var behind = spot.Y - other.Point.Y;
            var isSeen = behind > other.Size || behind < Feet - size;
            return isSeen ? 0 : Math.Min(0, Math.Abs(other.Point.X - spot.X) - (other.Size + size) / 2);
        }
    }

    private static Vec2 GoalOf(BehaviourModelBase other) =>
        (other.GetCurModel() as ITravelling)?.Goal ?? other.Node.Position.XY;

    /// <summary>Animals are about as long as tall, and people narrower.</summary>
    private static float SizeOf(Node thing) => Math.Min(thing.Get<ObjectBottom>()!.GetDrawnHeight(), Widest);
}
