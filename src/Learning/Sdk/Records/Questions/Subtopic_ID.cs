namespace Brindle.Core.Entities.Questions;

/// <summary>One entry of the legacy path through the subtopics.</summary>
public sealed class Subtopic_ID : ADbObject
{
    public string? subtopic_id;
    public string? name;
    public string? sequence;
}
