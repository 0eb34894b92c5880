namespace Marrowvale.Services.Progress;

/// <summary>One letter (set "ABC") or digit (set "123") traced to its end.</summary>
public sealed record Tracing(int PlayerId, string Set, string Character);
