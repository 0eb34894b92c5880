using System.Runtime.InteropServices;

namespace Marrowvale.Engine.Drawing;

/// <summary>A ribbon that the node leaves behind as it moves. Its start is at the node.</summary>
public sealed class TrailView : StripView
{
    // Newest first; the first point rides on the node until it is far enough from the second.
    private readonly List<Vec3> _points = [];
    private readonly List<float> _times = [];

    /// <summary>Seconds until a stretch of the trail is gone.</summary>
    public float Lifetime { get; set; } = 0.5f;

    /// <summary>The least distance between two points.</summary>
    public float Spacing { get; set; } = 0.1f;

    public bool Emitting { get; set; } = true;

    public override bool IsInWorldSpace => true;

    protected override ReadOnlySpan<Vec3> Path => CollectionsMarshal.AsSpan(_points);

    public void Clear()
    {
        _points.Clear();
        _times.Clear();
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        Clear();
    }

    public override void OnLateFrame()
    {
        while (_times.Count > 0 && Clock.Time - _times[^1] > Lifetime)
        {
            _points.RemoveAt(_points.Count - 1);
            _times.RemoveAt(_times.Count - 1);
        }
        if (!Emitting)
        {
            return;
        }
        if (_points.Count < 2 || Vec3.Distance(_points[0], _points[1]) >= Spacing)
        {
            _points.Insert(0, default);
            _times.Insert(0, default);
        }
        (_points[0], _times[0]) = (Node.Position, Clock.Time);
    }
}
