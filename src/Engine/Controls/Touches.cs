namespace Marrowvale.Engine.Controls;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

/// <summary>One finger in one frame, in screen pixels. The held mouse button is finger 0.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vec2 Position, Vec2 Delta)
{
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

/// <summary>The fingers of this frame. None begins and ends in the same frame.</summary>
public static class Touches
{
    public const int MaxFingers = 10;

    /// <summary>
    /// In order of their ids, without those that a covering canvas swallowed. Walk it by index where garbage matters.
    /// </summary>
    public static IReadOnlyList<Touch> All => Unswallowed;

    public static int Count => Unswallowed.Count;

    /// <summary>Every finger on the screen: what the code of a covering canvas itself must read.</summary>
    public static IReadOnlyList<Touch> Raw => Current;

    internal static List<Touch> Unswallowed { get; } = [];

    internal static List<Touch> Current { get; } = [];
}
