/*
 * Finds a way between two points across a walking area made of connected boxes. GetPath moves both
 * ends to their nearest boxes, GetPathList picks the chain of boxes between them, and Crossing
 * adds the points where the way passes from one box to the next. The chain follows weights that
 * SpreadWeightsFrom writes on the entities themselves, so each search overwrites the weights of
 * the one before.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A point in or on a box of a walking area.</summary>
public readonly record struct GroundPathPosition(Vec2 Position, GroundPathEntity? Collider);

public partial class GroundPath
{
    private const int MostSteps = 50;

    public GroundPathPath GetPath(Vec2 from, Vec2 to)
    {
        var start = GetNearestAdvPosition(from);
        var end = GetNearestAdvPosition(to);
        List<Vec2> points = [from, start.Position];
        // An empty chain adds no crossings, so the way then runs straight from the start's nearest
        // point to the end's.
        var chain = GetPathList(start.Collider, end.Collider);
        foreach (var (leaving, entering) in chain.Zip(chain.Skip(1)))
        {
            points.AddRange(Crossing(BoxOf(leaving), BoxOf(entering), points[^1]));
        }

        var path = new GroundPathPath { Positions = [.. points, end.Position, to] };
        path.CalcLengths();
        return path;
    }

    /// <summary>The boxes along the shortest way, or none if there is no way to go or none to be found.</summary>
    public List<GroundPathEntity> GetPathList(GroundPathEntity? from, GroundPathEntity? to)
    {
        if (from == null || to == null || from == to)
        {
            return [];
        }
        if (!SpreadWeightsFrom(to))
        {
            Log.Debug("too long 1");
            return [];
        }

        List<GroundPathEntity> chain = [from];
        for (var step = 0; step <= MostSteps; step++)
        {
            var current = chain[^1];
            // A weight is the distance left to the target, so the lightest neighbour leads there:
            // with centres at 0, 3 and 7 in a row and the target at 7, the weights go 7, 4, 0. If
            // the target is out of reach, the weights here are all float.MaxValue and the current
            // box, being first, wins the tie until the steps run out.
            chain.Add(current.GetConnections().Prepend(current).MinBy(entity => entity.GetWeight())!);
            if (chain[^1] == to)
            {
                return chain;
            }
        }
        Log.Debug("too long 2");
        return [];
    }

    public GroundPathPosition GetNearestAdvPosition(Vec2 point)
    {
        m_TestCollieder.Node.Position = point;
        var nearest = default(GroundPathPosition);
        var least = float.MaxValue;
        foreach (var entity in m_Entities)
        {
            // A point on the very edge fails this test and is settled by the gap search below.
            if (PointInOABB(point, entity.GetCollider()))
            {
                return new(point, entity);
            }
            var gap = ColliderQuery.Gap(entity.GetCollider(), m_TestCollieder);
            if (gap.Distance < least)
            {
                nearest = new(gap.PointA, entity);
                least = gap.Distance;
            }
        }
        return nearest;
    }

    /// <summary>Whether a point is strictly inside a box, however that is turned.</summary>
    public static bool PointInOABB(Vec2 point, BoxCollider box)
    {
        var (x, y) = box.Node.ToLocal(point).XY - box.Offset;
        return MathF.Abs(x) < box.Size.X / 2 && MathF.Abs(y) < box.Size.Y / 2;
    }

    private static Rect BoxOf(GroundPathEntity entity) =>
        Rect.FromCenter(entity.Node.Position.XY, entity.GetCollider().Size);

    /// <summary>Where to leave one box and enter the next: up or down if they allow it, else sideways.</summary>
    private static Vec2[] Crossing(Rect a, Rect b, Vec2 comingFrom)
    {
        var shared = a.Intersection(b);
        if (shared.Width >= 0)
        {
            var x = SomewhereBetween(shared.Left, shared.Right, comingFrom.X);
            return a.Center.Y < b.Center.Y ? [(x, a.Top), (x, b.Bottom)] : [(x, a.Bottom), (x, b.Top)];
        }
        if (shared.Height >= 0)
        {
            var y = SomewhereBetween(shared.Bottom, shared.Top, comingFrom.Y);
            return a.Center.X < b.Center.X ? [(a.Right, y), (b.Left, y)] : [(a.Left, y), (b.Right, y)];
        }
        // Boxes that overlap on neither axis add no points, so the way cuts straight across the
        // corner.
        return [];
    }

    // In the half that is nearer to the walker, so that no two walks look quite alike.
    private static float SomewhereBetween(float low, float high, float comingFrom)
    {
        // Between 2 and 4 the middle is 3: coming from 1 gives a value from 2 to 3, coming from 5
        // one from 3 to 4.
        var middle = (low + high) / 2;
        return Maths.Lerp(comingFrom > middle ? high : low, middle, Rng.Value);
    }

    private bool SpreadWeightsFrom(GroundPathEntity target)
    {
        Array.ForEach(m_Entities, entity => entity.ClearWeight());
        target.SetWeight(0);
        List<GroundPathEntity> wave = [target];
        for (var pass = 0; wave.Count > 0; pass++)
        {
            if (pass == MostSteps)
            {
                return false;
            }
            // Shortens stores the new weight while it filters, so a box joins the next wave only
            // when its way has just become shorter. Once no way improves, the wave is empty and
            // the weights are final.
            wave = [.. wave.SelectMany(entity => entity.GetConnections().Where(next => Shortens(entity, next)))];
        }
        return true;

        static bool Shortens(GroundPathEntity entity, GroundPathEntity next)
        {
            var weight = entity.GetWeight() + Vec2.Distance(entity.GetPosition(), next.GetPosition());
            var isShorter = weight < next.GetWeight();
            next.SetWeight(MathF.Min(weight, next.GetWeight()));
            return isShorter;
        }
    }
}
