namespace Brindle.Core.Entities;

/// <summary>The path through the subtopics for one grade and subject.</summary>
public sealed class QuestionProgressionList
{
    public List<QuestionProgressionItem>? questionprogressionlist;
}
