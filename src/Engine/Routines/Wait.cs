namespace Marrowvale.Engine.Routines;

/// <summary>Work that ends in a later frame, such as a request or a scene load. A routine can wait for it.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>
/// What a routine yields to pause. It may also yield null for one frame, an <see cref="IPending"/>, a task, or
/// further steps to run first. A wait holds no state, so it can be kept and yielded again.
/// </summary>
public sealed class Wait : IShared
{
    private Wait(WaitKind kind, float seconds = 0, Func<bool>? condition = null)
    {
        Kind = kind;
        Duration = seconds;
        Condition = condition;
    }

    public static Wait Frame { get; } = new(WaitKind.Seconds);

    /// <summary>Until the frame is drawn. Twice in a row means two frames.</summary>
    public static Wait EndOfFrame { get; } = new(WaitKind.EndOfFrame);

    public static Wait PhysicsStep { get; } = new(WaitKind.PhysicsStep);

    internal WaitKind Kind { get; }
    internal float Duration { get; }
    internal Func<bool>? Condition { get; }

    /// <summary>Game time, and at least until the next frame.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>The condition is first tested in the next frame.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);

    public static Wait While(Func<bool> condition) => Until(() => !condition());
}

internal enum WaitKind
{
    Seconds,
    RealSeconds,
    Condition,
    EndOfFrame,
    PhysicsStep,
}
