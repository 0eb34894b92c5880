/*
 * Cuts a polygon again and again until no piece has a reflex corner, one that turns right when
 * walked counter-clockwise. ConvexPartition keeps unfinished pieces on a stack and has Cut split
 * each at its first reflex corner. Cut uses ExtendEdges to find the stretch of outline facing that
 * corner, then BestCorner to choose where in it the cut ends. The side tests rely on
 * counter-clockwise order, which is why each piece is put in that order before it is examined.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>Splits a simple polygon into convex pieces by Bayazit's method.</summary>
public static class BayazitDecomposer
{
    // A simple polygon needs at most one cut for each reflex corner; one that crosses itself may never finish.
    private const int MaxCutsPerCorner = 4;

    /// <summary>Gives counter-clockwise pieces; a clockwise list is reversed in place first.</summary>
    public static List<List<Vec2>> ConvexPartition(List<Vec2> vertices)
    {
        // An outline that is convex already comes back as the caller's own list, not a copy;
        // pieces made by a cut are new lists.
        var pieces = new List<List<Vec2>>();
        var waiting = new Stack<List<Vec2>>([vertices]);
        var cutsLeft = vertices.Count * MaxCutsPerCorner;
        while (waiting.TryPop(out var polygon))
        {
            ForceCounterClockWise(polygon);
            // The fallback is -1 because 0 is a valid corner.
            var reflex = Enumerable.Range(0, polygon.Count).FirstOrDefault(i => Reflex(i, polygon), -1);
            if (reflex < 0)
            {
                pieces.Add(polygon);
                continue;
            }

            if (--cutsLeft < 0)
            {
                throw new ArgumentException("The outline is not a simple polygon.", nameof(vertices));
            }

            var (lower, upper) = Cut(reflex, polygon);
            waiting.Push(upper);
            waiting.Push(lower);
        }

        // Only an empty outline leaves an empty piece, so it gives no pieces at all.
        pieces.RemoveAll(piece => piece.Count == 0);
        return pieces;
    }

    public static void ForceCounterClockWise(List<Vec2> vertices)
    {
        if (!IsCounterClockWise(vertices))
        {
            vertices.Reverse();
        }
    }

    /// <summary>
    /// Fewer than three points have no winding and are left as they are.
    /// </summary>
    public static bool IsCounterClockWise(List<Vec2> vertices) => vertices.Count < 3 || GetSignedArea(vertices) > 0;

    /// <summary>
    /// The shoelace sum: the unit square from (0,0) by way of (1,0) gives (0 + 1 + 1 + 0) / 2 = 1,
    /// and -1 in reverse order.
    /// </summary>
    public static float GetSignedArea(List<Vec2> vertices) =>
        vertices.Select((point, i) => point.X * At(i + 1, vertices).Y - At(i + 1, vertices).X * point.Y).Sum() / 2;

    /// <summary>Twice the signed area of a triangle, positive when counter-clockwise.</summary>
    public static float Area(Vec2 a, Vec2 b, Vec2 c) => a.X * (b.Y - c.Y) + b.X * (c.Y - a.Y) + c.X * (a.Y - b.Y);

    /// <summary>Where two endless lines cross; the origin when they are parallel.</summary>
    public static Vec2 LineIntersect(Vec2 p1, Vec2 p2, Vec2 q1, Vec2 q2)
    {
        // Each line becomes a * x + b * y = c, and the pair is solved by determinants. For
        // (0,0)-(2,2) and (0,2)-(2,0), det is -8 and the result (1,1).
        var a1 = p2.Y - p1.Y;
        var b1 = p1.X - p2.X;
        var a2 = q2.Y - q1.Y;
        var b2 = q1.X - q2.X;
        var c1 = a1 * p1.X + b1 * p1.Y;
        var c2 = a2 * q1.X + b2 * q1.Y;
        var det = a1 * b2 - a2 * b1;
        return FloatEquals(det, 0) ? Vec2.Zero : new Vec2((b2 * c1 - b1 * c2) / det, (a1 * c2 - a2 * c1) / det);
    }

    /// <summary>Whether two segments properly cross; touching or sharing an end does not count.</summary>
    public static bool LineIntersect2(Vec2 a0, Vec2 a1, Vec2 b0, Vec2 b1, out Vec2 point)
    {
        point = Vec2.Zero;
        var a = a1 - a0;
        var b = b1 - b0;
        var apart = a0 - b0;
        var turn = b.Y * a.X - b.X * a.Y;
        if (a0 == b0 || a0 == b1 || a1 == b0 || a1 == b1 || FloatEquals(turn, 0))
        {
            return false;
        }

        // Shares of the way along each segment; both must lie strictly between 0 and 1 for a
        // proper crossing.
        var alongA = (b.X * apart.Y - b.Y * apart.X) / turn;
        var alongB = (a.X * apart.Y - a.Y * apart.X) / turn;
        if (alongA is not (> 0 and < 1) || alongB is not (> 0 and < 1))
        {
            return false;
        }

        point = a0 + a * alongA;
        return true;
    }

    /// <summary>
    /// For the L shape (0,0), (2,0), (2,1), (1,1), (1,2), (0,2), corner 3 is reflex. Its edges
    /// drawn on hit (0,1) and (1,0), leaving corner 0 between them, so the pieces are corners 3, 4,
    /// 5, 0 and 0, 1, 2, 3. Both pieces keep the two ends of the cut.
    /// </summary>
    private static (List<Vec2> Lower, List<Vec2> Upper) Cut(int i, List<Vec2> vertices)
    {
        var (lower, upper) = ExtendEdges(i, vertices);
        if (lower.Index == (upper.Index + 1) % vertices.Count)
        {
            // No corner lies between the two hits, so the cut ends in the middle of an edge.
            var middle = (lower.Point + upper.Point) / 2;
            return ([.. Copy(i, upper.Index, vertices), middle], [.. Copy(lower.Index, i, vertices), middle]);
        }

        var best = BestCorner(i, lower.Index, upper.Index, vertices);
        return (Copy(i, best, vertices), Copy(best, i, vertices));
    }

    /// <summary>Where the two edges of a reflex corner, drawn on, first hit the outline.</summary>
    private static (Hit Lower, Hit Upper) ExtendEdges(int i, List<Vec2> vertices)
    {
        var before = At(i - 1, vertices);
        var corner = At(i, vertices);
        var after = At(i + 1, vertices);
        var lower = new Hit(0, Vec2.Zero, float.MaxValue);
        var upper = lower;
        for (var j = 0; j < vertices.Count; j++)
        {
            var previous = At(j - 1, vertices);
            var point = At(j, vertices);
            var next = At(j + 1, vertices);
            // The outline edge must cross the line from right to left, and the Right test then
            // drops crossings behind the corner. The second half of the loop mirrors this for the
            // other edge.
            if (Left(before, corner, point) && RightOn(before, corner, previous))
            {
                var p = LineIntersect(before, corner, point, previous);
                lower = Right(after, corner, p) ? Nearer(lower, j, p) : lower;
            }

            if (Left(after, corner, next) && RightOn(after, corner, point))
            {
                var p = LineIntersect(after, corner, point, next);
                upper = Left(before, corner, p) ? Nearer(upper, j, p) : upper;
            }
        }

        return (lower, upper);

        Hit Nearer(Hit hit, int j, Vec2 p) =>
            SquareDist(corner, p) < hit.Distance ? new(j, p, SquareDist(corner, p)) : hit;
    }

    private static int BestCorner(int i, int first, int last, List<Vec2> vertices)
    {
        var best = first;
        var bestScore = 0.0;
        // A range past the end of the list is unrolled: with 6 corners, 4 to 1 runs as 4 to 7, and
        // the remainder on return undoes it. Visible corners score above 1, so the first corner is
        // kept only if none is visible or it scores best.
        for (var j = first; j <= (last < first ? last + vertices.Count : last); j++)
        {
            var score = CanSee(i, j, vertices) ? Score(i, j, vertices) : 0;
            if (score > bestScore)
            {
                best = j;
                bestScore = score;
            }
        }

        return best % vertices.Count;
    }

    /// <summary>Near corners are good, reflex ones better, and those that the same cut resolves best.</summary>
    private static double Score(int i, int j, List<Vec2> vertices)
    {
        var from = At(i, vertices);
        var to = At(j, vertices);
        // Lies between 0 and 1, so distance decides only within a class: at distance 3 it is 0.1,
        // giving 1.1 for a plain corner, 2.1 for a reflex one and 3.1 if the cut resolves both.
        var nearness = 1.0 / (SquareDist(from, to) + 1);
        if (!Reflex(j, vertices))
        {
            return nearness + 1;
        }

        // True when the cut runs between the extensions of both edges at j, which leaves no reflex
        // angle there in either piece.
        var resolvesBoth = RightOn(At(j - 1, vertices), to, from) && LeftOn(At(j + 1, vertices), to, from);
        return nearness + (resolvesBoth ? 3 : 2);
    }

    /// <summary>
    /// The way must start inside the polygon at both ends and properly cross no edge; edges that
    /// share an end with it do not count.
    /// </summary>
    private static bool CanSee(int i, int j, List<Vec2> vertices) =>
        Faces(i, j, vertices)
        && Faces(j, i, vertices)
        && !vertices
            .Where((point, k) => LineIntersect2(At(i, vertices), At(j, vertices), point, At(k + 1, vertices), out _))
            .Any();

    /// <summary>Whether the way from corner i to corner j starts inside the polygon.</summary>
    private static bool Faces(int i, int j, List<Vec2> vertices)
    {
        var behindPrevious = LeftOn(At(i, vertices), At(i - 1, vertices), At(j, vertices));
        var behindNext = RightOn(At(i, vertices), At(i + 1, vertices), At(j, vertices));
        // A reflex corner opens more than half a turn, so the target is outside only when behind
        // both edges; at other corners one is enough.
        return !(Reflex(i, vertices) ? behindPrevious && behindNext : behindPrevious || behindNext);
    }

    /// <summary>
    /// Wraps one step past either end: with 6 corners, -1 is 5 and 6 is 0.
    /// </summary>
    private static Vec2 At(int i, List<Vec2> vertices) => vertices[(i + vertices.Count) % vertices.Count];

    /// <summary>
    /// Takes both ends and wraps: with 6 corners, 4 to 1 gives 4, 5, 0, 1.
    /// </summary>
    private static List<Vec2> Copy(int i, int j, List<Vec2> vertices) =>
        [.. Enumerable.Range(i, (j < i ? j + vertices.Count : j) - i + 1).Select(k => At(k, vertices))];

    /// <summary>
    /// Strictly right, so a corner on a straight line is not reflex and causes no cut.
    /// </summary>
    private static bool Reflex(int i, List<Vec2> vertices) =>
        Right(At(i - 1, vertices), At(i, vertices), At(i + 1, vertices));

    private static bool Left(Vec2 a, Vec2 b, Vec2 c) => Area(a, b, c) > 0;

    private static bool LeftOn(Vec2 a, Vec2 b, Vec2 c) => Area(a, b, c) >= 0;

    private static bool Right(Vec2 a, Vec2 b, Vec2 c) => Area(a, b, c) < 0;

    private static bool RightOn(Vec2 a, Vec2 b, Vec2 c) => Area(a, b, c) <= 0;

    private static float SquareDist(Vec2 a, Vec2 b) => (b - a).LengthSquared;

    private static bool FloatEquals(float a, float b) => MathF.Abs(a - b) <= float.Epsilon;

    /// <summary>
    /// Index is the end of the edge hit for the lower hit but its start for the upper one, so the
    /// two bound the corners between them. Distance is squared.
    /// </summary>
    private readonly record struct Hit(int Index, Vec2 Point, float Distance);
}
