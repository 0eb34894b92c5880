namespace Marrowvale.Learning.Sdk;

/// <summary>The outcome of a blocking legacy request: the answer, or what went wrong.</summary>
public sealed record Result(string Value, bool Succeed);
