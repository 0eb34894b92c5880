namespace Marrowvale.Content.Building;

/// <summary>
/// A part of the ground that is cut away because a standing thing hides it. Toys fall through it to just in front of that
/// thing, and are not lost.
/// </summary>
/// <param name="Left">In the world, as the other three.</param>
/// <param name="Right">Where it ends.</param>
/// <param name="Bottom">Just below the foot of the thing that hides it.</param>
/// <param name="Top">Infinite if it is open to what falls from above; otherwise it is a hole.</param>
internal sealed record Notch(float Left, float Right, float Bottom, float Top)
{
    private const float InFront = 0.06f;
    private const float NarrowestRidge = 0.75f;
    private const float LeastApart = 0.1f;

    // Things stay at least so far above the floor's lower edge.
    private const float LeastGround = 0.11f;

    public bool IsOpen => Top == float.PositiveInfinity;

    /// <summary>Cuts every ground of a floor that leans back into the picture.</summary>
    public static List<Notch> CutAll(Floor floor, IEnumerable<Node> standing)
    {
        var silhouettes = standing.Select(node => new Silhouette(node)).ToList();
        var all = new List<Notch>();
        foreach (var ground in floor.Whole.GetAllBelow<PolygonCollider>(includeInactive: true))
        {
            if (ground.Node.Layer != GroundLayers.Ground || ground.Node.LocalAngles.X == 0)
            {
                continue;
            }
            var origin = ground.Node.Position.XY;
            var area = Rect.Around(ground.Points);
            area = Rect.FromCorners(origin + area.Min, origin + area.Max);
            var notches = new List<Notch>();
            silhouettes.ForEach(shape => notches.AddRange(Behind(shape, area, floor.Area.Bottom)));
            notches = notches.ConvertAll(notch => notch.CutInto(ground.Points, origin));
            Join(notches);
            if (notches.Count > 0)
            {
                ground.Points = Cut(ground.Points, origin, notches);
                all.AddRange(notches);
            }
        }
        return all;
    }

    public bool Overlaps(Rect area) => Right > area.Left && Left < area.Right && Top > area.Bottom && Bottom < area.Top;

    private static List<Notch> Behind(Silhouette shape, Rect ground, float lowest)
    {
        var bottom = MathF.Max(shape.Foot - InFront, MathF.Max(ground.Bottom, lowest) + LeastGround);
        return bottom >= shape.Foot || bottom > ground.Top - InFront ? [] : shape.Hide(ground, bottom);
    }

    /// <summary>Opens holes that touch other notches, and takes away ridges that would hold nothing.</summary>
    private static void Join(List<Notch> notches)
    {
        while (notches.FindIndex(hole => !hole.IsOpen && notches.Exists(hole.Touches)) is >= 0 and var i)
        {
            notches[i] = notches[i] with { Top = float.PositiveInfinity };
        }
        var open = notches.FindAll(notch => notch.IsOpen);
        open.Sort((a, b) => a.Left.CompareTo(b.Left));
        var a = open.FirstOrDefault();
        foreach (var b in open)
        {
            if (b.Left > a!.Right && b.Left < a.Right + NarrowestRidge)
            {
                notches.Add(new(a.Right, b.Left, MathF.Max(a.Bottom, b.Bottom), a.Top));
            }
            a = b.Right > a.Right ? b : a;
        }
    }

    private static Vec2[] Cut(Vec2[] points, Vec2 origin, List<Notch> notches)
    {
        var outline = new List<Vec2>();
        var stops = new List<float>();
        for (var i = 0; i < points.Length; i++)
        {
            var from = origin + points[i];
            var to = origin + points[(i + 1) % points.Length];
            stops.Clear();
            stops.Add(0);
            stops.Add(1);
            foreach (var notch in notches)
            {
                if (notch.IsOpen)
                {
                    AddStop(Maths.DivideOrZero(notch.Left - from.X, to.X - from.X));
                    AddStop(Maths.DivideOrZero(notch.Right - from.X, to.X - from.X));
                }
            }
            stops.Sort();
            for (var j = 1; j < stops.Count; j++)
            {
                var ceiling = CeilingAt(Maths.Lerp(from.X, to.X, (stops[j - 1] + stops[j]) / 2));
                Add(Vec2.Lerp(from, to, stops[j - 1]), ceiling);
                Add(Vec2.Lerp(from, to, stops[j]), ceiling);
            }
        }
        notches.ForEach(notch => notch.Pierce(outline));
        return Array.ConvertAll(outline.ToArray(), point => point - origin);

        void AddStop(float share)
        {
            if (share is > 0 and < 1 && !stops.Contains(share))
            {
                stops.Add(share);
            }
        }

        float CeilingAt(float x)
        {
            var ceiling = float.PositiveInfinity;
            foreach (var notch in notches)
            {
                ceiling =
                    notch.IsOpen && x > notch.Left && x < notch.Right ? MathF.Min(ceiling, notch.Bottom) : ceiling;
            }
            return ceiling;
        }

        void Add(Vec2 point, float ceiling)
        {
            point.Y = MathF.Min(point.Y, ceiling);
            if (outline.Count == 0 || outline[^1] != point)
            {
                outline.Add(point);
            }
        }
    }

    /// <summary>A hole that reaches the surface is open, and the surface may lie lower here than elsewhere.</summary>
    private Notch CutInto(Vec2[] ground, Vec2 origin)
    {
        var x = (Left + Right) / 2 - origin.X;
        var surface = float.NegativeInfinity;
        for (var i = 0; i < ground.Length; i++)
        {
            var a = ground[i];
            var b = ground[(i + 1) % ground.Length];
            if (a.X <= x != b.X <= x)
            {
                surface = MathF.Max(surface, Maths.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X)));
            }
        }
        return origin.Y + surface > Top ? this : this with { Top = float.PositiveInfinity };
    }

    private bool Touches(Notch other) =>
        other != this
        && other.Right > Left - LeastApart
        && other.Left < Right + LeastApart
        && other.Top > Bottom - LeastApart
        && other.Bottom < Top + LeastApart;

    /// <summary>Lets an outline run down to a hole, around it and back, so that the ground stays in one piece.</summary>
    private void Pierce(List<Vec2> outline)
    {
        var x = (Left + Right) / 2;
        var edge = -1;
        var height = float.PositiveInfinity;
        for (var i = 0; i < outline.Count && !IsOpen; i++)
        {
            var a = outline[i];
            var b = outline[(i + 1) % outline.Count];
            if (a.X <= x != b.X <= x)
            {
                var y = Maths.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X));
                (edge, height) = y >= Top && y < height ? (i, y) : (edge, height);
            }
        }
        if (edge >= 0)
        {
            outline.InsertRange(
                edge + 1,
                [
                    new(x, height),
                    new(x, Top),
                    new(Right, Top),
                    new(Right, Bottom),
                    new(Left, Bottom),
                    new(Left, Top),
                    new(x, Top),
                    new(x, height),
                ]
            );
        }
    }
}
