namespace Marrowvale.Learning.Sdk;

/// <summary>Asks how far a player has come in tracing.</summary>
public sealed class BrindleTracingProgressionAPIBody
{
    public string? subject;
    public string? playerID;
}
