namespace Marrowvale.Services;

/// <summary>What a host or a test may replace in the local services.</summary>
public sealed record ServicesOptions
{
    /// <summary>Decides when tokens and codes expire, and which week an answer falls in.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Makes the questions and the grown-ups gate repeatable. Tokens and codes are random regardless.</summary>
    public int? Seed { get; init; }

    /// <summary>Takes verb, route and status of each request, and where one failed, but no data. From any thread.</summary>
    public Action<string>? Log { get; init; }
}
