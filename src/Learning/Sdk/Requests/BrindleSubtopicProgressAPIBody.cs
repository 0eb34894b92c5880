namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for the path through the subtopics.</summary>
public sealed class BrindleSubtopicProgressAPIBody
{
    public string? subject;
    public int grade;
    public string? language;
}
