namespace Brindle.Core.Entities.Questions;

/// <summary>A subtopic with its topic and the style in which it is asked.</summary>
public sealed class Subtopic : ADbObject
{
    public SubtopicName? operation;
    public SubtopicName? subtopic;
    public QuestionStyle.QuestionStyleType questionStyle;
}
