namespace Marrowvale.Engine.Animation;

/// <summary>A state of a graph: no clip, one clip, or several that two parameters blend.</summary>
internal sealed class GraphState(string name, MotionClip[] clips)
{
    public string Name => name;
    public MotionClip[] Clips => clips;
    public List<GraphLink> Links { get; } = [];
    public float Speed { get; init; } = 1;
    public int? SpeedParameter { get; init; }
    public Action<StateAnimator>? Entered { get; init; }

    /// <summary>Where each clip lies in the plane of the two blend parameters.</summary>
    public Vec2[] Points { get; init; } = [];
    public (int X, int Y) BlendParameters { get; init; }

    /// <summary>The longest clip, which sets the pace and raises the events.</summary>
    public MotionClip? Lead { get; } = clips.MaxBy(clip => clip.Length);

    public float Length => Lead?.Length ?? 0;
    public ClipEnd End => Lead?.End ?? ClipEnd.Stop;

    /// <summary>Each clip's share: all at its own point, falling to none at every neighbour's.</summary>
    public void Weigh(Vec2 at, Span<float> weights)
    {
        var total = 0f;
        for (var i = 0; i < Points.Length; i++)
        {
            var weight = 1f;
            foreach (var other in Points)
            {
                var way = other - Points[i];
                weight = MathF.Min(weight, 1 - Maths.DivideOrZero(Vec2.Dot(at - Points[i], way), way.LengthSquared));
            }
            total += weights[i] = MathF.Max(weight, 0);
        }
        for (var i = 0; i < Points.Length; i++)
        {
            weights[i] = Maths.DivideOrZero(weights[i], total);
        }
    }
}
