namespace Marrowvale.Learning.Sdk;

/// <summary>For callers of the client to say that an account has no such player.</summary>
public sealed class PlayerNotFoundException(string message) : Exception(message);

/// <summary>For callers of the client to say that an account has no room for another player.</summary>
public sealed class UserHasTooManyPlayersException(string message) : Exception(message);
