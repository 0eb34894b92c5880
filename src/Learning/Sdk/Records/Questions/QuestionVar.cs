namespace Brindle.Core.Entities.Questions;

/// <summary>A variable of a question's text.</summary>
public sealed class QuestionVar
{
    public string? varType;
    public int num;
}
