namespace Marrowvale.Learning.Sdk;

/// <summary>For callers of the client to say that an account has no such player.</summary>
public sealed class PlayerNotFoundException(string message) : Exception(message);
