namespace Brindle.Core.Entities;

/// <summary>The subtopic that a child is working on.</summary>
public sealed class CurrentSubtopicID
{
    public string? Subtopic;
    public string? topic;
    public string? subtopic_name;
}
