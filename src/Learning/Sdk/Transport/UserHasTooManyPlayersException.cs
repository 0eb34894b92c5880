namespace Marrowvale.Learning.Sdk;

/// <summary>For callers of the client to say that an account has no room for another player.</summary>
public sealed class UserHasTooManyPlayersException(string message) : Exception(message);
