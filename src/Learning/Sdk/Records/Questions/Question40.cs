namespace Brindle.Core.Entities.Questions;

/// <summary>A batch of questions in the older, text-template form.</summary>
public sealed class Question40
{
    public List<Template40?>? templates;
    public int level;
    public string? questionStyle;
    public List<QList>? qList;
    public bool tutorial;
    public Operation40? operation;
    public Subtopic40? subtopic;
}
