namespace Brindle.Core.Entities.Questions;

/// <summary>One step of a question that is answered in parts.</summary>
public sealed class SubquestionItem
{
    public int sqnum;
    public int sqtype;
    public int answer;
    public string? sqtext;
    public string? sqAt;
    public List<string>? options;
}
