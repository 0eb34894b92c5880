namespace Marrowvale.Engine.Animation;

/// <summary>
/// A stretch of motion for the nodes below a player. It is built by chaining, is never changed once it has been
/// played, and can be shared by any number of players. A clip of length 0 is a still pose.
/// </summary>
public sealed partial class MotionClip : Asset
{
    private readonly List<ClipEvent> _events = [];

    public MotionClip(string name, float seconds = 0)
    {
        Name = name;
        Length = seconds;
    }

    private MotionClip(string name, float seconds, MotionClip source)
        : this(name, seconds)
    {
        End = source.End;
        Tracks = source.Tracks;
        _events = [.. source._events];
    }

    public float Length { get; }
    public ClipEnd End { get; private set; }

    /// <summary>The events, in order of time.</summary>
    public IReadOnlyList<ClipEvent> Events => _events;

    /// <summary>Replaced, never changed, so that copies of a clip can share it and what is bound to it.</summary>
    internal Track[] Tracks { get; private set; } = [];

    /// <summary>The same motion under another name, and over another length if one is given.</summary>
    public MotionClip Copy(string name, float? seconds = null) => new(name, seconds ?? Length, this);

    public MotionClip Looping() => Ending(ClipEnd.Loop);

    public MotionClip Ending(ClipEnd end)
    {
        End = end;
        if (end == ClipEnd.Loop)
        {
            Array.ForEach(Tracks, track => track.JoinEnds());
        }
        return this;
    }

    /// <summary>Calls a method, with no argument, a text or an int, at a share of the clip's length.</summary>
    public MotionClip Event(double at, string method, object? argument = null)
    {
        _events.Insert(_events.FindLastIndex(other => other.At <= (float)at) + 1, new((float)at, method, argument));
        return this;
    }

    /// <summary>The paths that find nothing to drive below the root: in finished content, slips of the pen.</summary>
    public IEnumerable<string> PathsMissingFrom(Node root) =>
        Tracks
            .Where(track => PoseMixer.Locate(root, track.Path) is not { } node || track.Channel.Bind(node) == null)
            .Select(track => track.Path)
            .Distinct();

    private MotionClip Add(Track track)
    {
        if (End == ClipEnd.Loop)
        {
            track.JoinEnds();
        }
        Tracks = [.. Tracks, track];
        return this;
    }
}
