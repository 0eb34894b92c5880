namespace Marrowvale.Desktop.Startup;

/// <summary>The game cannot start or save, for a reason that the message tells a parent in one line.</summary>
internal sealed class StartFailure(string message) : Exception(message);
