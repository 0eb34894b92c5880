namespace Brindle.MathsTemplate;

/// <summary>The keypad for a sum that is written in columns: a top number, a sign and a bottom number.</summary>
public sealed class BrindleKeyBoardMech_Type_2 : BrindleKeyBoardMech
{
    public Node QuestionHolderBottom = null!;
    public Node QuestionSignHolder = null!;

    protected override float HalfBlink => 0.5f;

    protected override Node[] CellHolders => [QuestionHolder, QuestionSignHolder, QuestionHolderBottom];

    protected override Node[] HoldersFor(QuestionDataJson question)
    {
        question.Require(question.QuestionData.Count >= CellHolders.Length, "two numbers and a sign");
        return CellHolders;
    }
}
