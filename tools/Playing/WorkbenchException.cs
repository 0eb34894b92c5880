namespace Marrowvale.Playing;

/// <summary>A failure that the developer can mend from its one line, without a stack trace.</summary>
internal sealed class WorkbenchException(string message) : Exception(message);
