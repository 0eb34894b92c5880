namespace Brindle.Core.Entities;

/// <summary>One step of the path through the subtopics.</summary>
public sealed class QuestionProgressionItem
{
    public string? subtopic_id;
    public string? name;
    public int level;
    public int grade;
    public string? subject;
    public int sequence;
    public string? language;
}
