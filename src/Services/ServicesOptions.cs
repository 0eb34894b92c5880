namespace Marrowvale.Services;

/// <summary>What a host or a test may replace in the local services.</summary>
public sealed record ServicesOptions
{
    /// <summary>Decides when tokens and codes expire, and which week an answer falls in.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Makes the questions and the grown-ups gate repeatable. Tokens and codes are random regardless.</summary>
    public int? Seed { get; init; }

    /// <summary>Takes one line for each request (verb, route and status, never more), from any thread.</summary>
    public Action<string>? Log { get; init; }
}
