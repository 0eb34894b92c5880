namespace Marrowvale.Engine.Platform;

/// <summary>Stands in for a phone's vibration motor: it only remembers what was asked.</summary>
public static class Vibration
{
    /// <summary>Milliseconds off and on in turn; empty after <see cref="Cancel" />.</summary>
    public static IReadOnlyList<long> Pattern { get; private set; } = [];

    /// <summary>The element of the pattern from which it repeats.</summary>
    public static int RepeatFrom { get; private set; }

    public static void Start(IReadOnlyList<long> pattern, int repeatFrom)
    {
        Pattern = pattern;
        RepeatFrom = repeatFrom;
    }

    public static void Cancel() => Pattern = [];
}
