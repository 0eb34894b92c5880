namespace Brindle.Core.Entities.NumberNook;

/// <summary>One topic of the maths hub with its subtopics, in the order to show them.</summary>
public sealed class Data
{
    public string? topic;
    public string? language;
    public int grade;
    public int sequence;
    public string? subject;
    public Dictionary<string, string>? subtopic;
}
