namespace Marrowvale.Engine.Animation;

/// <summary>Turns a clip's running progress, in lengths, into a place in the clip and the events passed.</summary>
internal static class Timeline
{
    /// <summary>A loop that is raced through in one frame raises its events for its last rounds only.</summary>
    private const int MaxRounds = 2;

    public static float PlaceOf(double progress, ClipEnd end) =>
        (float)(
            end switch
            {
                ClipEnd.Loop => progress - Math.Floor(progress),
                ClipEnd.PingPong => 1 - Math.Abs(progress - 2 * Math.Floor(progress / 2) - 1),
                _ => Math.Clamp(progress, 0, 1),
            }
        );

    /// <summary>Adds the events after <paramref name="from"/> up to <paramref name="to"/>, in the order met.</summary>
    public static void Collect(
        MotionClip clip,
        ClipEnd end,
        double from,
        double to,
        bool fromStart,
        List<ClipEvent> due
    )
    {
        var events = clip.Events;
        if (events.Count == 0 || from == to)
        {
            return;
        }
        var repeats = end is ClipEnd.Loop or ClipEnd.PingPong;
        var step = to > from ? 1 : -1;
        if (repeats && Math.Abs(to - from) > MaxRounds)
        {
            from = to - step * MaxRounds;
        }

        var (first, last) = repeats ? (RoundAt(from, step), RoundAt(to, step)) : (0, 0);
        for (var round = first; round != last + step; round += step)
        {
            var returning = end == ClipEnd.PingPong && round % 2 != 0;
            for (var i = 0; i < events.Count; i++)
            {
                var passed = events[(step > 0) != returning ? i : events.Count - 1 - i];
                var at = round + (returning ? 1 - (double)passed.At : passed.At);
                var isTurningPoint = returning && passed.At is 0 or 1;
                var hasBegun = (at - from) * step > 0 || (fromStart && at == from);
                if (hasBegun && (to - at) * step >= 0 && !isTurningPoint)
                {
                    due.Add(passed);
                }
            }
        }
    }

    // On the seam between two rounds, the one that is about to be played.
    private static long RoundAt(double progress, int step) =>
        (long)(step > 0 ? Math.Floor(progress) : Math.Ceiling(progress) - 1);
}
