namespace Brindle.Core.Entities;

/// <summary>How far a child has come in one tracing set: letters or numbers.</summary>
public sealed class TracingProgressionObject
{
    public string? Subject;
    public string? SubSubject;
    public string? LastSubmitted;
    public Dictionary<string, Played>? Played;
}
