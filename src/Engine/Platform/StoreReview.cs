namespace Marrowvale.Engine.Platform;

/// <summary>Stands in for the store's review flow, which is free to show nothing: here it never does.</summary>
public static class StoreReview
{
    /// <summary>While false, every step ends with an error.</summary>
    public static bool IsAvailable { get; set; } = true;

    public static int Launches { get; private set; }

    /// <summary>The finished step is the ticket that <see cref="Show" /> needs.</summary>
    public static ReviewStep Prepare() => new(failed: !IsAvailable);

    public static ReviewStep Show(ReviewStep? prepared)
    {
        var possible = IsAvailable && prepared is { IsDone: true, Failed: false };
        Launches += possible ? 1 : 0;
        return new ReviewStep(failed: !possible);
    }
}

/// <summary>One question to the store, answered in the next frame.</summary>
public sealed class ReviewStep : IPending
{
    internal ReviewStep(bool failed)
    {
        Failed = failed;
        MainThread.Post(() => IsDone = true);
    }

    public bool IsDone { get; private set; }

    public bool Failed { get; }
}
