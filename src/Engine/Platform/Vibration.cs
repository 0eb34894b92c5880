namespace Marrowvale.Engine.Platform;

/// <summary>Stands in for a phone's vibration motor: it only remembers what was asked.</summary>
public static class Vibration
{
    /// <summary>Milliseconds off and on in turn; empty after <see cref="Cancel" />.</summary>
    public static IReadOnlyList<long> Pattern { get; private set; } = [];

    public static void Start(IReadOnlyList<long> pattern) => Pattern = pattern;

    public static void Cancel() => Pattern = [];
}
