namespace Marrowvale.Services.Progress;

/// <summary>How long a player watched one film.</summary>
public sealed record Viewing(int PlayerId, int VideoId, int Seconds);
