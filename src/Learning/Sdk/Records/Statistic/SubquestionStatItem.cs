namespace Brindle.Core.Entities.Statistic;

/// <summary>The answer to one step of a question.</summary>
public sealed class SubquestionStatItem
{
    public int qnum;
    public int answer;
    public int useranswer;
    public float answertime;
}
