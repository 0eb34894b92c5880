using System.Runtime.InteropServices;

namespace Marrowvale.Engine.Drawing;

/// <summary>A rope, string or outline through given points. One that ends where it began is joined up.</summary>
public sealed class LineView : StripView
{
    public List<Vec3> Points { get; set; } = [];

    /// <summary>Whether the points are in the world's space and not in the node's.</summary>
    public bool UsesWorldSpace { get; set; } = true;

    /// <summary>The number of points; new ones lie at the origin.</summary>
    public int Count
    {
        get => Points.Count;
        set
        {
            var before = Points.Count;
            CollectionsMarshal.SetCount(Points, value);
            CollectionsMarshal.AsSpan(Points)[Math.Min(before, value)..].Clear();
        }
    }

    public override bool IsInWorldSpace => UsesWorldSpace;

    protected override ReadOnlySpan<Vec3> Path => CollectionsMarshal.AsSpan(Points);

    public void SetPoints(params ReadOnlySpan<Vec3> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }
}
